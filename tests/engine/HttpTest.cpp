/*
 * Reads a table of addresses through Http and compares each answer with the expected text, or with
 * none where the read must fail. A small server on the loopback interface answers from the same
 * thread, so the test's loop has to step the engine and the server in turn. Network::script() sets
 * whether the network counts as reachable, and the last part shows that a read then fails even
 * with a server there.
 */
#include "tests/Common.h"

#include <arpa/inet.h>
#include <sys/socket.h>
#include <unistd.h>

#include "engine/Engine.h"
#include "engine/net/Http.h"
#include "engine/net/Network.h"

namespace {

// Answers from a table of paths; whoever asks for another one waits for ever.
class Server
{
public:
    Server()
    {
        // The port is left at 0, so the system picks a free one and getsockname() tells which;
        // test processes running side by side don't collide.
        sockaddr_in address{};
        address.sin_family = AF_INET;
        address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
        socklen_t size = sizeof address;
        bind(door, reinterpret_cast<sockaddr*>(&address), size);
        listen(door, 16);
        getsockname(door, reinterpret_cast<sockaddr*>(&address), &size);
        root = "http://127.0.0.1:" + std::to_string(ntohs(address.sin_port));
    }
    ~Server()
    {
        for (const int guest : guests)
            close(guest);
        close(door);
    }

    void step()
    {
        // Nothing here blocks: accept4() fails once nobody is waiting, and recv() gives -1 for a
        // guest that has sent nothing, which becomes an empty line that matches no path.
        for (int guest; (guest = accept4(door, nullptr, nullptr, SOCK_NONBLOCK)) >= 0;)
            guests.push_back(guest);
        for (const int guest : guests) {
            char request[2000];
            const ssize_t size = recv(guest, request, sizeof request, 0);
            const std::string_view line(request, size_t(std::max<ssize_t>(size, 0)));
            for (const auto& [path, answer] : answers)
                if (line.starts_with("GET " + path + " ")) {
                    ++asked;
                    send(guest, answer.data(), answer.size(), 0);
                    // The answers carry no Content-Length, so closing the sending side is what
                    // marks the end of the body.
                    shutdown(guest, SHUT_WR);
                }
        }
    }

    std::string root;
    std::map<std::string, std::string> answers;
    int asked = 0;

private:
    const int door = socket(AF_INET, SOCK_STREAM | SOCK_NONBLOCK, 0);
    std::vector<int> guests;
};

std::string page(const std::string& text)
{
    return "HTTP/1.1 200 OK\r\n\r\n" + text;
}

} // namespace

TEST(Http, ReadsOnlyWhatIsSafe)
{
    Network::script(true);
    Server server;
    const std::string home = server.root;
    server.answers = {
        {"/time", page("t=1735689600123")},
        {"/largest", page(std::string(2000, 'x'))},
        {"/large", page(std::string(2001, 'x'))},
        {"/missing", "HTTP/1.1 404 Not Found\r\n\r\nt=1"},
        {"/moved", "HTTP/1.1 302 Found\r\nLocation: " + home + "/time\r\n\r\n"},
        {"/stolen", "HTTP/1.1 302 Found\r\nLocation: file:///etc/hostname\r\n\r\n"},
    };
    const std::string port = home.substr(home.rfind(':'));

    // The limit given to read() is 2000 bytes: that many are accepted and one more is not. Two of
    // the foreign addresses merely begin like the local one, once as a user name and once as a
    // prefix of another host's name. The callbacks refer to these entries, so the table must
    // outlive the last answer.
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
    testing::internal::CaptureStderr();
    // Only who waits in vain is given little time: a busy machine may need long for the others.
    for (const auto& [address, expected] : cases)
        Http::get().read(
            address,
            [&](const std::optional<std::string>& text) {
                ++answered;
                EXPECT_EQ(text, expected) << address;
            },
            address.ends_with("/never") ? 0.3f : 60, 2000);
    // No callback may run inside read() itself, not even for an address refused at once.
    EXPECT_EQ(answered, 0u);
    while (answered < cases.size()) {
        step();
        server.step();
        usleep(200);
    }
    testing::internal::GetCapturedStderr();
    // Seven cases reach a path in the server's table. A followed redirect from "/moved" would ask
    // for "/time" once more and make it eight.
    EXPECT_EQ(server.asked, 7);

    Network::script(false);
    EXPECT_FALSE(Network::isReachable());
    Http::get().read(home + "/time",
                     [&](const std::optional<std::string>& text) { answered += text ? 100 : 1; });
    step();
    EXPECT_EQ(answered, cases.size() + 1);
    Network::script({});
}
