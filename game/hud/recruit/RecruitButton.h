#pragma once

#include "game/army/ArmyType.h"
#include "game/battle/troops/RecruitQueue.h"

namespace engine {
class Image;
class Object;
class Text;
} // namespace engine

class GUI_GamePanel;
class ModeLogic_endless;

// One of the four buttons in the recruit bar, that of the miners among them: the kind's price, how many of it
// are on their way, and whether another one can be had.
class RecruitButton
{
public:
    // uiId is the kind's place on the board.
    RecruitButton(GUI_GamePanel& panel, int uiId);
    RecruitButton(const RecruitButton&) = delete;

    // A battle begins.
    void StartGame();
    // Each tick.
    void Refresh(const RecruitQueue& recruits, bool isBuff);
    void ReliveGame();
    // The level and the price that an endless run has come to. Without room for a miner his button says so.
    void UpdateText(ModeLogic_endless& battle);
    void OnClickCreateBtn();

private:
    void OnPressCreateBtn();
    void OnClickCancelBtn();
    void Refuse(RecruitQueue::Refusal refusal);
    void ShowMinerLimit();
    void ShowTerms(int level, int price);
    void SetColorItem(engine::Colour colour);
    void UpdateMaskAnim(const RecruitQueue& recruits);
    void UpdateTipsNew();
    void ShowIcon(int level);
    int Heads() const;
    void ShowGift();

    GUI_GamePanel& panel;
    const int mUIId;
    const ArmyType type;
    engine::Object& item;
    engine::Image& mIcon;
    engine::Image& Img_Mask;
    engine::Text& Txt_Time;
    engine::Text& Txt_Price;
    engine::Text& Txt_Count;
    engine::Object& mCountBg;
    engine::Object& Btn_Cancel;
    engine::Object& mTipsNew;
    engine::Object& limit;
    engine::Object& _effBuff;

    // The badge of the last heroes that came for nothing.
    engine::Object* gift = nullptr;
    // The player has come far enough for this kind.
    bool isClick = false;
};
