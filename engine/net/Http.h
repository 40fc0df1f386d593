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

    void step();

private:
    struct Request;

    Http();
    ~Http();

    void* connections;
    std::vector<std::unique_ptr<Request>> requests;
};

} // namespace engine
