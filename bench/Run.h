#pragma once

#include <functional>

// Ticks without pictures.
void run(double seconds);
// What a tick needs on average, since not every one has the same to do. Before each second comes before.
double measureTick(const std::function<void()>& before = [] {});
