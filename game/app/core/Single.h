#pragma once

#include "engine/scene/Component.h"

// A manager that exists once, from its first use to the end of the process.
template <class T> class Single
{
public:
    Single(const Single&) = delete;
    Single& operator=(const Single&) = delete;

    static T& Instance()
    {
        static T& instance = *new T;
        return instance;
    }

protected:
    Single() = default;
    ~Single() = default;
};

// A component that the whole game reaches by its class. There is none before it woke and after its object
// was destroyed; the last one that woke counts.
template <class T> class Monsigle : public engine::Behaviour
{
public:
    using engine::Behaviour::Behaviour;

    static T* Instance() { return _instance.get(); }

    // Classes that override this call it first.
    void wake() override { _instance = static_cast<T*>(this); }

private:
    static inline engine::Handle<T> _instance;
};
