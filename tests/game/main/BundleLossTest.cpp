/*
 * Damages asset bundles and checks how the game copes. SpareAssets fills a temporary folder with
 * links to the real bundles; Break replaces a link with nothing or with an altered copy, and Mend
 * restores it. The tests run once for each kind of harm. A bundle that the game needs must stop
 * the start with an error that names it, a dispensable one may only cost log lines, and a battle
 * that cannot load must leave the player in the hub with full stamina.
 */
#include <filesystem>
#include <sstream>

#include "game/app/panels/ABManagerDepend.h"
#include "game/app/panels/ABUIManagerDepend.h"
#include "game/battle/ModeLogicManager.h"
#include "game/data/stamina/VitManager.h"
#include "game/main/Game.h"
#include "tests/game/GameTest.h"
#include "tools/pack/Files.h"

namespace fs = std::filesystem;

namespace {

enum class Harm
{
    Missing,
    Changed,
};

// The game's bundles once more, for a test to break.
class SpareAssets
{
public:
    SpareAssets()
    {
        for (fs::recursive_directory_iterator entry(sound), end; entry != end; ++entry) {
            // Skips the folder with all it contains, not just its own entry.
            if (entry->path().filename() == ".cache")
                entry.disable_recursion_pending();
            else if (entry->is_regular_file())
                keyPaths.push_back(entry->path().lexically_relative(sound));
        }
        for (const std::string& keyPath : keyPaths)
            Mend(keyPath);
    }
    // Removes the links themselves; remove_all does not follow them to the real assets.
    ~SpareAssets() { fs::remove_all(folder); }

    void Break(const std::string& keyPath, Harm harm) const
    {
        // The link has to go first. Writing through it would change the real bundle instead of a
        // copy.
        fs::remove(folder + keyPath);
        if (harm == Harm::Missing)
            return;
        std::string bytes = readFile(sound / keyPath);
        // One flipped bit in the middle leaves the size as it was, so only a look at the content
        // can reveal the change.
        bytes[bytes.size() / 2] ^= 1;
        writeFile(folder + keyPath, bytes);
    }
    void Mend(const std::string& keyPath) const
    {
        fs::create_directories(fs::path(folder + keyPath).parent_path());
        // create_symlink fails if the path exists, be it an altered copy or an older link. When
        // the folder is first filled there is nothing to remove, which is no error.
        fs::remove(folder + keyPath);
        fs::create_symlink(sound / keyPath, folder + keyPath);
    }

    // The process id keeps test processes that run side by side out of each other's folders.
    const std::string folder = fs::temp_directory_path() / ("assets-" + std::to_string(getpid()) + "/");
    std::vector<std::string> keyPaths;

private:
    // Absolute, because a relative link target would be looked up from the folder of the link.
    const fs::path sound = fs::canonical("assets");
};

const char* const startButton = "Canvas/UI/GUI_CompoundPanel(Clone)/Root_Bottom/Buttom/Btn_startGame";

bool isShown(const char* panel)
{
    return ABUIManagerDepend::Instance().CheckIsActive(panel);
}

} // namespace

class BundleLoss : public GameTest, public testing::WithParamInterface<Harm>
{
protected:
    // Each test starts the game itself, after the harm.
    void SetUp() override {}

    const SpareAssets assets;
};

TEST_P(BundleLoss, WhatTheGameNeedsIsNamedAtTheStart)
{
    // Without this, a loop over an empty list would pass unnoticed.
    ASSERT_GT(assets.keyPaths.size(), 200u);
    for (const std::string& keyPath : assets.keyPaths) {
        if (ABManagerDepend::IsDispensable(keyPath))
            continue;
        assets.Break(keyPath, GetParam());
        // The loss may show in the start itself or in the frames after it, so both are inside the
        // block.
        try {
            Game::Start({.assets = assets.folder, .isTaught = true});
            Run(0.5f);
            ADD_FAILURE() << "nobody missed " << keyPath;
        } catch (const std::runtime_error& failure) {
            EXPECT_TRUE(std::string(failure.what()).starts_with(assets.folder + keyPath + " is "))
                << failure.what();
        }
        // Just one bundle is broken at a time, and the next start must not find objects of the
        // failed one.
        assets.Mend(keyPath);
        World::get().clearScene();
    }
}

TEST_P(BundleLoss, WithoutAnySoundOrPictureTheGamePlaysOn)
{
    for (const std::string& keyPath : assets.keyPaths)
        if (ABManagerDepend::IsDispensable(keyPath))
            assets.Break(keyPath, GetParam());

    const int errorsBefore = log::errorCount();
    testing::internal::CaptureStderr();
    Launch(assets.folder);
    Run(2);
    Tap(startButton);
    Run(15);
    // There may be no battle to lose, in which case the pointer is null.
    if (ModeLogicBase* battle = ModeLogicManager::Instance().mCurMode())
        battle->Lose(battle->enemy);
    Run(12);
    EXPECT_TRUE(isShown("GUI_EndPanel"));

    std::istringstream errors(testing::internal::GetCapturedStderr());
    // Each logged line has to name a path in the spare folder. A line without one is a follow-up
    // error, such as the use of something that was not loaded.
    for (std::string line; std::getline(errors, line);)
        EXPECT_NE(line.find(assets.folder), std::string::npos)
            << "no loss, but what follows from one: " << line;
    // The number depends on how many bundles are dispensable, so it is measured and not written
    // down.
    expectErrors(log::errorCount() - errorsBefore);
}

TEST_P(BundleLoss, ABattleThatCannotBeBuiltCostsNothing)
{
    Launch(assets.folder);
    Run(2);
    // Broken after the launch, so that the loss is met when the battle is built and not at the
    // start.
    assets.Break("single/prefab/scene0_oilfield", GetParam());
    expectErrors(1);
    Tap(startButton);
    Run(3);
    EXPECT_TRUE(isShown("GUI_CompoundPanel"));
    EXPECT_EQ(VitManager::Instance().CurrentPlayerVit(), VitManager::MaxVit);

    assets.Mend("single/prefab/scene0_oilfield");
    // The same running game must manage it now: a failed load may not be remembered.
    Tap(startButton);
    Run(3);
    EXPECT_TRUE(isShown("GUI_GamePanel"));
}

INSTANTIATE_TEST_SUITE_P(Each, BundleLoss, testing::Values(Harm::Missing, Harm::Changed),
                         [](const auto& harm) { return harm.param == Harm::Changed ? "Changed" : "Missing"; });
