#pragma once

#include <string>

// Keeps insults out of names.
class SystemUtil
{
public:
    // The text with every listed word as stars.
    static std::string Filter(const std::string& text);
    static bool IsInvaild(const std::string& text) { return Filter(text) != text; }
};
