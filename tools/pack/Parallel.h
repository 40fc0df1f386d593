#pragma once

#include <atomic>
#include <exception>
#include <functional>
#include <mutex>
#include <thread>
#include <vector>

// Calls the piece for each index below count, on all cores. The first exception ends it and is thrown on.
inline void inParallel(size_t count, const std::function<void(size_t)>& piece)
{
    std::atomic<size_t> next = 0;
    std::exception_ptr problem;
    std::mutex lock;
    const auto work = [&] {
        for (size_t index; (index = next++) < count;) {
            try {
                piece(index);
            } catch (...) {
                const std::lock_guard hold(lock);
                if (!problem)
                    problem = std::current_exception();
                next = count;
            }
        }
    };

    std::vector<std::thread> helpers;
    for (unsigned i = 1; i < std::thread::hardware_concurrency() && i < count; ++i)
        helpers.emplace_back(work);
    work();
    for (std::thread& helper : helpers)
        helper.join();
    if (problem)
        std::rethrow_exception(problem);
}
