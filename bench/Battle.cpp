#include "bench/Bench.h"
#include "bench/Picture.h"
#include "bench/Rows.h"
#include "bench/Run.h"
#include "engine/field/Agents.h"
#include "engine/render/Camera.h"
#include "game/Common.h"
#include "game/army/buildings/GuardTowerBase.h"
#include "game/battle/ModeLogicManager.h"
#include "game/data/troops/ArmyLevels.h"
#include "tools/footprint.h"

namespace {

// A battle in which both sides always have that many fighters.
class EndlessBattle
{
public:
    explicit EndlessBattle(size_t most) : most(most)
    {
        ArmyLevels::itemMaxLevelAry = {3, 3, 3, 3};
        ModeLogicManager::Instance().StartGame(ModeType::nomalType);
        run(1);
        for (const Army* army : {&battle().player, &battle().enemy})
            army->headquarters->Hp = 1e9f;
        fill();
        // They form up, then meet in the middle.
        run(8);
        battle().ChangeArmyState(battle().player, ArmyStateType::eAttack);
        battle().ChangeArmyState(battle().enemy, ArmyStateType::eAttack);
        run(6);
    }
    ~EndlessBattle() { ModeLogicManager::Instance().ExitGame(); }

    void fill()
    {
        using enum ArmyType;
        constexpr std::array kinds{eArmySword_1, eArmyShooter_2, eArmyMaster_3};
        while (battle().player.fighters.size() < most)
            battle().armyMaker.CreateArmy(kinds[battle().player.fighters.size() % kinds.size()]);
        while (battle().enemy.fighters.size() < most)
            battle().monterMaker.MoterCreateArmy(kinds[battle().enemy.fighters.size() % kinds.size()]);
    }

private:
    static ModeLogicBase& battle() { return *ModeLogicManager::Instance().mCurMode(); }

    const size_t most;
};

// What battles leave behind must not grow with their number.
void benchGrowth()
{
    const auto fight = [](int times) {
        for (int i = 0; i < times; ++i)
            EndlessBattle(60).fill();
        run(1);
    };
    fight(2);
    const double objects = double(countObjects());
    const double memory = usedMegabytes();
    fight(20);
    report("objects after 22 battles; bare: after 2", "", double(countObjects()), objects, objects * 1.05);
    report("memory after 22 battles; bare: after 2", "MB", usedMegabytes(), memory, memory + 2);
}

} // namespace

void benchBattle(const BenchPicture& picture)
{
    {
        EndlessBattle battle(60);
        const double tick = measureTick([&] { battle.fill(); });
        const double bareTick = measure([] { Agents::get().step(float(Clock::tick)); });
        report("a tick of 60 against 60; bare: they only walk", "ms", tick, bareTick, 0.33);
    }
    {
        const EndlessBattle battle(50);
        // Everybody is in sight, as near as that can be.
        Object& camera = Camera::main()->object();
        camera.setPosition(camera.position() + vec3(0, 0, 18));
        compare(
            "a picture of 100 who fight; bare: an empty one", BenchPicture::longest, [&] { picture.draw(); },
            [&] { picture.drawNothing(); });
    }
    benchGrowth();
}
