#pragma once

#include <cstdint>
#include <functional>
#include <memory>

#include "game/app/panels/UIBase.h"
#include "game/data/coins/BattleCoins.h"
#include "game/result/BattleResult.h"

class ResultLayout;

// The result of a battle. What it pays and shows is up to a ResultLayout for each kind of result; the panel
// picks one, and knows the ways out.
class GUI_EndPanel : public UIBase
{
public:
    GUI_EndPanel();
    ~GUI_EndPanel() override;

    static void Connect();
    static void Open(const BattleResult& result);

    void Init() override;
    void Run(float SecTime) override;

    // --- for its layouts
    // What a normal battle with this result pays.
    int mEndBaseCoinCount() const;
    // Coins that the player has got fly from there to the battle's counter before he leaves.
    void FlyCoinsThen(int64_t count, engine::vec3 from, std::function<void()> leave);
    // To the hub, where the coins fly in that no counter has shown yet, or straight into the next battle.
    // Whichever comes first is the only one.
    void EndBack(int64_t unseenCoins = 0);
    void StartNextBattle();

private:
    struct Layouts;

    void Begin(const BattleResult& result);
    static void LeaveBattle();

    const BattleCoins coins;
    std::unique_ptr<Layouts> layouts;
    ResultLayout* layout = nullptr;
    BattleResult result;
    bool isEnd = false;
};
