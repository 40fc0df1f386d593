#pragma once

#include <iterator>
#include <sstream>
#include <string>
#include <vector>

// The words of a line, without the blanks between them.
inline std::vector<std::string> wordsOf(const std::string& line)
{
    std::istringstream words(line);
    return {std::istream_iterator<std::string>(words), {}};
}
