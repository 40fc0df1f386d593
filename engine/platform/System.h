#pragma once

#include <string>

namespace engine {

// What the device does for the game beside drawing and sound. Without a window nothing leaves the game; a
// script then reads here what a player would have got.
class System
{
public:
    static System& get();

    // The clipboard.
    void copyText(const std::string& text);
    std::string copiedText() const;

    // Opens a page in the player's browser; refuses what is no web address.
    bool openLink(const std::string& address);
    // Opens the page that lies beside the program, privacy.html.
    bool openOwnPage();
    const std::string& lastLink() const { return link; }
    // A plain http or https address.
    static bool isWebAddress(const std::string& address);

    // Where the program lies, and where it may keep what belongs to the player; both end with a slash.
    static std::string programFolder();
    static std::string playerFolder(const std::string& program);
    // In a window of its own, until the player closes it: the program can't go on.
    static void showFailure(const std::string& program, const std::string& words);

    // The kind of device and its operating system, in words.
    static std::string model();
    static std::string version();

    // The device's language as two letters: "zh", "en", …
    std::string language() const;
    void setLanguage(const std::string& letters) { scriptedLanguage = letters; }

    // From now on texts and links really reach the device.
    void connect() { connected = true; }

private:
    bool browse(const std::string& address);

    bool connected = false;
    std::string text;
    std::string link;
    std::string scriptedLanguage;
};

} // namespace engine
