#pragma once

#include <functional>

#include "game/hud/Fading.h"
#include "game/hud/HudPart.h"
#include "game/progression/tutorial/Spotlight.h"

class TutorialMask;

// Steps 1 to 4: recruit, attack, watch; and the reminder to go on recruiting. As one more part of the battle
// screen it hears what the player does with the real controls. Its waits are the battle's.
class BattleLesson : public HudPart
{
public:
    BattleLesson(UIBase& tutorial, GUI_GamePanel& screen, TutorialMask& mask);

    void Step1();
    void SkipIntro();
    // Each tick, also while the battle stands still.
    void UpdateReminder();
    // The battle is over, in whichever step.
    void End();

private:
    void StanceChosen(ArmyStateType stance) override;
    void Recruited(int uiId) override;

    void Step2();
    void OnClickStep2Item0();
    void OnClickStep2Item1();
    void ExitStep2();
    void Step3();
    void OnClickStep3Attack();
    void Step4();
    void ExitStep4();

    void ExitStep4ShowStep2Creste();
    void OnClickReminderItem0();
    void OnClickReminderItem1();

    void CreateArmy(int uiId) const;
    void After(float seconds, std::function<void()> action) const;

    TutorialMask& mask;
    engine::Object& root;
    Spotlight miner;
    Spotlight warrior;
    Spotlight attack;
    Fading minerDes;
    Fading warriorDes;
    Fading watch;

    bool isStartStep1 = false;
    bool mStep2ClickItem0 = false;
    bool isShowExitStep4ShowStep2Create = false;
    bool isClickExitStep4ShowStep2CreateItem1 = false;
};
