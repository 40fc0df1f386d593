#pragma once

#include <string>
#include <string_view>

// What makes a name of a text, and keeps insults out of it.
class SystemUtil
{
public:
    // The text with every listed word as stars.
    static std::string Filter(const std::string& text);
    static bool IsInvaild(const std::string& text) { return Filter(text) != text; }
    // Without the blanks at both ends.
    static std::string Trimmed(std::string_view text);
};
