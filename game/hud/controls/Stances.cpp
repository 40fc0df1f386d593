/*
 * Turns presses on two buttons into the army state of the player and lights the one that holds. A
 * press goes through OnClickChangeArmyState, which tells the other HUD parts, changes the battle
 * and then redraws with Show. ReSetGame redraws for guard but does not touch the battle.
 */
#include "game/hud/controls/Stances.h"

#include "engine/anim/Animator.h"
#include "game/battle/ModeLogicBase.h"
#include "game/data/TutorialProgress.h"
#include "game/hud/GUI_GamePanel.h"
#include "game/ui/InputArea.h"

Stances::Stances(GUI_GamePanel& panel)
    : HudPart(panel), track(panel.resource->get("CreateList/GameState/Stances")),
      Btn_Guard(panel.resource->get("CreateList/GameState/Btn_Guard")),
      Btn_Attack(panel.resource->get("CreateList/GameState/Btn_Attack"))
{
    InputArea::AttachGUIOnClick(panel, "CreateList/GameState/Btn_Guard", [this] {
        // In the first battle a press on guard does nothing, while attack still works.
        if (!TutorialProgress::isFirstBattle())
            OnClickChangeArmyState(ArmyStateType::eGuard);
    });
    InputArea::AttachGUIOnClick(panel, "CreateList/GameState/Btn_Attack",
                                [this] { OnClickChangeArmyState(ArmyStateType::eAttack); });
}

void Stances::ReSetGame()
{
    Show(ArmyStateType::eGuard);
}

void Stances::ShowStateImg(bool isShow)
{
    for (Object* object : {&track, &Btn_Guard, &Btn_Attack})
        object->setActive(isShow);
}

void Stances::OnClickChangeArmyState(ArmyStateType armyStateType)
{
    ModeLogicBase* battle = panel.LiveBattle();
    if (!battle)
        return;
    Object& button = armyStateType == ArmyStateType::eGuard ? Btn_Guard : Btn_Attack;
    button.component<Animator>()->play("Chosen");
    // Told before the check for a change, so a repeated press on the present stance is reported
    // too: StanceHints then hides its attack hint and starts its camera count again.
    panel.Tell(&HudPart::StanceChosen, armyStateType);
    if (battle->player.armyStateType == armyStateType)
        return;
    UIBase::PlayBtnSound();
    battle->ChangeArmyState(battle->player, armyStateType);
    Show(armyStateType);
}

void Stances::Show(ArmyStateType armyStateType)
{
    for (Object* button : {&Btn_Guard, &Btn_Attack}) {
        // For eAttack, Btn_Attack compares false with false and is lit; Btn_Guard compares true
        // with false and is not.
        const bool isChosen = (button == &Btn_Guard) == (armyStateType == ArmyStateType::eGuard);
        button->get("On").setActive(isChosen);
        button->get("Off").setActive(!isChosen);
    }
}
