#pragma once

#include <memory>
#include <optional>

#include "game/army/Aim.h"
#include "game/army/ArmyType.h"
#include "game/army/BattleTarget.h"
#include "game/army/PlayDeath.h"
#include "game/army/PlayStateType.h"

class FieldBase;
class FighterType;
class JianTaBase;
class ResistBase;

namespace engine {
class Agent;
class Animator;
class Object;
} // namespace engine

// A fighter of either side: what it is, how strong, whom it is after. Its kind's behaviour moves it, its body
// is a copy from a pool. Its army holds it; shots and areas hold it too as long as they need to know who
// hurts.
class Fighter : public BattleTarget, public std::enable_shared_from_this<Fighter>
{
public:
    struct Strength
    {
        float attack = 1;
        float hp = 1;
        float moveSpeed = 3;
        // Of its attack clips; for mages the seconds between two casts.
        float attackSpeed = 1;
        float attackRang = 1;
        // How far it sees.
        float rayDistans = 10;
        // Heads that it counts for in its army.
        int creatHaveCount = 1;
        // The higher, the stronger its shots and spells look; they change with every ten.
        int grade = 1;

        // --- of single kinds
        // Rolls of a hundred up to this are critical hits.
        int attackStrike = -1;
        // Arrows that it shoots at once.
        int zizpiqijian = 1;
        // How far around its target a spell burns.
        float jinengFanwei = 1.3f;
        // What a miner's load gains on the way home.
        float bankingShare = 0;
        // Seconds until a bomber goes off, if he has such a fuse, and how far that hurts.
        float exist_time = 0;
        float blastRadius = 2;
    };

    // The body needs the components of parts/fighter.xml.
    Fighter(Army& army, ArmyType type, engine::Object& body, float scale);
    ~Fighter() override;

    // Right after it was made. It comes to life a moment later.
    virtual void SetMessage(const Strength& strength);
    // Each tick while the battle runs.
    void Run(float SecTime);

    // --- being hit
    engine::vec3 GetPos() const override;
    void Blood(float num, Fighter* attacker) override;
    // What nothing protects from: the blast of a bomber of its own side, a cart's bolt.
    void ZhaDanBlood(float num);
    // Away from where the blow came from, off its feet or not. Some stand like rocks.
    void Knock(engine::vec3 away, bool isUp);
    void BlowUp(engine::vec3 away);
    // Stun, fear or silence, for so many seconds.
    void Afflict(PlayStateType state, float seconds);
    // Up to its whole health.
    void Heal(float num);

    // It dies without a hit and without a sound: time has run out.
    void FallSilently();
    // Each tick of its death, and once when the clip is over: it leaves the army, and later the battlefield.
    void Dead(float SecTime);
    void PlayDead();
    // Leaves the battlefield alive: a bomber who is called back.
    void ZhaDanRenDead();
    // For Army::Dismiss.
    void Dismiss();

    // --- its body
    engine::Object& GetObj() const { return *mobj; }
    engine::Agent& GetAgent() const { return *agent; }
    engine::Animator& GetAnimator() const { return *animator; }
    // Words that rise from it.
    void Say(const char* key, engine::Colour colour) const;
    bool IsBoss() const { return isBoss(type); }
    // A giant of the enemy, who has blows of his own. The player's giants fight as all his troops do.
    bool IsLeader() const;
    // Super soldiers, leaders, elites and bosses.
    bool IsLarge() const { return Is_big || Is_jingying || IsBoss(); }
    bool Is_baTi() const;
    // Seconds on the battlefield.
    float Age() const { return age; }
    // Shows or hides a child of the body; one that it lacks is no fault.
    void Show(const char* child, bool isShown) const;
    // Shows a child of the body for a moment, for example "effdiaoxue"; one that it lacks is no fault.
    void Flash(const char* child, float seconds) const;

    FighterType& GetPlayType() const { return *playtype; }

    const ArmyType type;
    PlayStateType stateType = PlayStateType::charge;
    // Changes during the battle; what it began with is in base.
    Strength strength;
    Strength base;
    // Its attack before the rules of the battle added to it.
    float start_attack = 0;

    // --- targets, by what it goes for first
    Aim<Fighter> foe;
    Aim<ResistBase> fence;
    Aim<BattleTarget> cart;
    Aim<JianTaBase> tower;
    // Of a miner.
    Aim<FieldBase> field;

    // --- its place in the army
    int SetIdex = 0;
    engine::vec3 mEndPos{0};
    // Leaders and bosses have a place of their own, whatever the formation is.
    std::optional<engine::vec3> post;

    // --- how it was hit last
    engine::vec3 BreakV3{0};
    bool IsJituiAndJifei = false;
    PlayDeath GetPlayDeath = PlayDeath::DeadPuTong;

    // --- marks
    // Guards although its army attacks.
    bool IsRunAway = false;
    // Walks when it is called back; others hurry.
    bool IsRondomMoveBeak = true;
    // Attacks although its army guards: one of a raid.
    bool IsSaoRao = false;
    // Came out of the ground behind the player's lines.
    bool Is_qixi = false;
    // Its next attack is the special one.
    bool Is_Special = false;
    // Larger and stronger than others of its kind: a super soldier or a leader, and an elite.
    bool Is_big = false;
    bool Is_jingying = false;
    // One of the player's who has grown by chance. He fights as the others do.
    bool isMutant = false;
    // Foes leave him alone.
    bool Is_wushi = false;
    // Raises the fences of its army.
    bool Is_zao = false;
    // A miner who was hurt too badly, a bomber whose army calls it back.
    bool Is_millBeak = false;
    // Says something in its next tick.
    bool Is_playAudio = false;
    // Its current hit is a critical one.
    bool Is_crit = false;
    bool Is_wudi = false;
    // Share of the damage that reaches it.
    float Injury = 1;
    // By the battle's clock: until then no hit reaches it, and its affliction lasts.
    float shieldedUntil = 0;
    float afflictedUntil = 0;

protected:
    // What one side alone makes of it.
    virtual void OnHit(float, Fighter*) {}
    virtual void OnRemoved() {}

private:
    void Glow(bool isOn) const;
    void Wound(float num, Fighter* attacker);
    void ChooseDeath(const Fighter& attacker);
    void Dissolve();

    engine::Handle<engine::Object> mobj;
    engine::Agent* agent;
    engine::Animator* animator;
    std::unique_ptr<FighterType> playtype;
    // Metres along z that the last blows still move it.
    float shove = 0;
    float age = 0;
    // Its fall was seen and heard.
    bool hasFallen = false;
    bool isSilent = false;
};
