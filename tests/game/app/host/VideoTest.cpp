/*
 * Plays videos through SDKManager against a scripted LocalHost and checks what the asker is told
 * and in what state the game is left. The fixture gives one placement three handlers that add
 * words to a string, so the order of the calls can be compared as text. A test asks for a video,
 * lets time run, ends it by a tap, a key or the host's own word, and then looks whether the clock
 * moves again and whether pause and mute are undone.
 */
#include "engine/platform/Input.h"
#include "game/app/host/LocalHost.h"
#include "game/app/host/SDKManager.h"
#include "game/app/host/SdkType.h"
#include "game/data/PlayerDate.h"
#include "game/ui/hints/GUI_HintPanel.h"
#include "tests/game/GameTest.h"

// A place that offers a video and writes down what becomes of it.
class VideoTest : public GameTest
{
protected:
    void SetUp() override
    {
        GameTest::SetUp();
        Start();
        // The braces take reward, start and close in this order, though start is the first to be
        // called.
        SDKManager::SetAdHandlers(SdkType::video_tili, {Tell("reward "), Tell("start "), Tell("close ")});
        SDKManager::TipDue = [this](const std::string& tip) { story += tip + " "; };
    }
    void TearDown() override
    {
        // The handlers point at this fixture, so they are taken back before it goes.
        SDKManager::SetAdHandlers(SdkType::video_tili, {});
        // The flag is static and would otherwise pass from a test that sets it to the next one.
        PlayerDate::mIsMute = false;
        GameTest::TearDown();
    }

    std::function<void()> Tell(const char* word)
    {
        return [this, word] { story += word; };
    }
    static void Ask(LocalHost::Ending ending = LocalHost::Ending::Player)
    {
        // The ending is set before PlayAds so that it holds for this very video. With the default
        // nobody ends it but the test, by a tap or a key.
        LocalHost::Instance().SetNextVideo(ending);
        SDKManager::PlayAds(SdkType::video_tili);
        Run(0.1f);
    }

    std::string story;
};

static const char* const closeButton = "Canvas/video(Clone)/Close";

TEST_F(VideoTest, RewardsWhoWatchesToTheEnd)
{
    Ask();
    EXPECT_EQ(story, "start ");
    EXPECT_EQ(Clock::get().delta(), 0);
    EXPECT_TRUE(PlayerDate::mIsMute);

    Run(5);
    // Watching to the end pays nothing by itself; the reward comes with the tap on Close.
    EXPECT_EQ(story, "start ");
    Tap(closeButton);
    EXPECT_EQ(story, "start reward ");
    EXPECT_GT(Clock::get().delta(), 0);
    EXPECT_FALSE(PlayerDate::mIsMute);
    EXPECT_FALSE(SDKManager::IsPause);
    EXPECT_FALSE(World::get().find("Canvas/video(Clone)"));

    // The host repeats itself.
    SDKManager::onCloseVideoSucceed();
    EXPECT_EQ(story, "start reward ");
}

TEST_F(VideoTest, GivesNothingToWhoClosesItEarly)
{
    // The game was mute before the video, so the end has to bring back that state and not simply
    // turn the sound on.
    PlayerDate::mIsMute = true;
    Ask();
    Tap(closeButton);
    EXPECT_EQ(story, "start close ");
    EXPECT_GT(Clock::get().delta(), 0);
    EXPECT_TRUE(PlayerDate::mIsMute);
}

TEST_F(VideoTest, TheBackKeyClosesTheVideoAndNotTheGame)
{
    Ask();
    Input::get().pressKey(Key::Back);
    Run(0.1f);
    EXPECT_EQ(story, "start close ");
    EXPECT_FALSE(GUI_HintPanel::IsExitAsked());
    // The first press was used up by the video; only this second one reaches the game and raises
    // the question about leaving.
    Input::get().pressKey(Key::Back);
    Run(0.1f);
    EXPECT_TRUE(GUI_HintPanel::IsExitAsked());
}

TEST_F(VideoTest, EndsAsAScriptSays)
{
    struct Case
    {
        LocalHost::Ending ending;
        const char* story;
    };
    const Case cases[] = {
        {LocalHost::Ending::Succeed, "start reward "},
        {LocalHost::Ending::Close, "start close "},
        {LocalHost::Ending::Fail, "Loading failed, please try again! "},
    };
    for (const Case& c : cases) {
        Ask(c.ending);
        // Nobody taps here: six seconds are enough for the host to end the video by itself.
        Run(6);
        // The exchange empties the story, so each case is compared with its own words only. A
        // video that fails to load gives a tip and neither start nor close.
        EXPECT_EQ(std::exchange(story, ""), c.story);
        EXPECT_GT(Clock::get().delta(), 0);
        EXPECT_FALSE(SDKManager::IsPause);
    }
}

