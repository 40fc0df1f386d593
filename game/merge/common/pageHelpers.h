#pragma once

#include <functional>

class BoardHost;

namespace engine {
class Object;
class Tracked;
} // namespace engine

// A button of the board or the shop. It waits while the hub moves or a battle begins.
void onTap(const BoardHost& host, engine::Object& button, std::function<void()> tapped);

// Does something again and again, also during battles, for as long as the owner lives.
void repeat(const engine::Tracked& owner, std::function<float()> seconds, std::function<void()> work);
