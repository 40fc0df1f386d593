#pragma once

namespace engine {

// While it lives, nothing reaches the standard error stream: libraries that look for a device tell there
// at length what is missing, before we say it in one line.
class StderrMute
{
public:
    StderrMute();
    ~StderrMute();
    StderrMute(const StderrMute&) = delete;
    StderrMute& operator=(const StderrMute&) = delete;

private:
    int kept;
};

} // namespace engine
