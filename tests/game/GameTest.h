#pragma once

#include "engine/Engine.h"
#include "engine/assets/Bundle.h"
#include "game/data/levels/LevelAttack.h"
#include "game/main/script/ScriptHand.h"
#include "tests/Common.h"

// The whole game, without a window and with a fresh profile.
class GameTest : public testing::Test
{
public:
    // That of the merge board, in a game that runs.
    static void StopIncome();
    static void Run(float seconds);
    static int64_t Coins();
    // The first level of that kind from there on, so that no test depends on the table's order.
    static int LevelOf(LevelAttackType type, int from = 1);

protected:
    void SetUp() override;
    void TearDown() override;

    // Shows the loader, with the bundles of that folder.
    void Launch(const std::string& assets) const;
    // The game asks for it once, at its launch.
    virtual const char* DeviceLanguage() const { return "en"; }
    // What the merge board brings by itself, coins and free cards. Most tests would rather count without it.
    enum class Income
    {
        Stopped,
        Flows,
    };

    // From the loader to the main scene.
    static void Start(Income income = Income::Stopped);
    // Where a player sees the object. Fails when there is nothing to see.
    static void Tap(const std::string& path);

    ScriptHand hand{[] { step(); }};

private:
    engine::AssetSource& assetsBefore = engine::AssetSource::get();
};
