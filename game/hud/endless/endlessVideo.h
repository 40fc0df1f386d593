#pragma once

#include <functional>

enum class SdkType : int;

namespace engine {
class Tracked;
}

// Asks for one of the videos of an endless battle. Its reward comes only while whoever asked is still there.
void playEndlessVideo(SdkType place, const engine::Tracked& asker, std::function<void()> reward);
