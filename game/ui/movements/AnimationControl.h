#pragma once

#include <functional>
#include <span>
#include <string>
#include <vector>

#include "engine/core/Ease.h"
#include "engine/core/Math.h"
#include "game/app/core/Single.h"
#include "game/ui/movements/PanelAnimType.h"
#include "game/ui/movements/PopUp.h"

namespace engine {
class Image;
class Object;
class Text;
} // namespace engine

// The movements that windows, cards, buttons and numbers share. Each starts at once, beside whatever still
// moves the same objects, and ends on exact values. Its callback, where one is given, runs once; not if the
// objects were destroyed meanwhile. All of them stand still at time scale 0.
class AnimationControl : public Monsigle<AnimationControl>
{
public:
    using Action = std::function<void()>;

    void read(const pugi::xml_node& node) override;

    // --- windows of the hub: the content moves, the mask behind it darkens the rest
    // Only Panel_CenterScale reports the end of both ways, Panel_LeftInLeftOut that of showing.
    void P_ShowHidePanelRoot(bool isShow, engine::Object& Root_scale, engine::Image& Img_mask,
                             engine::Object& ui_compoment, PanelAnimType animType, Action callBack = {});
    // The first row slides in and unfolds, the others follow it one by one. Only showing is reported.
    void P_PanelLeftInLeftOutWithScale(bool isShow, engine::Object& Root_scale,
                                       std::span<engine::Object* const> Trans, engine::Image& Img_mask,
                                       engine::Object& ui_compoment, Action callBack = {});

    // --- cards of the merge board
    // A card that the game puts into a slot, and one that the player does.
    void SinglePlaceAnim(engine::Object& trans, Action callBack = {});
    void PlaceItemAnim(engine::Object& trans, Action callBack = {});
    // Back to the place in its slot.
    void RestoreAnim(engine::Object& trans, Action callBack = {});
    void MoveToTarget(engine::Object& trans, engine::vec3 targetPos, Action callBack = {});
    // The first card flies onto the second and vanishes. The callback runs when it lands, settled once the
    // second one has stopped pulsing and may merge again.
    void CompositeAnim(engine::Object& originTrans, engine::Object& targetItem, bool isAuto, Action callBack,
                       Action settled = {});
    // The same, but both cards fly to a place where they meet.
    void WaitToComposite(engine::Object& originTrans, engine::Object& targetItem, engine::vec3 targetPos,
                         Action callBack, Action settled = {});

    // --- texts
    // An amount of coins that rises from a card by so many units of the world and fades.
    void AddCoinsTxtAnim(engine::Image& txtTransImg, engine::Text& txtTrans, Action callBack, float offsetY);
    // A coin counter that gains or loses an amount in five steps, after the coins have flown.
    void P_TextContentUpAnimStr(engine::Text& textStr, bool isAdd, const std::string& startCount,
                                const std::string& growCount, Action callBack = {});
    // Counts up in tenths. The last number may be a little above the end; the callback writes the exact one.
    void P_TextContentUpAnimInt(engine::Text& textStr, float startCount, float endCount, Action callBack);
    // One at a time; others are dropped meanwhile.
    void P_ShowHintInfoAnim(engine::Text& txtHint, engine::Object& substrateHint, engine::Colour color);
    // Red words that rise from a height of the world by so many units, and fade.
    void P_HintTransAnim(engine::Text& txt, float startPosY, float floatY, float timer);

    // --- buttons and icons
    // The first one pops, the second one pulses. The callback runs in between.
    void P_LargenAnimTwo(engine::Object& trans, engine::Object& trans1, Action callBack = {});
    // To scaleBig, or a little smaller if not isBig, then back. The callback runs at the turn.
    void P_LargenSmallAnim(engine::Object& trans, bool isBig, Action callBack, float timer, float scaleBig);
    // Squashes a counter into which coins fall.
    void AddCoinsAni(engine::Object& trans, Action callBack = {});
    // Grows to full size or shrinks to nothing.
    void P_NormalScale(engine::Object& trans, bool isLargen, float timer, Action callBack = {});
    void P_ScaleFixed(engine::Object& trans, float fixedValue, float timer);
    void P_ChangeColor(engine::Image& img, engine::Colour color);

    // --- the frame of the merge board, with its buttons for parcels, automatic merging and double income
    void DirectIntoShrinkState(engine::Object& express, engine::Object& autoBtn, engine::Object& doubleBtn,
                               engine::Object& Root_scale, engine::vec3 targetPos);
    void P_ScaleShopAnim(engine::Object& Root_scale, engine::vec3 Btn_CompoundOriginPos,
                         Action callBack = {});
    // Brings the frame and its buttons back; the frame ignores its own button until the callback.
    void P_ScaleToPosAnim(engine::Object& express, engine::Object& autoBtn, engine::Object& doubleBtn,
                          engine::Object& Root_scale, Action callBack);

private:
    struct Beat
    {
        float scale;
        float seconds;
        engine::Ease ease = engine::Ease::OutQuad;
    };
    using Target = engine::Handle<engine::Object>;

    engine::Routine Pulse(Target trans, std::vector<Beat> beats, Action callBack);
    engine::Routine FollowRows(std::vector<Target> rows, Action callBack);
    engine::Routine CountCoins(engine::Handle<engine::Text> text, bool isAdd, std::string from,
                               std::string change, Action callBack);
    engine::Routine CountUp(engine::Handle<engine::Text> text, float from, float to, Action callBack);
    engine::Routine RestoreFrame(Target express, Target autoBtn, Target doubleBtn, Action callBack);

    engine::Curve slideInCurve;
    PopUp hint;
};
