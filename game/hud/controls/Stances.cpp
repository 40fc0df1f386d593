#include "game/hud/controls/Stances.h"

#include "engine/anim/Animator.h"
#include "game/app/Hooks.h"
#include "game/battle/ModeLogicBase.h"
#include "game/hud/GUI_GamePanel.h"
#include "game/ui/InputArea.h"

// From this step on the tutorial has taught to attack, and so to defend again.
static constexpr int attackTaught = 6;

Stances::Stances(GUI_GamePanel& panel)
    : HudPart(panel), track(panel.resource->get("CreateList/GameState/Stances")),
      Btn_Guard(panel.resource->get("CreateList/GameState/Btn_Guard")),
      Btn_Attack(panel.resource->get("CreateList/GameState/Btn_Attack"))
{
    InputArea::AttachGUIOnClick(panel, "CreateList/GameState/Btn_Guard", [this] {
        if (Hooks::get().tutorial.mCurtTutorialStep() >= attackTaught)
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
        const bool isChosen = (button == &Btn_Guard) == (armyStateType == ArmyStateType::eGuard);
        button->get("On").setActive(isChosen);
        button->get("Off").setActive(!isChosen);
    }
}
