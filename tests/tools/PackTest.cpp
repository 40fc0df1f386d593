/*
 * Builds a small valid content folder in the system's temporary place, runs the packer over it and
 * checks what comes out. Faults are tested by adding or changing a file and comparing the message
 * that the packer throws, mostly its start, with the file and the line to blame. Successful runs
 * are checked by reading bundles back or searching their raw text. Each test starts from the same
 * base files, which must pack without a complaint, as otherwise a fault could no longer be put
 * down to the test's own change.
 */
#include "tests/Common.h"

#include <filesystem>

#include <unistd.h>

#include "engine/assets/Bundle.h"
#include "tools/pack/Content.h"
#include "tools/pack/Files.h"
#include "tools/pack/Packer.h"

namespace fs = std::filesystem;

// A small content folder, with files that a test adds or breaks.
class Pack : public testing::Test
{
protected:
    // The base files depend on each other: the button needs the sprite of dot.svg, which in turn
    // takes its colour from looks.json.
    void SetUp() override
    {
        fs::remove_all(folder);
        // The real table of elements comes from the source tree, so that must be there when the
        // test runs.
        const fs::path elements = fs::path(__FILE__).parent_path() / "../../content/elements.json";
        write("elements.json", readFile(elements));
        write("looks.json", R"({"green": {"face": "#00FF00"}})");
        write("texts/all.txt", "yes | 确定 | OK\nwon | 赢了{0} | <size=40>{0}</size> won\n");
        // Whoever uses the part has to give a key, while the sprite falls back to "dot". Width and
        // height come from the user's box, and the user's own children go where the slot is.
        write("parts/button.xml",
              "<Button needs=\"key\" default-sprite=\"dot\" sprite=\"${sprite}\">\n"
              "<Text name=\"Text\" box=\"20 0 ${width - 40} ${height}\" key=\"${key}\"/>\n"
              "<Object name=\"Inside\" slot=\"yes\"/>\n</Button>");
        write("multi/normalaltas/dot.svg", svg);
    }
    void TearDown() override { fs::remove_all(folder); }

    void write(const std::string& file, const std::string& text) const
    {
        writeFile(folder / "in" / file, text);
    }

    void pack() const
    {
        const Content content(folder / "in");
        Packer(content, folder / "out").run();
    }

    // The complaint, without the folder's name.
    std::string complaint() const
    {
        try {
            pack();
            return "";
        } catch (const std::exception& fault) {
            // The slash at the end is cut off too: "/tmp/pack-7/in/multi/a/x.xml:2: ..." becomes
            // "multi/a/x.xml:2: ...". A message that doesn't begin with the folder stays whole.
            const std::string text = fault.what(), in = (folder / "in/").string();
            return text.substr(text.starts_with(in) ? in.size() : 0);
        }
    }

    // Gives null if the bundle has no asset of that name, and also if the first one with it is of
    // another type.
    template <class T> std::shared_ptr<const T> read(const std::string& bundle, const std::string& name) const
    {
        for (const auto& asset : Bundle::read(folder / "out" / bundle).assets)
            if (asset->name == name)
                return std::dynamic_pointer_cast<const T>(asset);
        return nullptr;
    }

    // The process number keeps test programs that run at the same time out of each other's
    // folders.
    const fs::path folder = fs::temp_directory_path() / ("pack-" + std::to_string(getpid()));
    const std::string svg =
        "<svg xmlns=\"http://www.w3.org/2000/svg\" width=\"20\" height=\"10\" "
        "data-border=\"1 2 3 4\">\n<rect width=\"9\" height=\"9\" fill=\"${green.face}\"/></svg>";
};

TEST_F(Pack, NamesTheFileAndLineOfEveryFault)
{
    const struct
    {
        const char* file;
        const char* text;
        // Only the start of the message is compared. Where this ends after the line number, the
        // wording is left open. For the second dot.svg the blame falls on the one in normalaltas.
        const char* complaint;
    } cases[] = {
        {"multi/a/x.xml", "<Object>\n<Picture/></Object>", "multi/a/x.xml:2: there is no element <Picture>"},
        {"multi/a/x.xml", "<Object>\n<glow/></Object>", "multi/a/x.xml:2: there is no element <glow>"},
        {"multi/a/x.xml", "<Object>\n\n<Image spirte=\"dot\"/></Object>",
         "multi/a/x.xml:3: <Image> has no attribute"},
        {"multi/a/x.xml", "<Image box=\"1 2 3\"/>", "multi/a/x.xml:1: box=\"1 2 3\" should be 4 numbers"},
        {"multi/a/x.xml", "<Image colour=\"red\"/>", "multi/a/x.xml:1: colour=\"red\" is no colour"},
        {"multi/a/x.xml", "<Object>\n<Image sprite=\"spot\"/></Object>",
         "multi/a/x.xml:2: sprite=\"spot\" is no sprite"},
        {"multi/a/x.xml", "<Object>\n<sound clip=\"bang\"/></Object>",
         "multi/a/x.xml:2: clip=\"bang\" is no sound"},
        {"multi/a/x.xml", "<Text key=\"maybe\"/>", "multi/a/x.xml:1: key=\"maybe\" is no text"},
        {"multi/a/x.xml", "<Object>\n<Use part=\"door\"/></Object>",
         "multi/a/x.xml:2: part \"door\": there is none"},
        {"multi/a/x.xml", "<Use part=\"button\" box=\"0 0 9 9\"/>",
         "multi/a/x.xml:1: part \"button\": \"key\" is missing"},
        {"multi/a/x.xml", "<Use part=\"button\" key=\"yes\" hue=\"1\"/>",
         "multi/a/x.xml:1: part \"button\": it takes no \"hue\""},
        {"multi/a/x.xml", "<Object>\n<Image></Object>", "multi/a/x.xml:2: "},
        {"multi/a/x.xml", "<Object><animator>\n<clip name=\"Go\"/></animator></Object>",
         "multi/a/x.xml:2: <clip> needs \"length\""},
        {"multi/a/x.xml",
         "<Object><animator>\n<clip name=\"Go\" length=\"1\"><event at=\"2\" "
         "call=\"Hit\"/></clip></animator></Object>",
         "multi/a/x.xml:2: clip \"Go\" ends before it calls \"Hit\""},
        {"multi/a/x.xml",
         "<Object><animator><clip name=\"Go\" length=\"1\">\n<key of=\"Leg\" what=\"x\" at=\"0 "
         "1\"/></clip></animator></Object>",
         "multi/a/x.xml:2: there is no object \"Leg\""},
        {"multi/a/x.json", "{\n\"a\": 1,\n}", "multi/a/x.json:3: syntax error"},
        {"multi/a/x.svg", "<svg>\n</svg>", "multi/a/x.svg:1: a picture needs a width"},
        {"multi/a/x.svg", "<svg width=\"9\" height=\"9\">\n<rect width=\"${wide}\"/></svg>",
         "multi/a/x.svg:1: \"wide\" has no value"},
        {"multi/a/dot.svg", "<svg width=\"9\" height=\"9\"/>",
         "multi/normalaltas/dot.svg:1: there is another"},
        {"multi/a/x.rows.json", "{\"part\": \"button\",\n\"rows\": [{\"name\": \"x\"}]}",
         "multi/a/x.rows.json:2: \"x\" from part \"button\": \"key\" is missing"},
        {"texts/more.txt", "ja | 是 | Yes\nno | 取消 |", "texts/more.txt:2: \"no\" needs both languages"},
        {"texts/more.txt", "lost | 输了{0} | lost", "texts/more.txt:1: \"lost\" has other places"},
        {"texts/more.txt", "sum | 1=1 | 1=1", "texts/more.txt:1: \"sum\" holds a \"=\""},
        {"texts/more.txt", "yes | 是 | Yes", "texts/more.txt:1: there is another text called \"yes\""},
        {"single/sound/x.sound", "0.1 sine 400\n0.1 bell 400", "single/sound/x.sound:2: "},
        {"single/sound/x.sound", "0.1 sine 400/200\n0.1 triangle 400/200", "single/sound/x.sound:2: "},
        {"x.xml", "<Object/>", ""},
        {"multi/a/x.xml",
         "<Object><animator><clip name=\"Go\" length=\"1\">\n<key of=\"Leg\" what=\"alpha\" at=\"0 "
         "1\"/></clip></animator><Object name=\"Leg\"/></Object>",
         "multi/a/x.xml:2: \"Leg\" can't fade"},
        {"multi/a/x.xml", "<Object>\n<model of=\"bal\"/></Object>",
         "multi/a/x.xml:2: of=\"bal\" is no model"},
        {"multi/a/x.xml", "<Object>\n<model of=\"ball\" look=\"blue\"/></Object>",
         "multi/a/x.xml:2: model \"ball\" has no look \"blue\""},
        {"multi/models/x.json", "{\"clips\": {\n\"Idle\": {\"seconds\": 1, \"keys\": \"\"}}}",
         "multi/models/x.json:2: model x, clips, Idle: a clip needs a pose"},
        {"multi/models/x.json", "{\"based on\": \"ball\",\n\"parts\": {\n\"ball\": {\"on\": \"hand\"}}}",
         "multi/models/x.json:3: model x, parts, ball: there is no joint \"hand\""},
        {"multi/effects/x.json",
         "{\"looks\": {\"player\": {}},\n\"parts\": {\n\"glow\": {\"shape\": \"glow 1\"}}}",
         "multi/effects/x.json:3: parts, glow: it has no colours"},
        {"multi/effects/x.json",
         "{\"looks\": {\"player\": {}},\n\"parts\": {\n\"all\": {\"shape\": \"bits ball\", \"cuont\": 3}}}",
         "multi/effects/x.json:3: parts, all, cuont: nothing is known"},
        {"multi/models/x.json", "{\"path\": {\"0\": \"-1 1\"},\n\"colours\": {\"leaf\": \"green\"}}",
         "multi/models/x.json:2: scenery x, colours, leaf: \"green\" is no colour"},
    };
    // Rows that name the model "ball" or build on it need one without faults, so it stays for the
    // whole loop.
    write("multi/models/ball.json", "{\"colours\": {\"red\": \"#FF0000\"},\n\"parts\": {\"ball\": "
                                    "{\"shape\": \"ball 1 1 1\", \"colour\": "
                                    "\"red\"}}}");
    for (const auto& [file, text, expected] : cases) {
        write(file, text);
        const std::string found = complaint();
        EXPECT_EQ(found.substr(0, std::strlen(expected)), expected) << text << "\n" << found;
        // Otherwise the file would still be there for rows that write another one, and its fault
        // could be reported in place of theirs.
        fs::remove(folder / "in" / file);
    }
    // With the broken files gone the rest packs, so the complaints came from the rows and not from
    // the base or the ball.
    EXPECT_EQ(complaint(), "");
}

TEST_F(Pack, NamesTheLineOfATableThatBreaksItsSchema)
{
    // The one place {0} in this text decides how many numbers the row "fast" must have.
    write("texts/more.txt", "tip-fast | 快{0}% | {0}% faster\n");
    // A name must complete a text's key after "tip-", a size lies in 1..3, and the numbers, each
    // 0..9, are as many as the places in the text that the row's name picks.
    write("multi/a/x.schema.json",
          R"({"list": [{"name": "key tip-", "size": "1..3", "numbers": ["0..9", "places of tip- name"]}]})");
    // Rows without their braces, each with the start of its complaint. The last gives "size" two
    // values that are both in range, so only the repetition can be at fault.
    const std::pair<const char*, const char*> rows[] = {
        {R"("name": "slow", "size": 1, "numbers": [])", "\"name\": \"slow\" needs the text \"tip-slow\""},
        {R"("name": "fast", "size": 4, "numbers": [1])", "\"size\": 4 must be 1..3"},
        {R"("name": "fast", "size": 1, "numbers": [])", "\"numbers\" has 0 entries"},
        {R"("name": "fast", "size": 1, "numbers": [1, 2])", "\"numbers\" has 2 entries"},
        {R"("name": "fast", "size": 1)", "a row without \"numbers\""},
        {R"("size": 1, "name": "fast", "size": 2, "numbers": [5])", "\"size\" stands here twice"},
    };
    const std::string good = R"({"name": "fast", "size": 1, "numbers": [5]})";
    for (const auto& [row, expected] : rows) {
        write("multi/a/x.json", "{\"list\": [\n" + good + ",\n{" + row + "}]}");
        EXPECT_TRUE(complaint().starts_with(std::string("multi/a/x.json:3: ") + expected)) << complaint();
    }
    write("multi/a/x.json", "{\"list\": [" + good + "]}");
    EXPECT_EQ(complaint(), "");
}

TEST_F(Pack, NamesTheLineOfASchemaThatHasNoRule)
{
    const auto complaintOf = [this](const std::string& rule, const std::string& value) {
        write("multi/a/x.schema.json", "{\n\"name\": \"text\",\n\"a?\": " + rule + "}");
        write("multi/a/x.json", "{\"name\": \"x\"" + value + "}");
        return complaint();
    };
    // Each rule is tried with "a" missing, a number, an empty text and an empty list. The blame
    // must fall on the schema every time, even where the value might be wrong too.
    for (const char* rule : {R"("")",
                             R"(" ")",
                             R"("..")",
                             R"("1..")",
                             R"("a..b")",
                             R"("5..1")",
                             R"("row")",
                             R"("row from x")",
                             R"("one of")",
                             R"("letters SAM")",
                             R"("letters SAM x")",
                             R"("key a b")",
                             R"("txet")",
                             "1",
                             "null",
                             "[]",
                             R"({"": ""})",
                             R"(["1..2", ""])",
                             R"(["1..2", 3])",
                             R"(["1..2", "places of tip-"])",
                             R"(["1..2", "places of tip- size"])",
                             R"(["1..2", "1..2", "1..2"])"})
        // Also a rule that no row of the table needs yet.
        for (const char* value : {"", ", \"a\": 1", ", \"a\": \"\"", ", \"a\": []"})
            EXPECT_TRUE(complaintOf(rule, value).starts_with("multi/a/x.schema.json:3: "))
                << rule << value << "\n"
                << complaint();

    EXPECT_TRUE(complaintOf("1..5", "").starts_with("multi/a/x.schema.json:3: syntax error")) << complaint();
    fs::rename(folder / "in/multi/a/x.json", folder / "in/multi/a/y.json");
    EXPECT_TRUE(complaint().starts_with("multi/a/x.schema.json:1: there is no table \"x.json\""))
        << complaint();
}

TEST_F(Pack, NamesTheLineOfATaskOrPriceThatTheGameCantUse)
{
    // Four kinds, and four tasks between a heading and a closing line in either language. The
    // Chinese table ends its lines with \r\n and the English one with \n, and both must be read
    // alike.
    const std::map<std::string, std::string> tables = {
        {"TaskRules.json", R"({"kinds": [0, 1, 2, 3]})"},
        {"TaskConfig.txt", "编号|目标|名称|描述\r\n0|1|登录|天天\r\n1|2|快递|领取\r\n2|600|在线|十分钟\r\n3|"
                           "11;14|午间|登录\r\n结束"},
        {"EnTaskConfig.txt", "id|count|name|what\n0|1|Log in|Daily\n1|2|Parcel|Two\n2|600|Stay|Ten "
                             "minutes\n3|11;14|Noon|Visit\nend\n"},
        {"datainfo.txt", "kind,price\nminer,200\nwarrior,200\narcher,200\nmage,250\n"},
    };
    for (const auto& [file, text] : tables)
        write("multi/config/" + file, text);
    EXPECT_EQ(complaint(), "");

    const struct
    {
        const char* file;
        // The first place where this stands is replaced, so it must occur in the table: replace()
        // throws if find() has no result.
        const char* part;
        const char* instead;
        // Goes on after the file's name, with the line. An empty one asks only that something in
        // multi/config is blamed, as when a fifth kind has no task.
        const char* complaint;
    } cases[] = {
        {"EnTaskConfig.txt", "1|2|Parcel|Two\n", "", ":3: this must be task 1"},
        {"EnTaskConfig.txt", "|Two", "", ":3: this must be task 1"},
        {"EnTaskConfig.txt", "Two", "Two | three", ":3: this must be task 1"},
        {"EnTaskConfig.txt", "Parcel", "", ":3: this must be task 1"},
        {"EnTaskConfig.txt", "end\n", "",
         ":6: there are 3 tasks between the first line and the last, but 4 kinds"},
        {"EnTaskConfig.txt", "1|2|", "1|3|", ":3: the target \"3\" is \"2\" in TaskConfig.txt"},
        {"TaskConfig.txt", "1|2|", "1|two|", ":3: the target \"two\" must be a number"},
        {"TaskConfig.txt", "1|2|", "1|99999999999|", ":3: the target \"99999999999\" must be a number"},
        {"TaskConfig.txt", "11;14", "11", ":5: the target \"11\" must be two hours"},
        {"TaskConfig.txt", "11;14", "14;11", ":5: the target \"14;11\" must be two hours"},
        {"TaskRules.json", "3]", "3, 4]", ""},
        {"datainfo.txt", "archer,200", "archer,", ":4: this must be the base price of the archer's cards"},
        {"datainfo.txt", "archer,200\n", "", ":4: this must be the base price of the archer's cards"},
        {"datainfo.txt", "mage,250\n", "", ":5: this must be the base price of the mage's cards"},
    };
    for (const auto& [file, part, instead, expected] : cases) {
        std::string text = tables.at(file);
        write(std::string("multi/config/") + file, text.replace(text.find(part), std::strlen(part), instead));
        const std::string found = complaint();
        EXPECT_TRUE(found.starts_with(std::string("multi/config/") + (*expected ? file : "") + expected))
            << text << found;
        // The next row may break another table, and the tables are checked against each other, so
        // this one must be whole again.
        write(std::string("multi/config/") + file, tables.at(file));
    }
}

TEST_F(Pack, BlamesTheTextThatAFigureIsBasedOn)
{
    write("multi/models/ball.json",
          "{\"colours\": {\"red\": \"#FF0000\"},\n\"parts\": {\n\"ball\": {\"shape\": \"ball 1 1 1\", "
          "\"colour\": \"rde\"}}}");
    write("multi/models/big.json", "{\"based on\": \"ball\"}");
    write("multi/a/x.xml", "<Object><model of=\"big\"/></Object>");
    // The whole message is compared here. File and line are those of the text with the fault,
    // while the model named is the one that is based on it.
    EXPECT_EQ(complaint(), "multi/models/ball.json:3: model big, parts, ball: no colour for \"rde\"");
}

TEST_F(Pack, DeletesNothingThatItHasNotMade)
{
    writeFile(folder / "out/letter.txt", "Dear Captain");
    // A folder called .cache with a strange file in it isn't enough for the packer to take the
    // output folder for its own.
    writeFile(folder / "out/.cache/browser", "");
    EXPECT_NE(complaint().find("files that the packer didn't make"), std::string::npos);
    EXPECT_EQ(readFile(folder / "out/letter.txt"), "Dear Captain");

    // From here on the folder is one that the packer made. A file in it with no content behind it
    // counts as an old bundle and goes, though the test has written it.
    fs::remove_all(folder / "out");
    pack();
    writeFile(folder / "out/multi/gone", "an old bundle");
    EXPECT_EQ(complaint(), "");
    EXPECT_FALSE(fs::exists(folder / "out/multi/gone"));
}

TEST_F(Pack, PutsPartsIntoTheirPlaces)
{
    // No sprite is given, so the part's default is used. The repeated image gets the indices 0 and
    // 1, and its ${width} is the 200 of the button's box.
    write("multi/gui_a/A.xml",
          "<Object><Use part=\"button\" name=\"Yes\" key=\"yes\" box=\"0 0 200 90\" tag=\"t\">"
          "<Image box=\"0 0 ${width} 9\" repeat=\"2\" name=\"I${index}\"/></Use></Object>");
    // The list for n makes two objects of one row: n = 1 gives B2 and n = 2 gives B1.
    write("multi/gui_a/B.rows.json",
          R"({"part": "button", "rows": [{"name": "B${3 - n}", "key": "yes", "n": [1, 2]}]})");
    pack();

    // Templates come out as the game reads them.
    const std::string text = readFile(folder / "out/multi/gui_a");
    // The text is 200 - 40 = 160 wide and as high as the button. The raw bundle can be searched
    // because its bytes are stored as they are.
    EXPECT_NE(text.find("box=\"20 0 160 90\""), std::string::npos) << text;
    for (const char* piece :
         {"name=\"Yes\"", "name=\"I0\"", "box=\"0 0 200 9\" name=\"I1\"", "\"B1\"", "\"B2\""})
        EXPECT_NE(text.find(piece), std::string::npos) << piece << " in " << text;
    for (const char* rest : {"Use", "slot", "${", "needs"})
        EXPECT_EQ(text.find(rest), std::string::npos) << rest;

    // The button's sprite lies in the atlas's bundle, so gui_a has to name that as one it depends
    // on.
    const auto manifest = read<TextAsset>("BundleManifest", "AssetBundleManifest");
    EXPECT_NE(manifest->text.find(R"("multi/gui_a":["multi/normalaltas"])"), std::string::npos)
        << manifest->text;
    // The texts come sorted by key. A "=" stands between key and text, so the one in the size tag
    // is written as ":".
    EXPECT_EQ(read<TextAsset>("resources", "language/English")->text,
              "won=<size:40>{0}</size> won\nyes=OK\n");
}

TEST_F(Pack, GivesSpritesTheirPlaceInTheAtlas)
{
    write("multi/normalaltas/same.svg", svg);
    // At half detail it takes 50 x 25 pixels of the atlas but still counts as 100 x 50.
    write("multi/normalaltas/soft.svg", "<svg width=\"100\" height=\"50\" data-detail=\"0.5\"/>");
    pack();
    const auto dot = read<Sprite>("multi/normalaltas", "dotsp");
    ASSERT_TRUE(dot && dot->texture);
    EXPECT_EQ(dot->size, vec2(20, 10));
    EXPECT_EQ(dot->border, vec4(1, 2, 3, 4));
    // What looks the same takes no second place.
    EXPECT_EQ(read<Sprite>("multi/normalaltas", "samesp")->uv.min, dot->uv.min);
    const auto soft = read<Sprite>("multi/normalaltas", "softsp");
    EXPECT_EQ(soft->size, vec2(100, 50));
    // Both widths are fractions of the same texture, whose own width cancels out: 50 pixels
    // against 20 make 2.5.
    EXPECT_NEAR(soft->uv.size().x / dot->uv.size().x, 50 / 20.0, 0.001);
}

TEST_F(Pack, LeavesAloneWhatHasNotChanged)
{
    write("multi/a/x.txt", "one");
    write("multi/b/x.txt", "one");
    pack();
    // Times set back by an hour tell a rewritten file from an untouched one, even if both packs
    // finish within one tick of the clock.
    const auto before = fs::file_time_type::clock::now() - std::chrono::hours(1);
    for (const char* bundle : {"multi/a", "multi/b", "multi/normalaltas"})
        fs::last_write_time(folder / "out" / bundle, before);
    write("multi/a/x.txt", "two");
    fs::remove_all(folder / "in/multi/b");
    pack();
    EXPECT_EQ(read<TextAsset>("multi/a", "x")->text, "two");
    EXPECT_FALSE(fs::exists(folder / "out/multi/b"));
    EXPECT_EQ(fs::last_write_time(folder / "out/multi/normalaltas"), before);
}
