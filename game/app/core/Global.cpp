#include "game/app/core/Global.h"

#include "engine/platform/Screen.h"
#include "engine/render/Camera.h"
#include "game/app/Hooks.h"
#include "game/app/panels/ABUIManagerDepend.h"
#include "game/app/panels/GreySetManager.h"
#include "game/data/CombatData.h"
#include "game/data/levels/LevelIncreNumManager.h"
#include "game/data/levels/LevelMessage.h"
#include "game/data/stamina/VitManager.h"
#include "game/data/troops/ArmyManager.h"
#include "game/data/troops/HeroCards.h"

void Global::Init()
{
    const Hooks& hooks = Hooks::get();
    ArmyManager::Instance().Init();
    HeroCards::Load();
    LevelMessage::Instance().Start();
    hooks.battle.Init();
    hooks.tasks.Init();
    VitManager::Instance().IntiCurrentVit();
    CombatData::Instance().LevelDataInfo();
    LevelIncreNumManager::Instance().SetLevelPercent();

    Is_fristEnter = true;
}

void Global::Update(float SecTime)
{
    const Hooks& hooks = Hooks::get();
    hooks.battle.Update(SecTime);
    ABUIManagerDepend::Instance().Update(SecTime);
    hooks.tasks.Update();
    VitManager::Instance().OnlineReduceVit();
    GreySetManager::Instance().Update(SecTime);
}

vec2 Global::ShowPos2DUI(vec3 position)
{
    const Camera* const camera = Camera::main();
    const auto point = camera ? camera->canvasPoint(position) : std::nullopt;
    if (!point)
        return vec2(0);
    const vec2 fromCentre = *point - Screen::get().canvasSize() * 0.5f;
    return {fromCentre.x, -fromCentre.y};
}
