#pragma once

#include <string>

namespace engine {
class Image;
class Object;
} // namespace engine

// Any sprite of the bundles that are loaded, by the name of its picture.
void showSprite(engine::Image& image, const std::string& picture);
void showSprite(engine::Object& image, const std::string& picture);
