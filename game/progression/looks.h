#pragma once

#include <cstdint>
#include <string>

namespace engine {
class Object;
}

void showSprite(engine::Object& image, const std::string& sprite);
// "1.4K"
std::string shortCoins(int64_t coins);
// A copy of the template "single/prefab/NAME" at the end of a list.
engine::Object& addRow(engine::Object& list, const std::string& name);
