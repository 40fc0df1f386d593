#pragma once

#include <memory>
#include <optional>

#include "game/army/Aim.h"
#include "game/army/ArmyType.h"
#include "game/army/BattleTarget.h"
#include "game/army/PlayStateType.h"
#include "game/army/body/Downfall.h"
#include "game/army/body/Stagger.h"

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
        // So many foes may be after it at once.
        int targetCount = 5;
        // The higher, the stronger its shots and spells look; they change with every ten.
        int grade = 1;
        // Its attack before the rules of the battle added to it.
        float start_attack = 0;
        // Foes leave it alone.
        bool Is_wushi = false;

        // --- of single kinds
        // Rolls of a hundred up to this are critical hits of a warrior: always one at least.
        int attackStrike = 0;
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

    // All but the first are larger and stronger than others of their kind, and glow.
    enum class Rank
    {
        Ordinary,
        // A super soldier or a leader.
        Big,
        Elite,
        // One of the player's who has grown by chance.
        Mutant,
    };

    // The body needs the components of parts/field/fighter.xml.
    Fighter(Army& army, ArmyType type, engine::Object& body, float scale);
    ~Fighter() override;

    // --- right after it was made, in this order; it comes to life a moment later
    void Promote(Rank to) { rank = to; }
    virtual void SetMessage(const Strength& strength);

    // Each tick while the battle runs.
    void Run(float SecTime);

    // --- what it is
    FighterType& GetPlayType() const { return *playtype; }
    // The strength that it began with.
    const Strength& Base() const { return base; }
    bool Is_big() const { return rank == Rank::Big; }
    bool Is_jingying() const { return rank == Rank::Elite; }
    bool IsBoss() const { return isBoss(type); }
    // A giant of the enemy, who has blows of his own. The player's giants fight as all his troops do.
    bool IsLeader() const;
    // Super soldiers, leaders, elites and bosses.
    bool IsLarge() const { return Is_big() || Is_jingying() || IsBoss(); }
    // Seconds since it came to life.
    float Age() const { return age; }

    // --- its place in the army
    void TakePlace(int index, engine::vec3 inFormation);
    // Leaders and bosses have a place of their own, whatever the formation is.
    void HoldPost(engine::vec3 place) { post = place; }
    bool HasPost(engine::vec3 place) const { return post == place; }
    int SetIdex() const { return index; }
    // One of the first of a spearhead, who stand aside and face each other.
    bool IsAmbusher() const;
    engine::vec3 mEndPos() const { return post.value_or(formationPlace); }

    // --- where it doesn't do as its army does
    // It guards although its army attacks, until there are new orders.
    void RunAway() { hasRunAway = true; }
    void NewOrders() { hasRunAway = false; }
    bool IsRunAway() const { return hasRunAway; }
    // From now on it runs when it is called back; others walk.
    void Hurry() { hurries = true; }
    bool IsRondomMoveBeak() const { return !hurries; }
    // It attacks although its army guards: as one of a raid, or out of the ground behind the player's lines.
    void SendOnRaid() { raids = true; }
    bool IsSaoRao() const { return raids; }
    void Sneak() { sneaks = true; }
    bool Is_qixi() const { return sneaks; }
    // The same, and if it is a sword it has eyes only for the headquarters. No level sends any yet.
    void SendAtHeadquarters() { sneaks = storms = true; }
    bool Is_tuxi() const { return storms; }

    // --- being hit
    void Blood(float num, Fighter* attacker) override;
    // What nothing protects from: the blast of a bomber of its own side, a cart's bolt.
    void ZhaDanBlood(float num);
    // Away from where the blow came from. Some stand like rocks.
    void Knock(engine::vec3 away, Blow blow);
    const Stagger& Knocks() const { return stagger; }
    // No hit reaches it for so many seconds.
    void Shield(float seconds);
    bool Is_wudi() const { return shieldLeft > 0; }
    // Up to its whole health.
    void Heal(float num);

    // --- its end
    // Each tick of its death, and once when the clip is over: it leaves the army, and later the battlefield.
    void Dead(float SecTime);
    void PlayDead();
    // Leaves the battlefield alive: a bomber who is called back.
    void ZhaDanRenDead();
    // For Army::Dismiss.
    void Dismiss();

    // --- its body
    engine::vec3 GetPos() const override;
    // Not on its own feet.
    void MoveBy(engine::vec3 way) const;
    engine::Object& GetObj() const { return *mobj; }
    engine::Agent& GetAgent() const { return *agent; }
    engine::Animator& GetAnimator() const { return *animator; }
    // How far its clip is, from 0 to 1.
    float ClipPart() const;
    // Its voice is heard.
    void Speak() const;
    // Words that rise from it.
    void Say(const char* key, engine::Colour colour) const;
    // Shows or hides a child of the body; one that it lacks is no fault.
    void Show(const char* child, bool isShown) const;
    // Shows a child of the body for a moment, for example "effdiaoxue"; one that it lacks is no fault.
    void Flash(const char* child, float seconds) const;

    // Of the words for a critical hit.
    static constexpr engine::Colour Color_DoubleHarm{248 / 255.0f, 0, 36 / 255.0f, 1};

    const ArmyType type;
    PlayStateType stateType = PlayStateType::charge;
    // The rules of the battle may change it at any time.
    Strength strength;

    // --- targets, by what it goes for first
    Aim<Fighter> foe;
    Aim<ResistBase> fence;
    Aim<BattleTarget> cart;
    Aim<JianTaBase> tower;
    // Of a miner.
    Aim<FieldBase> field;

protected:
    // What one side alone makes of it.
    virtual void OnHit(float, Fighter*) {}
    virtual void OnRemoved() {}

private:
    void ComeToLife();
    void Wound(float num, Fighter* attacker);

    engine::Handle<engine::Object> mobj;
    engine::Agent* agent;
    engine::Animator* animator;
    std::unique_ptr<FighterType> playtype;
    Stagger stagger;
    Downfall downfall{*this};

    Rank rank = Rank::Ordinary;
    Strength base;
    // Below 0 while it only stands there.
    float age;
    float shieldLeft = 0;

    int index = 0;
    engine::vec3 formationPlace{0};
    std::optional<engine::vec3> post;

    bool hasRunAway = false;
    bool hurries = false;
    bool raids = false;
    bool sneaks = false;
    bool storms = false;
};
