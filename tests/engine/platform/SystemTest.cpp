#include "tests/Common.h"

#include "engine/Engine.h"
#include "engine/platform/Application.h"
#include "engine/platform/System.h"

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
    EXPECT_EQ(system.lastLink(), good);

    system.copyText("小兵");
    EXPECT_EQ(system.copiedText(), "小兵");
}

TEST(System, NamesThePlayersFolderAlsoWhereItCantBeMade)
{
    const char* const before = std::getenv("XDG_DATA_HOME");
    const std::string kept = before ? before : "";
    setenv("XDG_DATA_HOME", "/dev/null/data", 1);
    EXPECT_EQ(System::playerFolder("tinkermarch"), "/dev/null/data/tinkermarch/");
    before ? setenv("XDG_DATA_HOME", kept.c_str(), 1) : unsetenv("XDG_DATA_HOME");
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
    EXPECT_FALSE(application.hasQuit());
    step();
    application.quit();
    step();
    EXPECT_TRUE(application.hasQuit());
    EXPECT_EQ(heard, "prlq");
}
