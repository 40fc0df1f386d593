#pragma once

#include <filesystem>
#include <string>

std::string readFile(const std::filesystem::path& path);
// All or nothing: a build that is interrupted leaves no half file.
void writeFile(const std::filesystem::path& path, const std::string& bytes);
