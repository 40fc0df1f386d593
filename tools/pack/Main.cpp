/*
 * Packs a content folder into an output folder, unless nothing has changed since the last run. The
 * note holds a hash of the program and the content, followed by one of the output; if both still
 * fit, main returns before it reads any content. Otherwise it reads the content, checks the
 * banners, packs, and writes the note last, so a run that fails never updates it.
 */
#include <cstdio>
#include <exception>
#include <filesystem>
#include <string>

#include "game/army/stage/GameHint.h"
#include "tools/pack/Content.h"
#include "tools/pack/Files.h"
#include "tools/pack/Packer.h"

namespace fs = std::filesystem;

static const char* const cacheName = ".cache";

static std::string stateOf(const fs::path& file)
{
    // Size and time of the last change stand for the bytes, so that no file has to be read.
    return file.string() + " " + std::to_string(fs::file_size(file)) + " " +
           std::to_string(fs::last_write_time(file).time_since_epoch().count()) + "\n";
}

// Changes as soon as any file below the folder does.
static std::string stateOfAll(const fs::path& folder)
{
    std::string state;
    if (fs::exists(folder))
        for (fs::recursive_directory_iterator entry(folder), end; entry != end; ++entry) {
            // The note lies in there. If it were counted, writing it would change the very state
            // it records.
            if (entry->path().filename() == cacheName)
                entry.disable_recursion_pending();
            else if (entry->is_regular_file())
                state += stateOf(entry->path());
        }
    return fingerprint(state);
}

// They name their texts and sounds in code.
static void checkBanners(const Content& content)
{
    for (const Banner& banner : banners) {
        const auto demand = [&](bool isThere, const char* kind, const char* name) {
            if (!isThere)
                throw std::runtime_error("game/army/stage/GameHint.h: \"" + std::string(banner.name) +
                                         "\" needs the " + kind + " \"" + name + "\"");
        };
        demand(content.texts().has(banner.text), "text", banner.text);
        if (banner.sound)
            demand(!content.bundleOfSound(banner.sound).empty(), "sound", banner.sound);
    }
}

int main(int count, char** words)
{
    if (count != 3) {
        std::fprintf(stderr, "usage: pack CONTENT OUT\n");
        return 2;
    }
    const fs::path folder = words[1], out = words[2], note = out / cacheName / "state";
    try {
        // Bundles that somebody has deleted or broken are made anew, too.
        const std::string source =
            fingerprint(stateOf(fs::read_symlink("/proc/self/exe")) + stateOfAll(folder));
        if (fs::exists(note) && readFile(note) == source + stateOfAll(out))
            return 0;
        const Content content(folder);
        checkBanners(content);
        Packer(content, out).run();
        // source is from before the run, so content changed in the meantime makes the next run
        // pack again. The output's state has to be taken now, when its files are finished.
        writeFile(note, source + stateOfAll(out));
        return 0;
    } catch (const std::exception& error) {
        std::fprintf(stderr, "%s\n", error.what());
        return 1;
    }
}
