/*
 * Polls a few keys on each tick and turns them into short cuts through the game. Create puts the
 * component on an object of its own that outlives changes of scene, so the keys work from the
 * loader onwards.
 */
#include "game/main/DevKeys.h"

#include "engine/platform/Input.h"
#include "engine/render/Picture.h"
#include "game/app/host/SDKManager.h"
#include "game/hud/battleKeys.h"
#include "game/merge/parcel/ParcelClock.h"
#include "game/modes/endless/ModeLogic_endless.h"

void DevKeys::Create(const std::string& folder)
{
    Object& object = Object::create("DevKeys");
    object.survivesScenes = true;
    object.add<DevKeys>().folder = folder;
}

void DevKeys::update(float)
{
    const Input& input = Input::get();
    battleKeys();
    if (input.wasKeyPressed(Key::P))
        SDKManager::GameLevelKey(300, 90, "88000");
    if (input.wasKeyPressed(Key::M)) {
        // The folder is joined without a separator, so it has to end with one.
        const std::string file = folder + "lastss.jpg";
        picture::save(file);
        log::info("saved " + file);
    }
    if (ModeLogic_endless* const battle =
            input.wasKeyPressed(Key::N) ? ModeLogic_endless::Current() : nullptr)
        battle->SkipLevel();
    if (input.wasKeyPressed(Key::K))
        ParcelClock::Instance().CutShort();
}
