/*
 * Checks the models, grounds and effects that a battle asks for by name. Fighters need clips for
 * the conditions a battle sets and have to raise the events it waits for, grounds must come out
 * the same each time and leave the path free, and effects must have parts. All three tests use
 * expectMeshes to build models from their pieces and colours, which fails when a piece cannot be
 * added or nothing comes out.
 */
#include "tests/game/GameTest.h"

#include "engine/assets/Model.h"
#include "engine/render/effects/EffectPlan.h"
#include "engine/render/models/MeshBuilder.h"
#include "engine/render/scenery/SceneryPlan.h"

using WorldContentTest = GameTest;

namespace {

void expectMeshes(const Model& model, int look, const Palette& surroundings)
{
    Palette colours = model.looks[size_t(look)].colours;
    // insert leaves keys alone that are there already, so the look's own colours win over those of
    // the surroundings.
    colours.insert(surroundings.begin(), surroundings.end());
    MeshBuilder mesh(0.7f);
    // A piece belongs to the look it starts from and to all later ones: with fromLook 1 it is
    // missing from look 0 and present in looks 1 and 2.
    for (const Model::Piece& piece : model.pieces)
        if (piece.fromLook <= look) {
            EXPECT_NO_THROW(mesh.add(piece.shape, piece.colour, colours, piece.place)) << model.name;
        }
    EXPECT_FALSE(mesh.indices.empty()) << model.name;
}

// Splits at white space. The blank at the end of a list adds no empty word, and an empty text
// gives an empty set.
std::set<std::string> wordsOf(const std::string& text)
{
    std::istringstream in(text);
    return {std::istream_iterator<std::string>(in), {}};
}

} // namespace

// A battle sets these bools and waits for these events; a fighter that lacks one would stand still for good.
TEST_F(WorldContentTest, FightersKnowWhatABattleAsksOfThem)
{
    const std::string everybody = "Idle Move Move1 JiTui JiFei Dead Dead1 Dead2 Dead3 ";
    // Each row holds a model, the conditions that its clips must cover between them, and the
    // events that each striking clip must raise by itself.
    const std::tuple<const char*, std::string, const char*> fighters[] = {
        {"warrior", everybody + "Attack Attack1 Attack2 Attack3 Attack4 Win", "Shout NewShout"},
        {"archer", everybody + "Attack Win1", "Shout NewShout"},
        {"mage", everybody + "Attack Win2", "Shout NewShout"},
        {"miner", everybody + "Attack Win Win2", "Shout NewShout"},
        {"bomber", "Move Attack Dead", "Shout NewShout"},
        {"cleaver", everybody + "Attack Attack1 Attack2 Attack3 Attack4 Win", "ShoutMonter NewMonterShout"},
        {"bonearcher", everybody + "Attack Win1", "ShoutMonter NewMonterShout"},
        {"shaman", everybody + "Attack Win2", "ShoutMonter NewMonterShout"},
        {"digger", everybody + "Attack Win2", "ShoutMonter NewMonterShout"},
        {"apeman", "Move Attack Attack1 Attack2 JiFei Win2 Win3 Dead", "ShoutMonter NewMonterShout"},
        {"revenant", "Move Attack Attack1 Attack2 Dead", "ShoutMonter NewMonterShout MonterAttackEnd"},
        {"brute", "Move Attack Attack1 Attack2 Dead", "ShoutMonter NewMonterShout MonterAttackEnd"},
        {"towerbow", "Attack", "Shout ShoutMonter"},
        {"cartbow", "IsAttack", "AnimtorFir"},
    };
    for (const auto& [name, bools, events] : fighters) {
        const auto model = Model::named(name);
        EXPECT_EQ(model->clips->front().name, "Idle") << name;
        for (int look = 0; look < int(model->looks.size()); ++look)
            expectMeshes(*model, look, {});

        std::set<std::string> known;
        for (const Clip& clip : *model->clips) {
            known.insert(clip.condition);
            // Starts empty for each clip, whereas known grows over all of them: an event raised by
            // one attack does not make up for its lack in another.
            std::set<std::string> raised;
            for (const ClipEvent& event : clip.events) {
                raised.insert(event.message);
                EXPECT_LE(event.time, clip.seconds) << name << " " << clip.name;
            }
            // A crash hits by touching, not by a strike.
            const bool strikes = clip.condition.find("Attack") != std::string::npos && !raised.empty();
            // A clip that does not strike gets an empty set, so nothing is asked of it. Attack may
            // stand anywhere in the condition, so IsAttack counts as well.
            for (const std::string& event : strikes ? wordsOf(events) : std::set<std::string>())
                EXPECT_TRUE(raised.contains(event)) << name << " " << clip.name << " " << event;
            // Takes in Dead1, Dead2 and Dead3 too.
            if (clip.condition.starts_with("Dead")) {
                EXPECT_TRUE(raised.contains("PlayMontrDead")) << name << " " << clip.name;
            }
        }
        for (const std::string& wanted : wordsOf(bools))
            EXPECT_TRUE(known.contains(wanted)) << name << " " << wanted;
    }
}

TEST_F(WorldContentTest, GroundsAreTheSameEachTimeAndKeepThePathFree)
{
    for (const char* set : {"meadow", "desert", "snow", "autumn", "night"}) {
        // Two plans from the same name, to be compared thing by thing.
        const SceneryPlan plan(set), again(set);
        EXPECT_GT(plan.things.size(), 200u) << set;
        // Stops the test on a difference, since the loop below uses one index for both plans.
        ASSERT_EQ(plan.things.size(), again.things.size()) << set;
        for (size_t i = 0; i < plan.things.size(); ++i) {
            const SceneryPlan::Thing& thing = plan.things[i];
            EXPECT_EQ(thing.place, again.things[i].place);
            // The last column of the matrix holds the position; x and z give the point on the
            // ground.
            const vec2 at(thing.place[3].x, thing.place[3].z);
            // The camp has no battle to make way for, and its marchers go round.
            EXPECT_FALSE(!thing.isOfCamp && plan.isOnPath(at, 0)) << set << " " << thing.model->name;
        }
        // Many things share a model and a palette, so a mesh is built only for the first thing of
        // each pair.
        std::set<std::pair<const Model*, size_t>> seen;
        for (const SceneryPlan::Thing& thing : plan.things)
            if (seen.insert({thing.model.get(), thing.palette}).second)
                expectMeshes(*thing.model, thing.look, plan.palettes[thing.palette]);
    }
}

TEST_F(WorldContentTest, BuildingsAndEffectsCanBeDrawn)
{
    for (const char* name : {"headquarters", "fence", "tower", "magictower", "mine", "cart", "arrow", "bolt",
                             "cartbolt", "bomb", "orb", "coin"})
        expectMeshes(*Model::named(name), 0, {});
    // Here the look is found by its name; tower, arrow and bolt were built above in look 0 as
    // well.
    for (const char* name : {"fortress", "spikes", "tower", "arrow", "bolt"}) {
        const auto model = Model::named(name);
        expectMeshes(*model, model->look("enemy"), {});
    }
    for (const char* name : {"area", "blast", "bolttrail", "coins", "crumble", "dust", "orbglow", "slam",
                             "slash", "spark", "trail"})
        EXPECT_FALSE(EffectPlan::named(name)->parts.empty()) << name;
}
