#pragma once

#include <string>

struct SDL_Window;

namespace engine {

// The OpenGL ES 3 context behind every picture: of a window or, without one, in memory. It is made when it
// is first asked for, so that a run without pictures never touches the GPU. Whoever draws sets every state of
// OpenGL that it needs and may leave it changed.
class Device
{
public:
    // Throws, with what a person can do about it, when nothing here can draw.
    static Device& get();
    // The same with a window to draw into. Must come before anybody else asks for the device.
    static Device& openWindow(const std::string& title);

    // Nothing when pictures stay in memory.
    SDL_Window* window() const { return surface; }
    // True where the processor does the work of a GPU.
    bool isSoftware() const { return software; }

    // The error that OpenGL has noted since the last call becomes an error line that begins with where.
    void checkErrors(const char* where) const;

private:
    Device(const std::string& title, bool visible);

    SDL_Window* surface = nullptr;
    bool software = false;
};

} // namespace engine
