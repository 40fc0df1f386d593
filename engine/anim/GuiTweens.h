#pragma once

#include "engine/anim/Tween.h"

namespace engine {

class Graphic;
class Group;
class Image;

namespace tween {

Tween& alpha(Graphic& graphic, float to, float seconds);
Tween& alpha(Group& group, float to, float seconds);
Tween& colour(Graphic& graphic, Colour to, float seconds);
Tween& fill(Image& image, float to, float seconds);

} // namespace tween

} // namespace engine
