#include "tools/player/career/Career.h"

#include <cstdlib>
#include <filesystem>
#include <stdexcept>

#include "tools/player/Processes.h"
#include "tools/player/career/Diary.h"
#include "tools/player/career/Sitting.h"

void Career::Play(Diary& diary) const
{
    std::string store = (std::filesystem::temp_directory_path() / "tinkermarch-XXXXXX").string();
    if (!mkdtemp(store.data()))
        throw std::runtime_error("no temporary folder can be made");

    bool isSound = true;
    for (Processes sittings(1); isSound && !IsOver(diary); isSound = sittings.Finish())
        sittings.Start([&] { Sitting(*this, diary).Play(store); });
    std::filesystem::remove_all(store);
    if (!isSound)
        throw std::runtime_error("career " + std::to_string(diary.seed) + " broke off on level " +
                                 std::to_string(diary.level));
}

bool Career::IsOver(const Diary& diary) const
{
    return diary.level > last || diary.Page().tries >= tries;
}
