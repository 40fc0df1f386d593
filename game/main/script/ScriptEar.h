#pragma once

#include <string>
#include <vector>

// The player's ear in a script: it notes the name of each sound and piece of music that begins.
class ScriptEar
{
public:
    ScriptEar();
    ScriptEar(const ScriptEar&) = delete;
    ~ScriptEar();

    // All since it was last asked, in their order.
    std::vector<std::string> take();

private:
    std::vector<std::string> heard;
};
