/*
 * Makes the one OpenGL ES 3 context that everything draws with, in a window or offscreen.
 * openWindow has to come before the first get, because get makes an offscreen device when there is
 * none and no second one is allowed. A constructor that throws leaves the pointer null, so the
 * next call tries again.
 */
#include "engine/render/Device.h"

#include <malloc.h>
#include <stdexcept>

#include <SDL2/SDL.h>
#include <epoxy/gl.h>

#include "engine/core/Log.h"

namespace engine {

// Never torn down: textures and meshes may outlive every scene.
static Device* device = nullptr;

Device& Device::get()
{
    if (!device)
        device = new Device("", {64, 64}, false);
    return *device;
}

Device& Device::openWindow(const std::string& title, glm::ivec2 size)
{
    if (device)
        throw std::logic_error("the window must be opened before the first picture");
    device = new Device(title, size, true);
    return *device;
}

bool Device::exists()
{
    return device != nullptr;
}

static void keepReleasedMemory()
{
    // A software renderer would otherwise hand its memory back to the system after every picture, which
    // costs more than drawing it.
    mallopt(M_TRIM_THRESHOLD, 1 << 30);
}

static bool isSoftwareName(std::string_view renderer)
{
    // The renderer's string may carry versions and processor details around the name, so a match
    // anywhere counts.
    for (const char* name : {"llvmpipe", "softpipe", "swrast", "SwiftShader", "Software"})
        if (renderer.find(name) != std::string_view::npos)
            return true;
    return false;
}

Device::Device(const std::string& title, glm::ivec2 size, bool visible)
{
    keepReleasedMemory();

    // SDL picks its video driver when the subsystem starts, so the hint has to come first. Its
    // priority also beats a driver named in the environment.
    if (!visible)
        SDL_SetHintWithPriority(SDL_HINT_VIDEODRIVER, "offscreen", SDL_HINT_OVERRIDE);
    if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0)
        throw std::runtime_error(
            std::string(visible ? "no display to open a window on: " : "pictures need the EGL library: ") +
            SDL_GetError());

    // These are read when the window and its context are made; set later, they would have no
    // effect on them.
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
    SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, 0);
    const Uint32 flags = SDL_WINDOW_OPENGL | SDL_WINDOW_ALLOW_HIGHDPI | SDL_WINDOW_RESIZABLE;
    SDL_Window* made = SDL_CreateWindow(title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, size.x,
                                        size.y, visible ? flags : flags | SDL_WINDOW_HIDDEN);
    if (!made || !SDL_GL_CreateContext(made))
        throw std::runtime_error(std::string("the game needs OpenGL ES 3 to draw: ") + SDL_GetError());

    if (visible)
        surface = made;
    // Works only because SDL_GL_CreateContext has also made the new context current.
    const auto renderer = reinterpret_cast<const char*>(glGetString(GL_RENDERER));
    software = isSoftwareName(renderer);
    log::info(std::string("drawing with ") + renderer);
}

void Device::checkErrors(const char* where) const
{
    if (const GLenum code = glGetError())
        log::error(std::string(where) + ": OpenGL error " + std::to_string(code));
}

} // namespace engine
