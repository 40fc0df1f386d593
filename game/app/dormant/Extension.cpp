/*
 * Measures angles between directions and how far a picture must shrink on a narrow screen.
 */
#include "game/app/dormant/Extension.h"

#include "engine/platform/Screen.h"

float Extension::GetIncludedAngleInXZ(vec3 vec, vec3 otherVec)
{
    const float angle = GetIncludedAngleInXZWithABS(vec, otherVec);
    // The angle itself counts height too; only the sign comes from the vertical axis. From +x to
    // +z it is -90.
    return glm::cross(vec, otherVec).y < 0 ? -angle : angle;
}

float Extension::GetIncludedAngleInXZWithABS(vec3 vec, vec3 otherVec)
{
    const float cosine = glm::dot(glm::normalize(vec), glm::normalize(otherVec));
    // Rounding can push the cosine just past 1, where acos gives no number.
    return glm::degrees(std::acos(std::clamp(cosine, -1.0f, 1.0f)));
}

float Extension::VerticalScreenGetScaleRate(float standWidth, float standHeight)
{
    const float shape = float(Screen::get().width()) / float(Screen::get().height());
    // A 1080 by 2400 screen has the shape 0.45; a 1080 by 1920 picture has 0.5625 and shrinks to
    // 0.8.
    return std::min(shape / (standWidth / standHeight), 1.0f);
}
