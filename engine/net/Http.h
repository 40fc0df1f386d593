#pragma once

#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <vector>

namespace engine {

// Reads pages from the network without holding up the game. Only https, or a server on this device, is
// ever asked.
class Http
{
public:
    // The page's text; nothing when it could not be read.
    using Done = std::function<void(const std::optional<std::string>& text)>;

    static Http& get();

    // The answer comes in a later tick. A page that takes longer or is larger than allowed is not read.
    void read(const std::string& address, Done done, float seconds = 10, size_t bytes = 64 * 1024);
    // Asks for no more than the headers, of the very host that was named, and answers with that one.
    void readHeader(const std::string& address, const std::string& name, Done done, float seconds);

    void step();

private:
    struct Request;

    // Nothing when the address can't be asked, which done will hear.
    static std::unique_ptr<Request> prepare(const std::string& address, Done done, float seconds);
    void start(std::unique_ptr<Request> request);
    Http();
    ~Http();

    void* connections;
    std::vector<std::unique_ptr<Request>> requests;
};

} // namespace engine
