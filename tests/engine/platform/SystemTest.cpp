/*
 * Checks the engine's dealings with the system: links, clipboard, the folder for the player's
 * files, and messages about pause, focus and quitting. Application collects messages from its
 * callers and hands them to the callbacks in the next step(), so the tests look at what was heard
 * before and after it.
 */
#include "tests/Common.h"

#include <filesystem>

#include "engine/Engine.h"
#include "engine/platform/Application.h"
#include "engine/platform/System.h"
#include "tests/OwnRun.h"

namespace fs = std::filesystem;

TEST(System, OpensOnlyWebAddresses)
{
    System& system = System::get();
    const std::string good = "https://example.org/privacy?page=1&language=zh#top";
    EXPECT_TRUE(system.openLink(good));
    EXPECT_TRUE(system.openLink("HTTP://localhost:8080"));
    EXPECT_TRUE(system.openLink(good));

    for (const char* bad :
         {"", "https://", "file:///etc/passwd", "javascript:alert(1)", "--help", "https://-o",
          "https://a.org/ --x", "https://a.org/`id`", "https://a.org/\n", "ftp://a.org"})
        EXPECT_FALSE(system.openLink(bad)) << bad;
    // A refused link must not replace the last one that was opened.
    EXPECT_EQ(system.lastLink(), good);

    system.copyText("小兵");
    EXPECT_EQ(system.copiedText(), "小兵");
}

TEST(System, MakesThePlayersFolderOrNamesItAllTheSame)
{
    // The environment is changed here, so this runs apart from the other tests.
    ownRun([] {
        const std::string home = fs::temp_directory_path() / ("home-" + std::to_string(getpid()));
        const std::string usual = home + "/.local/share/tinkermarch/";
        setenv("HOME", home.c_str(), 1);
        unsetenv("XDG_DATA_HOME");
        EXPECT_EQ(System::playerFolder("tinkermarch"), usual);
        EXPECT_EQ(fs::status(usual).permissions(), fs::perms::owner_all);

        // An empty or relative XDG_DATA_HOME counts as not set and leads to the folder under HOME.
        // Nothing can be created below /dev/null, yet the path is still returned.
        for (const auto& [chosen, folder] :
             {std::pair("", usual), {"data", usual}, {"/dev/null/data", "/dev/null/data/tinkermarch/"}}) {
            setenv("XDG_DATA_HOME", chosen, 1);
            EXPECT_EQ(System::playerFolder("tinkermarch"), folder) << chosen;
        }
        fs::remove_all(home);
    });
}

TEST(Application, MessagesArriveInTheNextTickAndTheEndOnlyOnce)
{
    Application application;
    std::string heard;
    application.onPause = [&](bool paused) { heard += paused ? "p" : "r"; };
    application.onFocus = [&](bool focused) { heard += focused ? "f" : "l"; };
    application.onQuit = [&] { heard += "q"; };

    application.pause(true);
    application.pause(false);
    application.focus(false);
    EXPECT_EQ(heard, "");
    step();
    EXPECT_EQ(heard, "prl");

    application.quit();
    application.quit();
    // The quit is queued as well, so it doesn't count before the next tick. Three calls, one of
    // them after the end, give a single q.
    EXPECT_FALSE(application.hasQuit());
    step();
    application.quit();
    step();
    EXPECT_TRUE(application.hasQuit());
    EXPECT_EQ(heard, "prlq");
}
