#pragma once

#include <set>
#include <string>

// Which windows somebody has touched. A soak says nothing about the others.
class Reach
{
public:
    void Touched(const std::string& path);
    void Report() const;

private:
    std::set<std::string> touched;
};
