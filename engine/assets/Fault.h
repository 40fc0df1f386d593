#pragma once

#include <stdexcept>
#include <string>
#include <vector>

namespace engine {

// Something wrong in a text, and the names that lead there, such as "parts" and "helmet".
class Fault : public std::runtime_error
{
public:
    Fault(const std::string& name, const std::exception& cause);

    std::vector<std::string> place;
};

} // namespace engine
