#pragma once

#include <algorithm>
#include <stdexcept>
#include <string>

// A text file of the content.
struct Source
{
    // As it is shown to people.
    std::string file;
    std::string text;

    // Something wrong in the content, written as compilers do, so that editors can jump to it.
    [[noreturn]] void fault(size_t offset, const std::string& what) const
    {
        const auto end = text.begin() + long(std::min(offset, text.size()));
        throw std::runtime_error(file + ":" + std::to_string(1 + std::count(text.begin(), end, '\n')) + ": " +
                                 what);
    }
};
