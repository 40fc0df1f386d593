/*
 * Parses a small model from JSON and checks where its joints end up in a pose, what each look
 * changes, and how mistakes in the text are reported. A clip and a time give a pose through
 * pose(), and places() turns that pose and the index of a look into one matrix per joint, which
 * joint() finds by name.
 */
#include "tests/Common.h"

#include "engine/assets/Model.h"

namespace {

const char* const guard = R"({
    "colours": {"skin": "#FF0000", "blade": "#FFFFFF .5"},
    "looks": {"1": {}, "2": {"blade": "skin"}},
    "joints": {
        "torso": {"at": "0 1 0"},
        "arm": {"on": "torso", "at": ".5 0 0"},
        "sword": {"on": "arm", "at": "0 -1 0", "steady": true, "grows": {"2": 2}}
    },
    "parts": {
        "blade": {"on": "sword", "shape": "box .1 1 .1 .02", "colour": "blade"},
        "pads": {"on": "torso", "shape": "ball 1 1 1", "colour": "skin", "at": ".5 0 0", "pair": "left and right",
                 "from": "2"}
    },
    "poses": {"idle": {}, "raised": {"arm": "-90"}, "fallen": {"root": "-90"}},
    "clips": {
        "Idle": {"seconds": 1, "loops": true, "keys": "0 idle"},
        "Attack Attack1": {"seconds": 1, "keys": "0 idle, .5 raised linear, 1 idle", "events": ".5 Shout"}
    }
})";

void expectAt(const mat4& place, vec3 expected)
{
    // The fourth column of the matrix holds the joint's place.
    EXPECT_LT(glm::distance(vec3(place[3]), expected), 1e-4f)
        << place[3].x << " " << place[3].y << " " << place[3].z;
}

} // namespace

TEST(Model, AnArmLiftsWhatItHoldsWithoutTurningIt)
{
    const Model model("guard", guard);
    const size_t sword = size_t(model.joint("sword"));
    // "Attack Attack1" makes two clips from one entry, each with its own name as condition, so
    // together with Idle there are three.
    ASSERT_EQ(model.clips->size(), 3u);
    const Clip& attack = (*model.clips)[2];
    EXPECT_EQ(attack.name, "Attack1");
    EXPECT_EQ(attack.condition, "Attack1");
    EXPECT_EQ(attack.events.at(0).message, "Shout");

    // The offsets add up along the chain: (0, 1, 0) + (0.5, 0, 0) + (0, -1, 0) = (0.5, 0, 0).
    expectAt(model.places(model.pose(nullptr, 0), 0)[sword], {0.5f, 0, 0});
    const std::vector<mat4> raised = model.places(model.pose(&attack, 0.5f), 0);
    // Turning the arm by -90 degrees about x swings the sword from one below the shoulder at (0.5,
    // 1, 0) to one in front of it.
    expectAt(raised[sword], {0.5f, 1, 1});
    // The blade still points upwards.
    EXPECT_GT(raised[sword][1].y, 0.999f);
    // Halfway in time is halfway round.
    expectAt(model.places(model.pose(&attack, 0.25f), 0)[sword],
             {0.5f, 1 - std::sqrt(0.5f), std::sqrt(0.5f)});
}

TEST(Model, LooksAddPartsSizeAndColours)
{
    const Model model("guard", guard);
    // An empty name means the first look and an unknown one gives -1. Looks are numbered from 0,
    // so the look "2" has index 1.
    EXPECT_EQ(model.look(""), 0);
    EXPECT_EQ(model.look("3"), -1);
    // The blade is one piece and the pair of pads two, the second mirrored to the negative x.
    ASSERT_EQ(model.pieces.size(), 3u);
    EXPECT_EQ(model.pieces[0].fromLook, 0);
    EXPECT_EQ(model.pieces[2].fromLook, 1);
    EXPECT_FLOAT_EQ(model.pieces[2].place[3].x, -0.5f);

    const Pose pose = model.pose(nullptr, 0);
    const size_t sword = size_t(model.joint("sword"));
    EXPECT_FLOAT_EQ(glm::length(vec3(model.places(pose, 0)[sword][0])), 1);
    // The sword grows by 2 in the look "2" alone; the length of a matrix column is the scale.
    EXPECT_FLOAT_EQ(glm::length(vec3(model.places(pose, 1)[sword][0])), 2);
    EXPECT_EQ(model.looks[0].colours.at("blade"), Colour(1, 1, 1, 0.5f));
    // The second look gives the blade the colour "skin", whose fourth value is 0 because none is
    // written.
    EXPECT_EQ(model.looks[1].colours.at("blade"), Colour(1, 0, 0, 0));
}

TEST(Model, NamesThePartThatIsWrong)
{
    const std::pair<const char*, const char*> cases[] = {
        {R"({"parts": {"hat": {"shape": "ball 1 1 1", "on": "haed"}}})", "hat: there is no joint \"haed\""},
        {R"({"parts": {"hat": {"shape": "ball 1 1 1", "at": "0 1 0 0"}}})", "hat: these should be"},
        {R"({"colours": {"skin": "pink"}})", "no colour for \"skin\""},
        {R"({"clips": {"Idle": {"seconds": 1, "keys": "0 idel"}}})", "no pose for \"0 idel\""},
        {R"({"based on": "nothing"})", "\"nothing\" to be based on"},
    };
    for (const auto& [text, words] : cases)
        try {
            Model("wrong", text);
            // Doesn't leave the loop, so the remaining cases are still tried.
            ADD_FAILURE() << text;
        } catch (const std::runtime_error& error) {
            EXPECT_NE(std::string(error.what()).find(words), std::string::npos) << error.what();
        }
}
