/*
 * Taps each start button of the hub while the battle factory builds a battle that throws midway,
 * then checks that the player is back on the open hub with stamina, tickets and the endless count
 * as if nothing had been tried. Then the real factory is connected and the same button has to
 * start a battle.
 */
#include "game/app/ModeChoice.h"
#include "game/battle/ModeLogicManager.h"
#include "game/battle/field/Battlefield.h"
#include "game/data/endless/EndlessTickets.h"
#include "game/data/stamina/VitManager.h"
#include "game/modes/makeBattle.h"
#include "game/modes/normal/ModeLogic_1.h"
#include "tests/game/hub/HubTest.h"

namespace {

// Something of it is missing, which shows only once the rest stands.
struct HalfABattle : ModeLogic_1
{
    using ModeLogic_1::ModeLogic_1;

    void StartGame() override
    {
        // The crystal comes before the throw, so the failure leaves a started battle to clear
        // away, not an empty one.
        Battlefield::CreateEnemyCrystal(player, Terms());
        throw std::runtime_error("there is no other half");
    }
    static std::unique_ptr<ModeLogicBase> Make(ModeType, BattleView& view)
    {
        return std::make_unique<HalfABattle>(view);
    }
};

// Two of the modes share one button, so the test also has to set CurModeType.
struct Road
{
    ModeType mode;
    const char* button;
};

} // namespace

class FailedStartTest : public HubTest, public testing::WithParamInterface<Road>
{
};

TEST_P(FailedStartTest, LeadsHomeWithAllThatWasPaid)
{
    Start();
    Leave();
    PlayerDate::mPlayLevel = PlayerDate::EndlessLimitLevelMin + 2;
    ModeChoice::CurModeType = GetParam().mode;
    ComeBack(BattleOutcome::GivenUp, 1);
    const ModeLogicManager& battles = ModeLogicManager::Instance();
    const VitManager& stamina = VitManager::Instance();

    ModeLogicManager::Connect(HalfABattle::Make);
    expectErrors(1);
    Tap(GetParam().button);
    Run(4);
    EXPECT_TRUE(GUI_CompoundPanel::Get()->IsOpen());
    EXPECT_FALSE(ScriptHand::isShown("GUI_InterimPanel:Img_interim"));
    EXPECT_FALSE(battles.isGaming());
    // Full stamina and tickets mean that a price taken at the tap has been given back.
    EXPECT_EQ(stamina.CurrentPlayerVit(), VitManager::MaxVit);
    EXPECT_EQ(EndlessTickets::Owned(), EndlessTickets::MaxTicket);
    EXPECT_EQ(PlayerDate::mPlayEndLessCount, 0);

    ModeLogicManager::Connect(makeBattle);
    Tap(GetParam().button);
    Run(4);
    EXPECT_TRUE(battles.isGaming());
    ModeLogicManager::Instance().ExitGame();
}

INSTANTIATE_TEST_SUITE_P(Each, FailedStartTest,
                         testing::Values(Road{ModeType::nomalType, "Root_Bottom/Buttom/Btn_startGame"},
                                         Road{ModeType::rewardType, "Root_Bottom/Buttom/Btn_startGame"},
                                         Road{ModeType::endlessType, "Root_Bottom/Buttom/Btn_Endless"}));
