/*
 * Launches the whole game for each test at a fixed time and with a fresh random generator, and
 * offers ways to let time pass, tap things and look up levels. Much of the game's state is static
 * and outlives a test. So TearDown() first takes the scene apart and then sets this state back by
 * hand; a new static value that a test can change has to be added there.
 */
#include "tests/game/GameTest.h"

#include "engine/gui/touch/Sight.h"
#include "engine/platform/Input.h"
#include "engine/platform/System.h"
#include "engine/scene/Scheduler.h"
#include "game/app/ModeChoice.h"
#include "game/app/host/LocalHost.h"
#include "game/app/host/SDKManager.h"
#include "game/data/PlayerDate.h"
#include "game/data/TutorialProgress.h"
#include "game/data/levels/LevelMessage.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/data/troops/BoardCards.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/main/Game.h"
#include "game/merge/UIManager.h"
#include "game/merge/buying/AutoSpawnFree.h"
#include "game/merge/cards/CardIncome.h"

static constexpr int64_t noon = 1772424000000; // 2 March 2026 in China
static constexpr int china = 8 * 60;

void GameTest::SetUp()
{
    // What a test draws doesn't depend on the tests before it.
    Random::game() = Random();
    Launch("assets/");
}

void GameTest::Launch(const std::string& assets) const
{
    // Language and clock come before the start: a language that is set later has no effect.
    System::get().setLanguage(DeviceLanguage());
    Clock::get().script(noon, china);
    Game::Start({.assets = assets, .isTaught = true});
}

void GameTest::TearDown()
{
    EXPECT_EQ(System::get().language(), DeviceLanguage()) << "set after the launch, when it has no effect";
    System::get().setLanguage("en");

    // A video that a test left open is ended as failed, so that the next test doesn't find it
    // pending.
    if (SDKManager::IsVideoPending())
        SDKManager::onCloseVideoFailed();
    World::get().clearScene();
    for (size_t i = 0; i < World::get().root().childCount(); ++i)
        World::get().root().child(i).destroy();
    Scheduler::get().cancelCalls();
    step();

    // From here on the scene is gone, so nothing in it can change these values again.
    areHooksFilled = false;
    TutorialProgress::Init(TutorialStep::Done);
    ModeChoice::CurModeType = ModeChoice::lastModeType = ModeType::nomalType;
    PlayerDate::isGameSucceed = false;
    AssetSource::use(assetsBefore);
    Settings::get().clear();
    Clock::get().setScale(1);
    LocalHost::Instance().ForgetEvents();
    SDKManager::Synchronised_time = 0;
    SDKManager::IsPause = false;
    PlayerDate::mCoinCount = "800";
    PlayerDate::mPlayLevel = 1;
    for (HubBox& chests : PlayerDate::mBoxProp)
        chests = {.MaxTime = chests.MaxTime};
    ArmyLevels::itemMaxLevelAry.fill(1);
    BoardCards::cards = {};
    PlayerDate::mMonsterLevel = 0;
    PlayerDate::mPlayEndLessCount = 0;
    PlayerDate::mTaskState = {};
    PlayerDate::mTaskDateTime = {};
    PlayerDate::mTaskDay = 1;
    PlayerDate::mSaveOnlineTime = 0;
    PlayerDate::mCurTaskListIndex = -1;
}

void GameTest::Start(Income income)
{
    Run(0.6f);
    // Without the panel there may be no UIManager to take the owners from.
    if (income == Income::Stopped && GUI_CompoundPanel::Get())
        StopIncome();
}

void GameTest::StopIncome()
{
    Scheduler::get().cancelOwnedBy(*UIManager::Instance().CardIncome);
    Scheduler::get().cancelOwnedBy(*UIManager::Instance().AutoSpawnFree);
}

void GameTest::Run(float seconds)
{
    // Rounded, since 0.6f * 60 needn't be exactly 36 and cutting it off could lose a tick.
    for (int ticks = int(std::lround(seconds * 60)); ticks > 0; --ticks)
        step();
}

int GameTest::LevelOf(LevelAttackType type, int from)
{
    static constexpr int tableLength = 1000;
    for (int level = from; level < tableLength; ++level)
        if (LevelMessage::Instance().TypeOf(level) == type)
            return level;
    ADD_FAILURE() << "no level of kind " << int(type);
    return from;
}

int64_t GameTest::Coins()
{
    return std::stoll(PlayerDate::mCoinCount);
}

void GameTest::Tap(const std::string& path)
{
    const auto point = sight::centre(World::get().root().get(path));
    // A thing without a visible centre ends this method only. The test that called it goes on,
    // though it has failed.
    ASSERT_TRUE(point) << path;
    Input::get().pressPointer(*point);
    // Press and release fall between two ticks, and the six ticks after them give the game time to
    // react.
    Input::get().releasePointer();
    Run(0.1f);
}
