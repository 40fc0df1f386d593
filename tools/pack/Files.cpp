/*
 * Reads and writes whole files as raw bytes and throws with the path when that fails.
 */
#include "tools/pack/Files.h"

#include <atomic>
#include <fstream>
#include <sstream>
#include <stdexcept>

std::string readFile(const std::filesystem::path& path)
{
    std::ifstream in(path, std::ios::binary);
    std::ostringstream bytes;
    bytes << in.rdbuf();
    // An empty file sets the fail bit of bytes, not of in, and so gives an empty string.
    if (!in)
        throw std::runtime_error(path.string() + ": can't be read");
    return bytes.str();
}

void writeFile(const std::filesystem::path& path, const std::string& bytes)
{
    // Gives each write its own unfinished file, even when threads write one path at once.
    static std::atomic<int> number = 0;
    std::filesystem::create_directories(path.parent_path());
    const std::filesystem::path unfinished = path.string() + "." + std::to_string(number++);
    std::ofstream out(unfinished, std::ios::binary);
    out.write(bytes.data(), std::streamsize(bytes.size()));
    // Closing flushes, so a full disk is noticed before the old file is replaced.
    out.close();
    if (!out)
        throw std::runtime_error(path.string() + ": can't be written");
    std::filesystem::rename(unfinished, path);
}
