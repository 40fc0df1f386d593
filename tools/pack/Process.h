#pragma once

#include <filesystem>
#include <string>
#include <vector>

// Runs a program without a shell and waits for it. Throws with the first line that it complained with.
void runProgram(const std::vector<std::string>& command);

// A folder for what programs leave each other; it goes with the object.
class WorkFolder
{
public:
    WorkFolder();
    ~WorkFolder();
    WorkFolder(const WorkFolder&) = delete;
    WorkFolder& operator=(const WorkFolder&) = delete;

    std::string file(const std::string& name) const { return (path / name).string(); }

private:
    std::filesystem::path path;
};
