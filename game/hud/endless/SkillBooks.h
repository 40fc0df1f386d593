#pragma once

#include <vector>

#include "engine/core/Handle.h"
#include "game/hud/endless/EndLessItem.h"

class BuffDescription;
class EndlessTutorial;
class GUI_GamePanel;
enum class Bufftype;

// The buffs that a run owns, and the two categories that the player can pin for a video. The battle waits
// while he reads.
class SkillBooks
{
public:
    SkillBooks(GUI_GamePanel& screen, BuffDescription& description, EndlessTutorial& tutorial);

    // Without a movement, for a new battle.
    void Hide();

private:
    enum class Page
    {
        Owned,
        Equip,
    };

    void OnClickEndLessSkillBtn();
    void OnClickCloseSkillBtn();
    void TurnTo(Page next);
    void ShowPage() const;
    void UpdateSkillItemShow();
    void AddOwnedCard();

    void UpdateDesConfig() const;
    void OnClickConfigCheckBtn(int slot, const char* event);
    void ClickCategory(Bufftype category);
    void VideoSucceedDesSureAd(Bufftype category);

    GUI_GamePanel& screen;
    BuffDescription& description;
    EndlessTutorial& tutorial;
    engine::Object& Root_Skill;
    engine::Object& Root_Info;
    std::vector<EndLessItem> List_CurSkillHaveItem;

    // They open where they were closed.
    Page page = Page::Owned;
    bool isClickShowRootSkill = false;
    double openedAt = 0;
    // The slot that the next pin goes to.
    int mClickConfigItemId = 0;
};
