#pragma once

#include <string>

// Who looks on while a script plays. This one wants only the pictures that the script takes, so the game runs
// as fast as it can.
class ScriptViewer
{
public:
    virtual ~ScriptViewer() = default;

    virtual void tick();
    virtual void setScreen(int width, int height);
    // Returns the answer to the script's line.
    virtual std::string picture(const std::string& file);
};
