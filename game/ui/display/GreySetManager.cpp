/*
 * Fades the world through the scene's veil, a step with each Update while the flag is on.
 * Switching on also hides the scenery's fire and keeps a handle to it; switching off shows that
 * fire again and resets the veil.
 */
#include "game/ui/display/GreySetManager.h"

#include "engine/render/Veil.h"
#include "engine/render/scenery/Scenery.h"

static constexpr float greyEachSecond = 0.4f;
static constexpr float darknessEachSecond = 0.3f;

// The main scene's veil; nothing in a scene without one.
static Veil* findVeil()
{
    const Object* const object = World::get().find("grayscreen");
    return object ? object->component<Veil>() : nullptr;
}

void GreySetManager::SetIsGreyScreen(bool on)
{
    IsChangeBgColor = on;
    // Looked up when switching on only, so that off lights the same fire again.
    if (const Scenery* const scenery = on ? Scenery::current() : nullptr)
        ModeFire = scenery->object().find("wujian_new_shu2");
    if (ModeFire)
        ModeFire->setActive(!on);
    if (Veil* const veil = findVeil()) {
        veil->object().setActive(on);
        if (!on) {
            veil->grey = 0;
            veil->darkness = 1;
        }
    }
}

void GreySetManager::Update(float SecTime)
{
    if (!IsChangeBgColor)
        return;
    if (Veil* const veil = findVeil()) {
        // Grey is full after 2.5 seconds; darkness climbs from its reset value of 1 to 2 in about
        // 3.3.
        veil->grey = std::min(veil->grey + greyEachSecond * SecTime, 1.0f);
        veil->darkness = std::min(veil->darkness + darknessEachSecond * SecTime, 2.0f);
    }
}
