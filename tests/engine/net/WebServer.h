/*
 * Serves fixed answers on a free port of this machine, without a thread of its own: nothing is
 * accepted, read or sent unless the test calls step(). Fill answers first, build addresses from
 * root, then step until the replies are in; asked counts the questions that were answered.
 */
#pragma once

#include <algorithm>
#include <map>
#include <string>
#include <vector>

#include <arpa/inet.h>
#include <sys/socket.h>
#include <unistd.h>

// Answers from a table of questions like "GET /time"; whoever has another one waits for ever.
class WebServer
{
public:
    WebServer()
    {
        sockaddr_in address{};
        address.sin_family = AF_INET;
        address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
        socklen_t size = sizeof address;
        bind(door, reinterpret_cast<sockaddr*>(&address), size);
        listen(door, 16);
        // Port 0 let the system choose, and this reads back what it chose.
        getsockname(door, reinterpret_cast<sockaddr*>(&address), &size);
        root = "http://127.0.0.1:" + std::to_string(ntohs(address.sin_port));
    }
    ~WebServer()
    {
        for (const int guest : guests)
            close(guest);
        close(door);
    }

    void step()
    {
        for (int guest; (guest = accept4(door, nullptr, nullptr, SOCK_NONBLOCK)) >= 0;)
            guests.push_back(guest);
        for (const int guest : guests) {
            char request[2000];
            const ssize_t size = recv(guest, request, sizeof request, 0);
            // Nothing to read gives -1, which becomes an empty line that matches no question.
            const std::string_view line(request, size_t(std::max<ssize_t>(size, 0)));
            for (const auto& [question, answer] : answers)
                if (line.starts_with(question + " ")) {
                    ++asked;
                    send(guest, answer.data(), answer.size(), 0);
                    // Ends the reply for the client, while the socket stays open until the
                    // destructor.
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
