#pragma once

#include <map>
#include <string>

// Which controls somebody has touched. A soak says nothing about the windows that it never reached.
class Reach
{
public:
    void Touched(const std::string& path);
    int Times(const std::string& path) const;
    void Report() const;

private:
    std::map<std::string, int> touches;
};
