/*
 * Holds what the bosses share: the idle show, the rampage at low health, and blows that strike
 * everybody in an area. Prepare drives the rampage and the burning area. The rampage goes one way:
 * StartBaoZou raises the shield, and when that has run out DropShield lets the boss power up. The
 * show is a change from sit to crash and back, timed by the battle's clock. Burn stores a hit that
 * RunArea repeats until its time is up, the boss dies or EventEnd stops it.
 */
#include "game/army/bosses/BossType.h"

#include "engine/field/Agent.h"
#include "game/app/core/CoroutineHelper.h"
#include "game/app/core/PoolManager.h"
#include "game/app/host/SDKManager.h"
#include "game/army/Army.h"
#include "game/army/Fighter.h"
#include "game/army/stage/Battle.h"
#include "game/army/stage/BattleView.h"

namespace {

constexpr float bodyRadius = 0.8f;
constexpr float showSeconds = 1.5f;

constexpr float rampageHealth = 0.3f;
constexpr float shieldSeconds = 3;
constexpr float thickSkin = 0.5f;
constexpr float rampageAttack = 1.5f;

void hideRage(const Object& body)
{
    for (const char* effect : {"eff_kuangbao", "eff_dun"})
        body.get(effect).setActive(false);
}

} // namespace

void BossType::Start()
{
    fighter.girth = bodyRadius;
    xiuXianTime = army.battle.clock.now;
    xiuXianRandomTime = Random::game().range(10, 20);
    hideRage(fighter.GetObj());
    // In the order of the boss types, counted from eArmyBoss_xingxing_6; a new boss needs its name
    // at the same place.
    static constexpr const char* names[] = {"boss-ape", "boss-revenant", "boss-fire"};
    army.battle.view.InitBossHp(names[int(fighter.type) - int(ArmyType::eArmyBoss_xingxing_6)],
                                fighter.strength.creatHaveCount, fighter.MaxHp);
}

void BossType::Prepare(float)
{
    fighter.GetAgent().radius = bodyRadius;
    // Must come before the check of the health: a dead boss is below the limit too and could still
    // begin his rampage.
    if (fighter.stateType == PlayStateType::death) {
        hideRage(fighter.GetObj());
        burning.left = 0;
        return;
    }
    // Is_kuanBao means that the rampage is still to come. With a MaxHp of 1000 it begins at 300,
    // and StartBaoZou clears the flag so that it doesn't begin again.
    if (Is_kuanBao && fighter.Hp <= fighter.MaxHp * rampageHealth)
        StartBaoZou();
    if (hasShield && !fighter.Is_wudi())
        DropShield();
    RunArea();
}

// --- waiting

// It keeps its heading until the blow is done.
void BossType::Attack()
{
    // A strike starts the idle wait afresh, so the show comes only after a quiet spell.
    xiuXianTime = army.battle.clock.now;
    if (Is_Attack)
        FighterType::Attack();
    else
        Stop();
}

void BossType::Sit()
{
    FighterType::Sit();
    const float now = army.battle.clock.now;
    // The base class may have found him something to do, so the state is checked again after its
    // Sit.
    if (fighter.stateType != PlayStateType::sit || now - xiuXianTime < float(xiuXianRandomTime))
        return;
    xiuXianTime = now;
    xiuXianRandomTime = DrawIdleSeconds();
    showEnds = now + showSeconds;
    fighter.stateType = PlayStateType::crash;
    Show();
}

void BossType::Crash()
{
    Stop();
    // What he began he shows to the end.
    if (army.battle.clock.now >= showEnds && fighter.ClipPart() >= 1)
        fighter.stateType = PlayStateType::sit;
}

void BossType::EventEnd()
{
    FighterType::EventEnd();
    burning.left = 0;
}

const char* BossType::ClipOf(PlayStateType state) const
{
    // The show has its own clip.
    return state == PlayStateType::crash ? nullptr : FighterType::ClipOf(state);
}

// --- the rampage

void BossType::StartBaoZou()
{
    Is_kuanBao = false;
    hasShield = true;
    // The shield has to run before Prepare goes on, because the same call drops it if Is_wudi is
    // false.
    fighter.Shield(shieldSeconds);
    Object& body = fighter.GetObj();
    body.get("eff_kuangbao").setActive(true);
    body.get("eff_dun").setActive(true);
    army.battle.view.ShowHint(GameHint::eBossBaoZou);
    BaoZou();
}

void BossType::DropShield()
{
    hasShield = false;
    fighter.GetObj().get("eff_dun").setActive(false);
    PowerUp();
}

// Gives 1 until the rampage begins and 0.5 from then on, even after the shield is gone.
float BossType::Injury() const
{
    return Is_kuanBao ? 1 : thickSkin;
}

void BossType::PowerUp()
{
    // Takes the flag back as it reads it, so one due power-up makes him grow once, however often
    // this is called.
    if (std::exchange(isPowerUpDue, false))
        Grow();
}

void BossType::Grow()
{
    fighter.strength.attack *= rampageAttack;
}

// --- strikes

BossType::Victims BossType::Around(vec3 place, float radius) const
{
    // Victims are gathered first and struck later, so no blow lands while the army's own list is
    // being walked.
    Victims victims;
    for (const auto& foe : army.Foe().fighters)
        if (distance(foe->GetPos(), place) <= radius)
            victims.push_back(foe);
    return victims;
}

bool BossType::IsBefore(const BattleTarget& target, float depth, float halfWidth) const
{
    // Turned into the boss's own axes, z is ahead and x sideways. With a depth of 3 and a half
    // width of 1, a target 2 ahead and 0.5 aside is hit; one right beside him, at z = 0, is not.
    const vec3 way = inverse(fighter.GetObj().worldRotation()) * (target.GetPos() - fighter.GetPos());
    return way.z > 0 && way.z <= depth && std::abs(way.x) < halfWidth;
}

BossType::Victims BossType::Before(float depth, float halfWidth) const
{
    Victims victims;
    for (const auto& foe : army.Foe().fighters)
        if (IsBefore(*foe, depth, halfWidth))
            victims.push_back(foe);
    return victims;
}

void BossType::Hurt(const Victims& victims, float attack)
{
    for (const auto& victim : victims)
        victim->Blood(attack, &fighter);
}

void BossType::Throw(const Victims& victims, float attack)
{
    for (const auto& victim : victims) {
        // Knock comes before the wound, so that the direction is already given if the hit kills.
        victim->Knock(victim->GetPos() - fighter.GetPos(), Blow::Blast);
        victim->Blood(attack, &fighter);
    }
}

void BossType::Tremble(float after)
{
    // Holds the battle and not the boss, and waits on the lease of his body.
    CoroutineHelper::DelayRunByTime(
        after,
        [&battle = army.battle] {
            battle.ShakeGround();
            SDKManager::ImpactFeedBack(0);
        },
        &PoolManager::LeaseOf(fighter.GetObj()));
}

void BossType::Burn(float seconds, float interval, std::function<void()> hit)
{
    // The time since the last hit carries over: with 0.4 seconds gone, a new fire with an interval
    // of 0.5 first hits after 0.1.
    burning = {seconds, interval, burning.sinceHit, std::move(hit)};
}

void BossType::RunArea()
{
    if (burning.left <= 0)
        return;
    burning.left -= delta;
    burning.sinceHit += delta;
    if (burning.sinceHit < burning.interval)
        return;
    // Starts from 0 and drops what was over. With an interval of 0.5 and ticks of 0.2 the hits
    // come every 0.6 seconds.
    burning.sinceHit = 0;
    // A hit may end the battle, and with it the fire.
    const auto hit = burning.hit;
    hit();
}
