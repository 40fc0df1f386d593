/*
 * Stages battles whose sides are topped up to a fixed number of fighters, and reports what their
 * ticks, their pictures and a long row of them cost. A Melee is one battle for as long as it
 * lives: the constructor starts it and sends both sides to attack, fill replaces the fallen, and
 * the destructor leaves it. It needs a started game with the hub open. The level, the mode and the
 * buffs are global, so a row sets them before its battle starts.
 */
#include "bench/Bench.h"
#include "bench/Rows.h"
#include "bench/Run.h"
#include "engine/Engine.h"
#include "engine/field/Agents.h"
#include "engine/render/Camera.h"
#include "game/Common.h"
#include "game/app/ModeChoice.h"
#include "game/app/panels/ABUIManagerDepend.h"
#include "game/army/buildings/GuardTowerBase.h"
#include "game/battle/ModeLogicManager.h"
#include "game/data/PlayerDate.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/data/troops/ArmyManager.h"
#include "game/hub/start/BattleStart.h"
#include "game/hud/GUI_GamePanel.h"
#include "game/main/script/ScriptHand.h"
#include "game/modes/endless/buffs/BuffManager.h"
#include "tools/UnseenScreen.h"
#include "tools/footprint.h"

namespace {

// A battle in which both sides always have that many fighters.
class Melee
{
public:
    explicit Melee(size_t most, ModeType mode = ModeType::nomalType) : most(most)
    {
        ArmyLevels::itemMaxLevelAry = {3, 3, 3, 3};
        ModeChoice::CurModeType = mode;
        ABUIManagerDepend::Instance().CloseUI("GUI_CompoundPanel", true);
        BattleStart::StartInterimAnim();
        // The dice come and go.
        run(8);
        if (mode == ModeType::endlessType)
            chooseBuff();
        // With so many hit points neither headquarters should fall while a row is measured. That
        // would end the battle, and fill would throw.
        for (const Army* army : {&battle().player, &battle().enemy})
            army->headquarters->Hp = 1e9f;
        fill();
        // They form up, then meet in the middle.
        run(8);
        battle().ChangeArmyState(battle().player, ArmyStateType::eAttack);
        battle().ChangeArmyState(battle().enemy, ArmyStateType::eAttack);
        run(6);
    }
    ~Melee()
    {
        GUI_GamePanel::Leave();
        run(1);
    }

    // Adds fighters only up to the limit and leaves the standing ones alone, so it can be called
    // again and again in one battle. Between two calls a side may shrink.
    void fill()
    {
        if (!GUI_GamePanel::Get()->LiveBattle())
            throw std::runtime_error("The battle is over, or paused");
        using enum ArmyType;
        constexpr std::array kinds{eArmySword_1, eArmyShooter_2, eArmyMaster_3};
        // The number of fighters picks the kind, so the three take turns: with 4 standing, 4 % 3 =
        // 1 gives eArmyShooter_2.
        while (battle().player.fighters.size() < most)
            battle().armyMaker.CreateArmy(kinds[battle().player.fighters.size() % kinds.size()]);
        while (battle().enemy.fighters.size() < most)
            battle().monterMaker.MoterCreateArmy(kinds[battle().enemy.fighters.size() % kinds.size()]);
    }

private:
    static void chooseBuff()
    {
        // A button that isn't shown is passed over. The second after each one leaves time for the
        // next to appear.
        ScriptHand hand([] { engine::step(); });
        for (const std::string button : {"Root_Buff/AwardList/Content/BuffItem1", "Root_Buff/Btn_EndLessSure",
                                         "Root_BuffDouble/Btn_EndLessSure"}) {
            const std::string path = "GUI_GamePanel:Root_EndLess/" + button;
            if (ScriptHand::isShown(path))
                hand.tap(path);
            run(1);
        }
    }

    static ModeLogicBase& battle() { return *ModeLogicManager::Instance().mCurMode(); }

    const size_t most;
};

void benchMelee(const std::string& name, ModeType mode, const UnseenScreen& picture)
{
    {
        // The inner block ends this battle before the next one is made, since both would use the
        // same current mode.
        Melee battle(60, mode);
        // The refill runs once before each measured second, and its time is part of the average.
        const double tick = measureTick([&] { battle.fill(); });
        const double bareTick = measure([] { Agents::get().step(float(Clock::tick)); });
        report((name + "a tick of 60 against 60; bare: they only walk").c_str(), "ms", tick, bareTick, 0.2);
    }
    const Melee battle(50, mode);
    // Everybody is in sight, as near as that can be.
    Object& camera = Camera::main()->object();
    camera.setPosition(camera.position() + vec3(0, 0, 18));
    compare((name + "a picture of 100 who fight; bare: an empty one").c_str(), longestPicture,
            [&] { picture.draw(); }, [&] { picture.drawNothing(); });
}

// The dearest ground to fight on.
void benchFog(const UnseenScreen& picture)
{
    constexpr int firstFogLevel = 43;
    // The level has to be in place before benchMelee makes its battles. The former one is kept for
    // the rows that follow.
    const int level = std::exchange(PlayerDate::mPlayLevel, firstFogLevel);
    benchMelee("fog: ", ModeType::nomalType, picture);
    PlayerDate::mPlayLevel = level;
}

// More buffs than any run has: all of them, at their highest.
void benchLateWave(const UnseenScreen& picture)
{
    BuffManager& buffs = BuffManager::Instance();
    PlayerDate::mEndLessPlayLevel = 49;
    // Each buff is clicked as often as its own limit allows, so one with a buffMaxCount of 3 is
    // taken three times.
    for (const BuffDate& buff : ArmyManager::Instance().buffDateList)
        for (int i = 0; i < buff.buffMaxCount; ++i)
            buffs.OnClickBuff(buff.buffId);
    benchMelee("all buffs: ", ModeType::endlessType, picture);
    buffs.EveryWeekly();
}

// What battles leave behind must not grow with their number.
void benchGrowth()
{
    // The Melee is a temporary, so each turn starts a battle, fills it and leaves it before the
    // next one begins.
    const auto fight = [](int times) {
        for (int i = 0; i < times; ++i)
            Melee(60).fill();
        run(1);
    };
    // The first two battles pay for what is loaded once and then kept, so that only real growth
    // shows after the other 20.
    fight(2);
    const double objects = double(countObjects());
    const double memory = usedMegabytes();
    fight(20);
    // A row fails only beyond twice its budget: from 1000 objects the budget is 1050, and the
    // bench fails above 2100.
    report("objects after 22 battles; bare: after 2", "", double(countObjects()), objects, objects * 1.05);
    report("memory after 22 battles; bare: after 2", "MB", usedMegabytes(), memory, memory + 2);
}

} // namespace

void benchBattle(const UnseenScreen& picture)
{
    benchMelee("", ModeType::nomalType, picture);
    benchFog(picture);
    benchLateWave(picture);
    benchGrowth();
}
