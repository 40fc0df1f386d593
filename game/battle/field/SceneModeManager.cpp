/*
 * Keeps the scenery and its buildings as a cache of objects, keyed by name and index, and switches
 * them on and off. A change of ground hides everything, records the new scene and shows its ground
 * for camp or battle; the buildings follow through later calls of Show. Current() supplies the
 * names for both.
 */
#include "game/battle/field/SceneModeManager.h"

#include "engine/render/scenery/Scenery.h"
#include "game/app/ModeChoice.h"
#include "game/army/stage/BattlePrefab.h"
#include "game/battle/camera/CameraAnimatior.h"
#include "game/data/levels/Chapter.h"

namespace {

constexpr SceneModeManager::Set sets[] = {
    {"scene0", "scene0_tower_army", "scene0_tower_monster", "new_zhalan_army", "new_zhalan_monster",
     "scene0_oilfield"},
    {"scene2", "scene1_tower_army", "scene1_tower_monster", "new_zhalan_army", "new_zhalan_monster",
     "scene2_oilfield"},
    {"scene3", "scene3_tower_army", "scene3_tower_monster", "new_zhalan_army", "new_zhalan_monster",
     "scene3_oilfield"},
    {"scene1", "scene1_tower_army", "scene1_tower_monster", "new_zhalan_army", "new_zhalan_monster",
     "scene1_oilfield"},
};
constexpr SceneModeManager::Set night = {"scene4ry",        "scene0_tower_army",  "scene0_tower_monster",
                                         "new_zhalan_army", "new_zhalan_monster", "scene4ry_oilfield"};

} // namespace

int SceneModeManager::GetSceneId(int level)
{
    // Chapters repeat the four sets in turn: chapter 5 gives 5 % 4 = 1, the second set.
    return Chapter::Of(level) % int(std::size(sets));
}

const SceneModeManager::Set& SceneModeManager::Current() const
{
    // Night replaces the whole set, but mCurShowSceneID keeps the scene chosen.
    return isNight ? night : sets[mCurShowSceneID];
}

void SceneModeManager::ChangeHallScene(int sceneId)
{
    ChangeGround(sceneId, SceneryUse::Camp);
    if (CameraAnimatior* const camera = CameraAnimatior::Instance())
        camera->ShowCamp();
}

void SceneModeManager::ChangeGameScene(int sceneId)
{
    ChangeGround(sceneId, SceneryUse::Battle);
}

void SceneModeManager::ChangeGround(int sceneId, SceneryUse use)
{
    HideAll();
    mCurShowSceneID = sceneId;
    Settings::get().set("CurModeId", sceneId);
    // Has to be set before Current() is asked below, or the ground would follow the previous mode.
    isNight = ModeChoice::CurModeType == ModeType::endlessType;
    Show(Current().ground).get<Scenery>("").use = use;
}

Object& SceneModeManager::Show(const std::string& name, int index)
{
    // A new key starts with an empty handle, so an object is made on first use, and again if its
    // handle has become empty.
    Handle<Object>& object = objects[{name, index}];
    if (!object)
        object = &battlePrefab(name)->instantiate(World::get().find("GameModelRoot"));
    object->setActive(true);
    return *object;
}

void SceneModeManager::HideAll()
{
    for (const auto& [name, object] : objects)
        if (object)
            object->setActive(false);
}
