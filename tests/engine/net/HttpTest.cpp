/*
 * Sends real requests through Http to a WebServer in the same thread, so the loops must step the
 * engine and the server in turn until all answers are in. A missing answer is an empty optional,
 * whatever the cause. The replaced getaddrinfo holds for the whole program: here any lookup that
 * goes through it hangs, and the last test checks that neither ticks nor exit wait for it.
 */
#include "tests/Common.h"

#include <netdb.h>

#include "engine/Engine.h"
#include "engine/net/Http.h"
#include "engine/net/Network.h"
#include "tests/engine/net/WebServer.h"

// Stands before the system's own, which the network library would ask for a host's address: a name server
// that is silent for longer than any test takes.
extern "C" int getaddrinfo(const char*, const char*, const addrinfo*, addrinfo**)
{
    // Longer than the alarm of 30 seconds in the last test, so waiting for this call would end
    // that test's process with a signal.
    sleep(60);
    return EAI_AGAIN;
}

namespace {

std::string page(const std::string& text)
{
    // There is no Content-Length, so the text ends where the server stops sending.
    return "HTTP/1.1 200 OK\r\n\r\n" + text;
}

} // namespace

TEST(Http, ReadsOnlyWhatIsSafe)
{
    WebServer server;
    const std::string home = server.root;
    // The limit given below is 2000 bytes: a text of exactly that length passes, one byte more
    // gives nothing. A redirect gives nothing either, even to the same server.
    server.answers = {
        {"GET /time", page("t=1735689600123")},
        {"GET /largest", page(std::string(2000, 'x'))},
        {"GET /large", page(std::string(2001, 'x'))},
        {"GET /missing", "HTTP/1.1 404 Not Found\r\n\r\nt=1"},
        {"GET /moved", "HTTP/1.1 302 Found\r\nLocation: " + home + "/time\r\n\r\n"},
        {"GET /stolen", "HTTP/1.1 302 Found\r\nLocation: file:///etc/hostname\r\n\r\n"},
    };
    const std::string port = home.substr(home.rfind(':'));

    const std::vector<std::pair<std::string, std::optional<std::string>>> cases{
        {home + "/time", "t=1735689600123"},
        {"http://localhost" + port + "/time", "t=1735689600123"},
        {home + "/largest", std::string(2000, 'x')},
        {home + "/large", {}},
        {home + "/missing", {}},
        {home + "/moved", {}},
        {home + "/stolen", {}},
        {home + "/never", {}},
        {"http://127.0.0.1:1/closed", {}},
        {"http://example.com/", {}},
        {"http://127.0.0.1@example.com/", {}},
        {"http://127.0.0.1.example.com/", {}},
        {"file:///etc/hostname", {}},
        {"", {}},
    };

    size_t answered = 0;
    // Keeps the output of the many expected failures out of the test's own.
    testing::internal::CaptureStderr();
    // Only who waits in vain is given little time: a busy machine may need long for the others.
    for (const auto& [address, expected] : cases)
        Http::get().read(
            address,
            [&, &address = address, &expected = expected](const std::optional<std::string>& text) {
                // The callback refers to entries of cases, which is fine because the loop below
                // doesn't end before each has been answered.
                ++answered;
                EXPECT_EQ(text, expected) << address;
            },
            address.ends_with("/never") ? 0.3f : 60, 2000);
    // Even an address that is refused at once is answered in a later tick, not from inside read().
    EXPECT_EQ(answered, 0u);
    while (answered < cases.size()) {
        step();
        server.step();
        usleep(200);
    }
    testing::internal::GetCapturedStderr();
    // The first seven cases reach the server with a known question. Following /moved would ask for
    // /time once more and make it 8.
    EXPECT_EQ(server.asked, 7);

    Network::script(false);
    EXPECT_FALSE(Network::isReachable());
    Http::get().read(home + "/time",
                     [&](const std::optional<std::string>& text) { answered += text ? 100 : 1; });
    step();
    EXPECT_EQ(answered, cases.size() + 1);
    // The switch is shared by the whole program, so later tests need it back on.
    Network::script(true);
}

TEST(Http, ReadsAHeaderOfTheHostThatItAsks)
{
    WebServer server;
    // The header's name counts in any case and with or without a space after the colon, and the
    // status doesn't matter. /moved must give its own date: following it would raise asked to 5.
    server.answers = {
        {"HEAD /date", "HTTP/1.1 200 OK\r\nDate: today\r\n\r\n"},
        {"HEAD /moved", "HTTP/1.1 301 Moved\r\nDATE: today\r\nLocation: /date\r\n\r\n"},
        {"HEAD /missing", "HTTP/1.1 404 Not Found\r\ndate:today\r\n\r\n"},
        {"HEAD /silent", "HTTP/1.1 200 OK\r\nServer: one\r\n\r\n"},
    };
    size_t answered = 0;
    for (const char* const path : {"/date", "/moved", "/missing", "/silent", "/never"})
        Http::get().readHeader(
            server.root + path, "date",
            [&answered, path](const std::optional<std::string>& date) {
                ++answered;
                const bool isTold = std::string_view(path) != "/silent" && std::string_view(path) != "/never";
                EXPECT_EQ(date, isTold ? std::optional<std::string>("today") : std::nullopt) << path;
            },
            0.3f);
    while (answered < 5) {
        step();
        server.step();
        usleep(200);
    }
    EXPECT_EQ(server.asked, 4);
}

// Neither the game's ticks nor its end.
TEST(Http, ASilentNameServerHoldsNothingUp)
{
    // This style starts the test program afresh for the child, which a plain fork can't do
    // reliably once threads are running.
    testing::GTEST_FLAG(death_test_style) = "threadsafe";
    const auto play = [] {
        alarm(30);
        int answered = 0;
        const auto count = [&](const std::optional<std::string>& text) { answered += text ? 100 : 1; };
        Http::get().read("https://silent.example", count, 0.1f);
        Http::get().readHeader("https://silent.example", "date", count, 0.1f);
        while (answered < 2)
            step();
        // Still waiting on the name server when the process exits, so exit has to leave it behind.
        Http::get().readHeader("https://silent.example", "date", count, 60);
        step();
        // Two empty answers give 2. A text would add 100, and a hang would end in the alarm's
        // signal instead of an exit code.
        std::exit(answered);
    };
    EXPECT_EXIT(play(), testing::ExitedWithCode(2), "");
}
