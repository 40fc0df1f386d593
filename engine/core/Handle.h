#pragma once

#include <memory>

namespace engine {

// Base of everything that others may remember but not own.
class Tracked
{
public:
    Tracked(const Tracked&) = delete;
    Tracked& operator=(const Tracked&) = delete;

protected:
    Tracked() = default;
    ~Tracked()
    {
        if (life)
            *life = false;
    }

    // Turns every handle to this empty, also those that are still to come.
    void expire() { *watch() = false; }

private:
    template <class T> friend class Handle;

    const std::shared_ptr<bool>& watch() const
    {
        if (!life)
            life = std::make_shared<bool>(true);
        return life;
    }

    mutable std::shared_ptr<bool> life;
};

// A pointer that turns empty once its target is destroyed.
template <class T> class Handle
{
public:
    Handle() = default;
    Handle(std::nullptr_t) {}
    Handle(T* pointer) : target(pointer)
    {
        if (pointer)
            life = static_cast<const Tracked*>(pointer)->watch();
    }

    T* get() const { return life && *life ? target : nullptr; }
    T* operator->() const { return get(); }
    T& operator*() const { return *get(); }
    explicit operator bool() const { return get() != nullptr; }

    friend bool operator==(const Handle& a, const Handle& b) { return a.get() == b.get(); }
    friend bool operator==(const Handle& a, const T* b) { return a.get() == b; }

private:
    T* target = nullptr;
    std::shared_ptr<bool> life;
};

} // namespace engine
