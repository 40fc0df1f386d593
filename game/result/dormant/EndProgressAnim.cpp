/*
 * Sets the Image's offset from the scaled clock, so at a speed of 0.2 it moves one width in five
 * seconds, whatever the frame rate.
 */
#include "game/result/dormant/EndProgressAnim.h"

#include "engine/assets/Attributes.h"
#include "engine/gui/Image.h"

void EndProgressAnim::read(const pugi::xml_node& node)
{
    mProgressAnimSpeed = attribute::number(node, "speed", mProgressAnimSpeed);
}

void EndProgressAnim::update(float)
{
    if (Image* const image = object().component<Image>())
        image->setOffset(float(-Clock::get().scaled() * mProgressAnimSpeed));
}
