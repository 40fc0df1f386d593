/*
 * Decides who joins the enemy, where he appears and which post he holds. The ways in differ in
 * type, place and post, but all of them end in Make, which spawns the body, builds the fighter
 * around it, adds him to battle.enemy and counts him. Strength and body come from battle.Terms();
 * for elites, leaders and bombers a copy of those terms is altered first. The list of living
 * enemies feeds back into the choice, as it limits the elites and tells which of their posts are
 * taken.
 */
#include "game/battle/troops/MonterMaker.h"

#include "engine/render/models/ModelView.h"
#include "game/army/MonterBase.h"
#include "game/army/stage/BattlePrefab.h"
#include "game/battle/ModeLogicBase.h"
#include "game/battle/troops/GameModeManager.h"

static constexpr float smokeSeconds = 1;

Fighter& MonterMaker::Make(ArmyType type, const Newcomer& newcomer, vec3 place, std::optional<vec3> post)
{
    // Types after eArmyMill_4 appear without the smoke.
    if (type <= ArmyType::eArmyMill_4)
        spawnPrefab("eff_xiaogaichuxian", place, smokeSeconds);
    Object& body = spawnPrefab(newcomer.body, place);
    if (!newcomer.look.empty())
        body.get<ModelView>("mode").wear(newcomer.look);
    const auto fighter = std::make_shared<MonterBase>(battle.enemy, type, body, newcomer.scale);
    // The post is set before the fighter joins the enemy's list, where ElitesPost looks for posts
    // that are taken.
    if (post)
        fighter->HoldPost(*post);
    // If a newcomer is marked as both, Big wins over Elite.
    if (newcomer.isBig || newcomer.isElite)
        fighter->Promote(newcomer.isBig ? Fighter::Rank::Big : Fighter::Rank::Elite);
    fighter->SetMessage(newcomer.strength);
    battle.enemy.Add(fighter);
    ++made;
    return *fighter;
}

Fighter* MonterMaker::Create(ArmyType type, vec3 place)
{
    if (!battle.IsEnd)
        return nullptr;
    if (!IsElite(type))
        return &Make(type, battle.Terms().Monster(type), place);
    Newcomer elite = battle.Terms().Elite(type);
    elite.scale = bigScale;
    elite.isElite = true;
    return &Make(type, elite, place, ElitesPost());
}

vec3 MonterMaker::ElitesPost() const
{
    // The order is the preference: the middle first, then one and a half to either side.
    constexpr vec3 posts[mostElites] = {{0, 0, 66}, {1.5f, 0, 66}, {-1.5f, 0, 66}};
    const auto isFree = [&](const vec3& post) {
        return std::ranges::none_of(battle.enemy.fighters, [&](const auto& f) { return f->HasPost(post); });
    };
    // The result is dereferenced without a look at the end, so at least one post has to be free.
    // That rests on IsElite, which admits another only below MostElites(), and on that number not
    // exceeding the three posts.
    return *std::ranges::find_if(posts, isFree);
}

bool MonterMaker::IsElite(ArmyType type) const
{
    if (type > ArmyType::eArmyMaster_3)
        return false;
    const auto isLarge = [](const auto& fighter) { return fighter->IsLarge(); };
    // The upper bound of range is exclusive, so 9 is one of ten values and one newcomer in ten
    // becomes an elite. The count is tested first; at the limit no random number is drawn.
    return std::ranges::count_if(battle.enemy.fighters, isLarge) < battle.Terms().MostElites() &&
           Random::game().range(0, 10) == 9;
}

Fighter* MonterMaker::MoterCreateArmy(ArmyType type)
{
    return Create(type, battle.Terms().MonstersEntry());
}

Fighter* MonterMaker::Rescue(ArmyType type)
{
    if (!battle.enemy.HasShooters())
        return MoterCreateArmy(type);
    static constexpr float places[] = {-2.5f, 2.5f, -1.5f, 1.5f, 0};
    Random& random = Random::game();
    // Five lanes across the field, and a depth of 55, 56 or 57.
    return Create(type, {places[random.range(0, 5)], 0, float(random.range(55, 58))});
}

Fighter* MonterMaker::Ambush(float z)
{
    return Create(ArmyType::eArmySword_1, {float(Random::game().range(-2, 3)), 0, z});
}

Fighter* MonterMaker::CreateLeader(ArmyType type, vec3 post)
{
    if (!battle.IsEnd)
        return nullptr;
    Newcomer leader = battle.Terms().Leader(type);
    leader.scale = bigScale;
    leader.isBig = true;
    return &Make(type, leader, portal, post);
}

Fighter* MonterMaker::InstansBoss(ArmyType type, vec3 post)
{
    return &Make(type, battle.Terms().Boss(type), portal, post);
}

Fighter& MonterMaker::InstansZhaDanren()
{
    Newcomer bomber = battle.Terms().Monster(ArmyType::eArmyShooter_2);
    // Only the body is exchanged; the rest of the shooter's terms, his strength among them, goes
    // on to Make.
    bomber.body = GameModeManager::zhaDanRen;
    return Make(ArmyType::eArmyBoss_ZhaDanRen_9, bomber, battle.Terms().MonstersEntry());
}
