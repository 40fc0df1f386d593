/*
 * Holds the list of video placements against the game's own sources. One test reads the names out
 * of SdkType.h line by line and looks for each in the text of the files outside folders called
 * host; the other takes the enum's numbers one after another and finds each placement again by its
 * ad name.
 */
#include <filesystem>
#include <fstream>
#include <regex>
#include <set>
#include <sstream>

#include "game/app/host/SdkType.h"
#include "tests/Common.h"

namespace fs = std::filesystem;

static std::string textOf(const fs::path& file)
{
    std::ostringstream text;
    text << std::ifstream(file).rdbuf();
    return text.str();
}

// A screen sets its handlers only when it is built or asks for its video, so the sources are what can be
// asked.
TEST(Placement, BelongsToAScreenUnlessNothingOffersIt)
{
    const fs::path game = fs::path(__FILE__).parent_path() / "../../../../game";
    std::string screens;
    for (const auto& entry : fs::recursive_directory_iterator(game))
        if (entry.is_regular_file() && entry.path().parent_path().filename() != "host")
            screens += textOf(entry.path());

    // regex_match wants the whole line, so a row laid out in another way is not counted and the
    // count below misses SdkTypeCount.
    const std::regex member(R"(    \{SdkType::(\w+), .*)");
    std::set<std::string> withoutScreen;
    int count = 0;
    std::ifstream list(game / "app/host/SdkType.h");
    for (std::string line; std::getline(list, line);)
        if (std::smatch name; std::regex_match(line, name, member)) {
            ++count;
            if (screens.find("SdkType::" + name.str(1)) == std::string::npos)
                withoutScreen.insert(name.str(1));
        }

    EXPECT_EQ(count, SdkTypeCount);
    // Erasing a name that is not in the set does nothing, so these two may be mentioned by a
    // screen or not.
    for (const char* neverOffered : {"DefenseTowerUpgrade", "Quick_AddHero"})
        withoutScreen.erase(neverOffered);
    EXPECT_EQ(withoutScreen, std::set<std::string>());
}

TEST(Placement, IsFoundByItsName)
{
    for (int type = 0; type < SdkTypeCount; ++type)
        EXPECT_EQ(Placement::GetTypeByName(Placement::Of(SdkType(type)).adName), SdkType(type));
    EXPECT_FALSE(Placement::GetTypeByName("none"));
}