TEST_F(VideoTest, ARewardMayLeadToTheNextVideo)
{
    SDKManager::SetAdHandlers(SdkType::video_Ticket, {Tell("ticket "), {}, {}});
    SDKManager::SetAdHandlers(SdkType::video_tili,
                              {[] { SDKManager::PlayAds(SdkType::video_Ticket); }, {}, {}});
    // Two taps at once still ask for one video.
    SDKManager::PlayAds(SdkType::video_tili);
    Ask();
    Run(5);
    Tap(closeButton);
    // The first reward writes nothing and only asks for the ticket video, which is what stands on
    // the screen now. The next tap therefore closes the second video, and its reward is the first
    // word in the story.
    EXPECT_EQ(story, "");
    Run(5);
    Tap(closeButton);
    EXPECT_EQ(story, "ticket ");
    EXPECT_GT(Clock::get().delta(), 0);
}

TEST_F(VideoTest, GoesOnWhenTheRewardFails)
{
    SDKManager::SetAdHandlers(SdkType::video_tili,
                              {[] { throw std::runtime_error("the panel is gone"); }, {}, {}});
    Ask(LocalHost::Ending::Succeed);
    Run(6);
    EXPECT_GT(Clock::get().delta(), 0);
    // The exception costs one logged error and nothing else: the clock runs on and the impression
    // is still the last event that the host has noted.
    EXPECT_EQ(LocalHost::Instance().Events().back().values, std::vector<std::string>{"AdImpression"});
    expectErrors(1);
}

TEST_F(VideoTest, AFailingHostIsOnlyAFailedVideo)
{
    struct BrokenHost : LocalHost
    {
        void adsShow() override { throw std::runtime_error("no host"); }
    } broken;
    HostApi::use(broken);
    SDKManager::PlayAds(SdkType::video_tili);
    // The broken host is a local object, so the shared one is put back before it goes out of
    // scope.
    HostApi::use(LocalHost::Instance());

    EXPECT_EQ(story, "Loading failed, please try again! ");
    EXPECT_FALSE(SDKManager::IsPause);
    expectErrors(1);
}

TEST_F(VideoTest, ABreakEndsByItself)
{
    Start();
    const int before = PlayerDate::mSupport;
    SDKManager::ShowInter();
    step();
    EXPECT_EQ(PlayerDate::mSupport, before + 2);
    EXPECT_EQ(Clock::get().scale(), 1);
}

// Not every host sends the game to the background for a video, or gets as far as showing it.
TEST_F(VideoTest, EndsWithTheHostsLastWordWhateverCameBefore)
{
    // This host takes the request and never answers, so no start is reported and the test speaks
    // the last word itself.
    struct QuietHost : LocalHost
    {
        void adsShow() override {}
    } host;
    HostApi::use(host);

    for (const auto lastWord : {SDKManager::onCloseVideoSucceed, SDKManager::playshowFailed}) {
        SDKManager::PlayAds(SdkType::video_tili);
        SDKManager::ChangeTimeScale();
        Input::get().pressKey(Key::Back);
        Run(0.1f);
        // While the host still owes its answer, Back must not reach the game.
        EXPECT_FALSE(GUI_HintPanel::IsExitAsked());

        lastWord();
        Input::get().pressKey(Key::Back);
        Run(0.3f);
        EXPECT_TRUE(GUI_HintPanel::IsExitAsked());
        // The question about leaving is closed again, so that the next round begins without it.
        Tap("Canvas/UI/GUI_HintPanel(Clone)/Exit_Game/BG/Btn_BackGame");
        EXPECT_GT(Clock::get().delta(), 0);
        EXPECT_FALSE(PlayerDate::mIsMute);
    }
    HostApi::use(LocalHost::Instance());
}

TEST_F(VideoTest, WhoIsGoneGetsNothing)
{
    struct Asker : Tracked
    {
    };
    auto asker = std::make_unique<Asker>();
    SDKManager::SetAdHandlers(SdkType::video_tili, {Tell("reward "), Tell("start "), Tell("close ")},
                              asker.get());
    Ask(LocalHost::Ending::Succeed);
    // The handlers were set with the asker as their owner. He heard the start while he lived; the
    // video then succeeds without him, so no reward is called, yet the clock must run again.
    asker.reset();
    Run(6);
    EXPECT_EQ(story, "start ");
    EXPECT_GT(Clock::get().delta(), 0);
}
