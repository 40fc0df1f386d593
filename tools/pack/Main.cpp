#include <cstdio>
#include <exception>
#include <filesystem>
#include <string>

#include "tools/pack/Content.h"
#include "tools/pack/Files.h"
#include "tools/pack/Packer.h"

namespace fs = std::filesystem;

// Changes as soon as any file below the folder does, or this program.
static std::string stateOf(const fs::path& folder)
{
    std::string state;
    const auto add = [&](const fs::path& file) {
        state += file.string() + " " + std::to_string(fs::file_size(file)) + " " +
                 std::to_string(fs::last_write_time(file).time_since_epoch().count()) + "\n";
    };
    add(fs::read_symlink("/proc/self/exe"));
    for (const auto& entry : fs::recursive_directory_iterator(folder))
        if (entry.is_regular_file())
            add(entry.path());
    return fingerprint(state);
}

int main(int count, char** words)
{
    if (count != 3) {
        std::fprintf(stderr, "usage: pack CONTENT OUT\n");
        return 2;
    }
    const fs::path folder = words[1], out = words[2], note = out / ".cache" / "state";
    try {
        const std::string state = stateOf(folder);
        if (fs::exists(note) && readFile(note) == state)
            return 0;
        const Content content(folder);
        Packer(content, out).run();
        writeFile(note, state);
        return 0;
    } catch (const std::exception& error) {
        std::fprintf(stderr, "%s\n", error.what());
        return 1;
    }
}
