/*
 * Plays sounds in the running game and counts the sources that are still playing. Effects live
 * below the object "Sounds" and the music on the main camera, so the two are checked apart. Time
 * moves on through Run, which lets sounds end between the checks.
 */
#include "game/app/core/GameAudio.h"

#include "engine/audio/AudioSource.h"
#include "game/data/PlayerDate.h"
#include "tests/game/GameTest.h"

class GameAudioTest : public GameTest
{
protected:
    void TearDown() override
    {
        // The flag is static and would silence the tests that follow.
        PlayerDate::mIsMute = false;
        GameTest::TearDown();
    }

    static bool IsMusicOn() { return World::get().root().get<AudioSource>("MainCamera").isPlaying(); }
    static int Playing()
    {
        int count = 0;
        if (const Object* sounds = World::get().find("Sounds"))
            for (const AudioSource* source : sounds->componentsBelow<AudioSource>())
                count += source->isPlaying();
        return count;
    }
};

TEST_F(GameAudioTest, PlaysSoundsUntilTheyEnd)
{
    Start();
    EXPECT_TRUE(IsMusicOn());
    GameAudio::PlayAudio("onclick");
    GameAudio::PlayAudio("soure_pengzhuang", vec3(0, 0, 5), 1);
    EXPECT_EQ(Playing(), 2);
    Run(5);
    EXPECT_EQ(Playing(), 0);

    // Fifty requests without a step in between leave three sources playing: the same sound is
    // capped.
    for (int i = 0; i < 50; ++i)
        GameAudio::PlayAudio("soure_xiaorendead", vec3(0, 0, 5), 1);
    EXPECT_EQ(Playing(), 3);
    // Lets those three end, so that the zero below is due to the muting alone.
    Run(5);

    PlayerDate::mIsMute = true;
    GameAudio::PlayAudio("onclick");
    EXPECT_EQ(Playing(), 0);
}

TEST_F(GameAudioTest, RespectsAPlayerWhoWantsSilence)
{
    // Must be stored before the start. A stored 0 means silence here, not sound.
    Settings::get().set("SetMuteDate", R"({"SetMute":0})");
    Start();
    EXPECT_FALSE(IsMusicOn());
}

TEST_F(GameAudioTest, BannersSwellAndClicksDoNotOverlap)
{
    Start();
    GameAudio::FadeIn("soure_bosslaixi");
    const AudioSource& banner = *World::get().find("Sounds")->componentsBelow<AudioSource>().front();
    EXPECT_FLOAT_EQ(banner.volume, 0.1f);
    Run(0.55f);
    EXPECT_FLOAT_EQ(banner.volume, 0.6f);
    // The banner has to end first, or it would be counted with the clicks.
    Run(5);

    // The second click of a burst comes one step later and adds no source. The second burst shows
    // that a click is heard again after a second.
    for (int burst = 0; burst < 2; ++burst) {
        GameAudio::PlaySingleClick();
        engine::step();
        GameAudio::PlaySingleClick();
        EXPECT_EQ(Playing(), 1);
        Run(1);
    }
}
