/*
 * Passes texts, links and questions about the device on to SDL and the file system. The latest
 * text and link are remembered in either case, so a script can read them; only after connect do
 * they also go to the clipboard and the browser. Both ways to open a page end in browse, but only
 * openLink checks the address.
 */
#include "engine/platform/System.h"

#include <filesystem>

#include <SDL2/SDL.h>

#include "engine/core/Log.h"
#include "engine/core/Utf8.h"

namespace fs = std::filesystem;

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
    // An unknown beginning leaves npos, which is no smaller than any size, so it fails here before
    // the character is read.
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
    // A file path would not pass isWebAddress, so this one goes to browse directly.
    return browse(programFolder() + "privacy.html");
}

bool System::browse(const std::string& address)
{
    // Set before the browser is asked, so lastLink names the address even when none opens.
    link = address;
    // Starts the browser as a program of its own, with the address as its one argument.
    if (connected && SDL_OpenURL(address.c_str()) != 0) {
        log::warning(std::string("no browser opens: ") + SDL_GetError());
        return false;
    }
    return true;
}

std::string System::programFolder()
{
    char* const folder = SDL_GetBasePath();
    const std::string result = folder ? folder : "./";
    SDL_free(folder);
    return result;
}

static std::string environment(const char* name)
{
    const char* const value = std::getenv(name);
    return value ? value : "";
}

std::string System::playerFolder(const std::string& program)
{
    // By the desktop's rules, one that is no whole path counts as not set.
    const std::string chosen = environment("XDG_DATA_HOME");
    const std::string data = chosen.starts_with('/') ? chosen : environment("HOME") + "/.local/share";
    const std::string folder = data + "/" + program;
    // Nobody else's to read. Whoever writes into it has to learn that it can't be made, and may find it
    // later.
    std::error_code failed;
    // True only when a folder was really made, so one that was already there keeps its
    // permissions.
    if (fs::create_directories(folder, failed))
        fs::permissions(folder, fs::perms::owner_all, failed);
    return folder + "/";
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
    // SDL ends its list with an entry whose language is null, so an empty list gives "en" as a
    // missing one does.
    const std::string result = locales && locales->language ? locales->language : "en";
    SDL_free(locales);
    return result;
}

} // namespace engine
