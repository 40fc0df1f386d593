#pragma once

#include <memory>
#include <span>
#include <stdexcept>
#include <type_traits>

#include <sys/mman.h>

// Values in memory that this process shares with all that it starts. They outlast whoever writes them, so
// they must point to nothing.
template <class Value> class Shared
{
    static_assert(std::is_trivially_copyable_v<Value>);

public:
    explicit Shared(int count)
    {
        void* const memory = mmap(nullptr, size_t(count) * sizeof(Value), PROT_READ | PROT_WRITE,
                                  MAP_SHARED | MAP_ANONYMOUS, -1, 0);
        if (memory == MAP_FAILED)
            throw std::runtime_error("there is no memory to share");
        values = {static_cast<Value*>(memory), size_t(count)};
        std::ranges::uninitialized_value_construct(values);
    }
    Shared(const Shared&) = delete;
    ~Shared() { munmap(values.data(), values.size_bytes()); }

    std::span<Value> All() const { return values; }

private:
    std::span<Value> values;
};
