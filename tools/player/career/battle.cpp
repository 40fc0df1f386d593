/*
 * Plays a battle by tapping on its screen, with a Commander whose decisions end as taps on
 * buttons. IsEnd of the mode is true while the battle still goes on, and isDecided and isFighting
 * are built on that. startBattle comes first, then fight, which returns once a result panel is
 * seen, then takeResult.
 */
#include "tools/player/career/battle.h"

#include <stdexcept>

#include "game/Common.h"
#include "game/battle/ModeLogicManager.h"
#include "game/data/PlayerDate.h"
#include "game/result/boxes/EndBoxes.h"
#include "tools/player/Commander.h"
#include "tools/player/career/Hand.h"

namespace {

// Whoever sees no end after so many seconds has a battle that can't be decided.
constexpr float longest = 1200;

const std::string victory = "GUI_EndPanel:Succeed";

class TappingCommander : public Commander
{
public:
    TappingCommander(ModeLogicBase& battle, Hand& hand) : Commander(battle), hand(hand) {}

private:
    void Enlist(ArmyType type) override
    {
        // The button's number is the place of the type in mItemList: the third type there is
        // createarmyitem2.
        const auto card = std::ranges::find(PlayerDate::mItemList, int(type)) - PlayerDate::mItemList.begin();
        hand.TryTap("GUI_GamePanel:CreateList/BG/Content/createarmyitem" + std::to_string(card));
    }

    void Command(ArmyStateType state) override
    {
        const std::string stance = state == ArmyStateType::eAttack ? "Btn_Attack" : "Btn_Guard";
        hand.TryTap("GUI_GamePanel:CreateList/GameState/" + stance);
    }

    Hand& hand;
};

bool seesResult()
{
    return Hand::Sees(victory) || Hand::Sees("GUI_EndPanel:Failed");
}

void openBoxes(Hand& hand)
{
    // As long as Item0 shows its key no video is needed. Without it he watches one before each
    // further box, and stops when there is none.
    for (int box = 0; box < EndBoxes::BoxNumber; ++box) {
        if (!Hand::Sees(victory + "/Key/Item0/Key")) {
            hand.AwaitReach(victory + "/Btn_Normal");
            if (!hand.TryVideo(victory + "/Btn_Key"))
                break;
        }
        hand.Press(victory + "/BoxList/Item" + std::to_string(box));
    }
    hand.Press(victory + "/Btn_Normal");
}

} // namespace

bool isFighting()
{
    return ModeLogicManager::Instance().isGaming() && !isDecided();
}

bool isDecided()
{
    const ModeLogicBase* const battle = ModeLogicManager::Instance().mCurMode();
    // Without a mode nothing is decided, so null gives false.
    return battle && !battle->IsEnd;
}

void fight(Hand& hand)
{
    // Needs a current mode, as it is not checked for null.
    ModeLogicBase& battle = *ModeLogicManager::Instance().mCurMode();
    TappingCommander commander(battle, hand);
    while (!seesResult()) {
        while (isFighting()) {
            if (battle.clock.now > longest)
                throw std::runtime_error("the battle has no end");
            commander.Run();
            hand.Wait(float(Clock::tick));
        }
        // A decided battle may go on, so either a new fight or the result ends the wait.
        hand.Await("the battle's result", [] { return isFighting() || seesResult(); });
    }
}

void takeResult(Hand& hand)
{
    hand.Wait(1);
    if (Hand::Sees(victory))
        openBoxes(hand);
}
