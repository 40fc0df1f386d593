/*
 * Maps memory for the diaries that child processes can write to, and unmaps it at the end.
 */
#include "tools/player/career/Diary.h"

#include <memory>
#include <stdexcept>

#include <sys/mman.h>

SharedDiaries::SharedDiaries(int count)
{
    void* const memory = mmap(nullptr, size_t(count) * sizeof(Diary), PROT_READ | PROT_WRITE,
                              MAP_SHARED | MAP_ANONYMOUS, -1, 0);
    if (memory == MAP_FAILED)
        throw std::runtime_error("there is no memory for so many careers");
    diaries = {static_cast<Diary*>(memory), size_t(count)};
    // Fresh pages hold zeros, so the defaults of Diary, such as level 1, must be set here.
    std::ranges::uninitialized_default_construct(diaries);
}

SharedDiaries::~SharedDiaries()
{
    munmap(diaries.data(), diaries.size_bytes());
}
