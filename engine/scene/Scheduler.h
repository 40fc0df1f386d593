#pragma once

#include <coroutine>
#include <functional>
#include <memory>
#include <utility>
#include <vector>

#include "engine/core/Handle.h"

namespace engine {

class Behaviour;

// A function that can wait. It runs on a component and ends with it, or when that component's object
// is switched off:
//
//     Routine Sign::blink()
//     {
//         setLit(true);
//         co_await seconds(0.2f);
//         setLit(false);
//     }
class Routine
{
public:
    struct promise_type
    {
        double due = 0;
        std::exception_ptr failure;

        Routine get_return_object()
        {
            return Routine(std::coroutine_handle<promise_type>::from_promise(*this));
        }
        std::suspend_always initial_suspend() { return {}; }
        std::suspend_always final_suspend() noexcept { return {}; }
        void return_void() {}
        void unhandled_exception() { failure = std::current_exception(); }
    };

    explicit Routine(std::coroutine_handle<promise_type> handle) : handle(handle) {}
    Routine(Routine&& other) noexcept : handle(std::exchange(other.handle, nullptr)) {}
    Routine& operator=(Routine&& other) noexcept
    {
        std::swap(handle, other.handle);
        return *this;
    }
    ~Routine()
    {
        if (handle)
            handle.destroy();
    }

private:
    friend class Scheduler;
    std::coroutine_handle<promise_type> handle;
};

struct Wait
{
    double until;

    bool await_ready() const { return false; }
    void await_suspend(std::coroutine_handle<Routine::promise_type> handle) const
    {
        handle.promise().due = until;
    }
    void await_resume() const {}
};

// Waits of scaled time; 0 goes on in the next tick.
Wait seconds(float seconds);

// Delayed calls and routines. They run after the component updates, in the order of their registration,
// and never in the tick in which they were registered.
class Scheduler
{
public:
    static Scheduler& get();

    // The owner, where one is given, takes the call with it when it is destroyed. All return an id.
    int after(float seconds, std::function<void()> call, const Tracked* owner = nullptr);
    // A count of 0 or less runs the call at once.
    int afterTicks(int count, std::function<void()> call, const Tracked* owner = nullptr);
    int every(float seconds, int times, std::function<void()> call, const Tracked* owner = nullptr);

    void cancel(int id);
    void cancelOwnedBy(const Tracked& owner);
    // Ends every delayed call, but no routine.
    void cancelCalls();

    // Runs the routine up to its first wait.
    int start(Routine routine, Behaviour& host);

    void step();

private:
    struct Entry;

    int add(std::shared_ptr<Entry> entry);
    bool isDue(const Entry& entry) const;
    void run(Entry& entry);
    void resume(Entry& entry);

    std::vector<std::shared_ptr<Entry>> entries;
    int lastId = 0;
};

} // namespace engine
