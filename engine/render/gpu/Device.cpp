#include "engine/render/gpu/Device.h"

#include <malloc.h>
#include <stdexcept>

#include <sys/mman.h>

#include <GLES3/gl3.h>
#include <SDL2/SDL.h>

#include "engine/core/Log.h"
#include "engine/core/Math.h"
#include "engine/platform/StderrMute.h"

#ifdef __SANITIZE_ADDRESS__
// The leak check misjudges where the driver's threads keep their own data, and now and then crashes on it.
extern "C" const char* __asan_default_options()
{
    return "intercept_tls_get_addr=0";
}
#endif

namespace engine {

// Never torn down: textures and meshes may outlive every scene.
static Device* device = nullptr;

Device& Device::get()
{
    if (!device)
        device = new Device("", false);
    return *device;
}

Device& Device::openWindow(const std::string& title)
{
    if (device)
        throw std::logic_error("the window must be opened before the first picture");
    device = new Device(title, true);
    return *device;
}

static void prepareMemory()
{
    // A software renderer would otherwise hand its memory back to the system after every picture, which
    // costs more than drawing it.
    mallopt(M_TRIM_THRESHOLD, 1 << 30);

    // What is used for the first time comes in large pages: getting thousands of small ones makes up a third
    // of the start on some machines. Only address space is reserved here.
    constexpr size_t reserve = 256 << 20;
    constexpr size_t largePage = 2 << 20;
    mallopt(M_MMAP_MAX, 0);
    void* const memory = std::malloc(reserve);
    void* start = memory;
    size_t space = reserve;
    if (std::align(largePage, reserve - largePage, start, space))
        madvise(start, space, MADV_HUGEPAGE);
    std::free(memory);
}

static bool isSoftwareName(std::string_view renderer)
{
    for (const char* name : {"llvmpipe", "softpipe", "swrast", "SwiftShader", "Software"})
        if (renderer.find(name) != std::string_view::npos)
            return true;
    return false;
}

// SDL finds a way to start without a display as well. That is no use to a player.
static bool hasDisplay()
{
    const char* const wanted = SDL_getenv("SDL_VIDEODRIVER");
    const std::string_view found = SDL_GetCurrentVideoDriver();
    return wanted || (found != "offscreen" && found != "dummy");
}

// As large as the desktop comfortably holds.
static glm::ivec2 windowSize()
{
    SDL_Rect desktop{0, 0, 1280, 720};
    SDL_GetDisplayUsableBounds(0, &desktop);
    const int unit = std::max(20, std::min(desktop.h * 9 / 10 / 16, desktop.w / 9));
    return {unit * 9, unit * 16};
}

static void startVideo(bool visible)
{
    if (!visible) {
        SDL_SetHintWithPriority(SDL_HINT_VIDEODRIVER, "offscreen", SDL_HINT_OVERRIDE);
        // Ctrl+C would become an event, and nobody reads events without a window.
        SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");
    }
    const StderrMute mute;
    if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0 || (visible && !hasDisplay()))
        throw std::runtime_error(visible ? "The game needs a display: start it from a desktop."
                                         : std::string("Pictures need the EGL library: ") + SDL_GetError());
}

Device::Device(const std::string& title, bool visible)
{
    prepareMemory();
    startVideo(visible);

    SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
    SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, 0);
    const glm::ivec2 size = visible ? windowSize() : glm::ivec2(64);
    const Uint32 flags = visible ? SDL_WINDOW_OPENGL | SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI
                                 : SDL_WINDOW_OPENGL | SDL_WINDOW_HIDDEN;
    SDL_Window* const made = SDL_CreateWindow(title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED,
                                              size.x, size.y, flags);
    if (!made || !SDL_GL_CreateContext(made))
        throw std::runtime_error(std::string("The game needs OpenGL ES 3 to draw: ") + SDL_GetError());

    if (visible)
        surface = made;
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
