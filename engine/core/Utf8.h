#pragma once

#include <algorithm>
#include <string>
#include <string_view>

namespace engine {

// All texts are UTF-8, in which a character has one byte or several: whether this is its first one.
inline bool beginsCharacter(char byte)
{
    return (byte & 0xC0) != 0x80;
}

inline int countCharacters(std::string_view text)
{
    return int(std::count_if(text.begin(), text.end(), beginsCharacter));
}

// With small letters from a to z; all other characters stay as they are.
inline std::string lowered(std::string text)
{
    for (char& letter : text)
        if (letter >= 'A' && letter <= 'Z')
            letter += 'a' - 'A';
    return text;
}

} // namespace engine
