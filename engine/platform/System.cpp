#include "engine/platform/System.h"

#include <SDL2/SDL.h>

#include "engine/core/Log.h"
#include "engine/core/Utf8.h"

namespace engine {

System& System::get()
{
    static System system;
    return system;
}

void System::copyText(const std::string& newText)
{
    text = newText;
    if (connected && SDL_SetClipboardText(text.c_str()) != 0)
        log::warning(std::string("the clipboard doesn't answer: ") + SDL_GetError());
}

std::string System::copiedText() const
{
    if (!connected)
        return text;
    char* const words = SDL_GetClipboardText();
    const std::string result = words ? words : "";
    SDL_free(words);
    return result;
}

bool System::isWebAddress(const std::string& address)
{
    const std::string lower = lowered(address.substr(0, 8));
    const size_t host = lower.starts_with("https://")  ? 8
                        : lower.starts_with("http://") ? 7
                                                       : std::string::npos;
    if (host >= address.size() || !std::isalnum(static_cast<unsigned char>(address[host])))
        return false;
    return std::all_of(address.begin(), address.end(),
                       [](unsigned char c) { return c > ' ' && c < 127 && !std::strchr("\"'<>\\^`{|}", c); });
}

bool System::openLink(const std::string& address)
{
    if (!isWebAddress(address)) {
        log::warning("not a web address: " + address);
        return false;
    }
    return browse(address);
}

bool System::openOwnPage()
{
    return browse(programFolder() + "privacy.html");
}

bool System::browse(const std::string& address)
{
    link = address;
    // Starts the browser as a program of its own, with the address as its one argument.
    if (connected && SDL_OpenURL(address.c_str()) != 0) {
        log::warning(std::string("no browser opens: ") + SDL_GetError());
        return false;
    }
    return true;
}

static std::string takeFolder(char* const folder, const std::string& fallback)
{
    const std::string result = folder ? folder : fallback;
    SDL_free(folder);
    return result;
}

std::string System::programFolder()
{
    return takeFolder(SDL_GetBasePath(), "./");
}

// SDL names no folder that it can't make. Whoever writes into it has to learn that it isn't there, and may
// find it later.
static std::string expectedFolder(const std::string& program)
{
    const char* const data = SDL_getenv("XDG_DATA_HOME");
    const char* const home = SDL_getenv("HOME");
    return (data ? std::string(data) : std::string(home ? home : "") + "/.local/share") + "/" + program + "/";
}

std::string System::playerFolder(const std::string& program)
{
    return takeFolder(SDL_GetPrefPath("", program.c_str()), expectedFolder(program));
}

void System::showFailure(const std::string& program, const std::string& words)
{
    SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_ERROR, program.c_str(), words.c_str(), nullptr);
}

std::string System::model()
{
    return "Desktop";
}

std::string System::version()
{
    return SDL_GetPlatform();
}

std::string System::language() const
{
    if (!scriptedLanguage.empty())
        return scriptedLanguage;
    SDL_Locale* const locales = SDL_GetPreferredLocales();
    const std::string result = locales && locales->language ? locales->language : "en";
    SDL_free(locales);
    return result;
}

} // namespace engine
