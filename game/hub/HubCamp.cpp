#include "game/hub/HubCamp.h"

#include "engine/field/Agent.h"
#include "game/army/stage/BattlePrefab.h"
#include "game/battle/GameModeManager.h"
#include "game/data/ConfigTable.h"

NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE(HubCamp::Post, army, x, z, turn, size)

// Not from the battle's pools, whose figures would keep his size and turn.
static Object& station(const std::string& model, const HubCamp::Post& post)
{
    Object& figure = battlePrefab(model)->instantiate(World::get().find("GameModelRoot"));
    figure.setWorldPosition({post.x, 0, post.z});
    figure.setAngles({0, post.turn, 0});
    figure.setScale(post.size);
    figure.get<Agent>("").setEnabled(false);
    return figure;
}

HubCamp::HubCamp()
{
    for (const Post& post : ConfigTable<Post>("CampConfig", "posts"))
        heroes.push_back({post, {}, {}});
}

void HubCamp::Show()
{
    for (Hero& hero : heroes) {
        const std::string model = GameModeManager::GetObj(ArmyType(hero.post.army), false);
        if (hero.figure && hero.model == model) {
            hero.figure->setActive(true);
            continue;
        }
        if (hero.figure)
            hero.figure->destroy();
        hero.model = model;
        // The hub opens without him, and tells of damaged files when a battle is asked for.
        log::guarded("camp", [&hero] { hero.figure = &station(hero.model, hero.post); });
    }
}

void HubCamp::Hide()
{
    for (const Hero& hero : heroes)
        if (hero.figure)
            hero.figure->setActive(false);
}
