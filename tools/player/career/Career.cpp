/*
 * Plays a career as a chain of child processes, one for each sitting, which share a temporary
 * store on disk and a Career in shared memory.
 */
#include "tools/player/career/Career.h"

#include <cstdlib>
#include <filesystem>
#include <stdexcept>

#include "tools/player/Diary.h"
#include "tools/player/Options.h"
#include "tools/player/Processes.h"
#include "tools/player/Shared.h"
#include "tools/player/career/Sitting.h"

void playCareer(const Options& options, Diary& diary)
{
    std::string store = (std::filesystem::temp_directory_path() / "tinkermarch-XXXXXX").string();
    // mkdtemp writes the final name over the Xs in the string itself.
    if (!mkdtemp(store.data()))
        throw std::runtime_error("no temporary folder can be made");

    const Shared<Career> shared(1);
    Career& career = shared.All().front();
    bool isSound = true;
    // Finish waits for the sitting before IsOver is asked again, so both never use the career at
    // once. A failed sitting ends the loop.
    for (Processes sittings(1); isSound && !career.IsOver(options, diary); isSound = sittings.Finish())
        sittings.Start([&] { Sitting(options, career, diary).Play(store); });
    std::filesystem::remove_all(store);
    if (!isSound)
        throw std::runtime_error("career " + std::to_string(diary.seed) + " broke off on level " +
                                 std::to_string(career.level));
}

bool Career::IsOver(const Options& options, const Diary& diary) const
{
    return level > options.lastLevel || diary.TriesOn(level) >= options.tries;
}
