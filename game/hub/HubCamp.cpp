/*
 * Sets up the posed heroes from a config table and keeps them from one opening to the next. The
 * table is read once, in the constructor. Show makes the scene on its first call and then brings
 * each hero up to date, while Hide merely switches the scene off.
 */
#include "game/hub/HubCamp.h"

#include "engine/anim/Animator.h"
#include "game/app/saving/Record.h"
#include "game/army/stage/BattlePrefab.h"
#include "game/battle/troops/GameModeManager.h"
#include "game/data/ConfigTable.h"

HubCamp::HubCamp()
{
    for (const Post& post : ConfigTable<Post>("CampConfig", "posts"))
        heroes.push_back({post, {}, {}});
}

void HubCamp::Show()
{
    // The hub opens without them, and tells of damaged files when a battle is asked for.
    log::guarded("camp", [this] {
        if (!camp)
            camp = &battlePrefab("camp")->instantiate(World::get().find("GameModelRoot"));
        camp->setActive(true);
        for (Hero& hero : heroes)
            Station(hero);
    });
}

void HubCamp::Hide()
{
    if (camp)
        camp->setActive(false);
}

void HubCamp::Station(Hero& hero)
{
    const Post& post = hero.post;
    const std::string model = "camp_" + GameModeManager::GetObj(ArmyType(post.army));
    // A figure is made anew only if it is gone or its army's model name has changed; otherwise the
    // old one stays.
    if (!hero.figure || hero.model != model) {
        if (hero.figure)
            hero.figure->destroy();
        hero.model = model;
        hero.figure = &battlePrefab(model)->instantiate(camp.get());
        hero.figure->setWorldPosition({post.x, 0, post.z});
        hero.figure->setAngles({0, post.turn, 0});
        hero.figure->setScale(post.size);
    }
    hero.figure->get<Animator>("").setBool(post.clip, true);
}
