#pragma once

#include <map>
#include <string>

#include "engine/core/Handle.h"
#include "game/app/core/Single.h"

namespace engine {
class Object;
enum class SceneryUse;
} // namespace engine

// The scenery, which changes with each chapter, and the buildings that stand in it during a battle. Each of
// them is made once and then shown or hidden.
class SceneModeManager : public Single<SceneModeManager>
{
public:
    struct Set
    {
        const char* ground;
        const char* playerTower;
        const char* enemyTower;
        const char* playerFences;
        const char* enemyFences;
        const char* oilfield;
    };

    static int GetSceneId(int level);

    // Only the ground: with its camp behind the hub, and cleared for a battle's buildings.
    // While the endless mode is chosen, it is always night.
    void ChangeHallScene(int sceneId);
    void ChangeGameScene(int sceneId);
    int GetCurShowSceneID() const { return mCurShowSceneID; }
    bool IsNight() const { return isNight; }
    // The headquarters of the first scenery; the others are crystals.
    bool IsOfWood() const { return mCurShowSceneID == 0; }
    const Set& Current() const;

    // Shows it; the index tells several of a name apart.
    engine::Object& Show(const std::string& name, int index = 0);
    void HideAll();

private:
    void ChangeGround(int sceneId, engine::SceneryUse use);

    std::map<std::pair<std::string, int>, engine::Handle<engine::Object>> objects;
    int mCurShowSceneID = 0;
    bool isNight = false;
};
