/*
 * Fills a row with what LevelDateManger knows of one expedition. InitInfo reads everything anew
 * and hands it to three helpers, for the words, the state and the reward, so it can be called
 * again after each change. Nothing is remembered between calls.
 */
#include "game/progression/expeditions/MerItem.h"

#include "engine/gui/Image.h"
#include "engine/gui/controls/Button.h"
#include "engine/gui/text/Text.h"
#include "game/app/core/Global.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/progression/expeditions/LevelDateManger.h"
#include "game/ui/showSprite.h"

static std::string timeText(int seconds)
{
    return speaksChinese() ? Global::FormatIntToStringDateValueTask(seconds)
                           : Global::FormatEnIntToStringDateValueTask(seconds);
}

void MerItem::InitInfo() const
{
    const LevelDateManger& missions = LevelDateManger::Instance();
    showSprite(row.get("Content/Tile/Icon"), missions.Icon(LevelId));
    ShowWords(missions.Mission(LevelId));
    ShowState(missions.Mission(LevelId));
    ShowReward(missions.GetJiangli(LevelId));
}

void MerItem::ShowWords(const LevelDate& mission) const
{
    const std::string& name = speaksChinese() ? mission.LevelName : mission.EnLevelName;
    // The stage stands behind the name, as in "Name ( 2 )".
    row.get<Text>("Content/titleName").setText(name + " ( " + std::to_string(mission.levelCount) + " )");
    row.get<Text>("Content/matter").setText(speaksChinese() ? mission.LevelMiaoshu : mission.EnLevelMiaoshu);
    // The time of the whole stage; what is left of it stands with the progress bar.
    row.get<Text>("Content/tasktime").setText(timeText(mission.EndTime));
}

void MerItem::ShowState(const LevelDate& mission) const
{
    // These and the start button exclude each other: a returned expedition has to be claimed
    // before it can start again.
    for (const char* path : {"Gold", "Content/GetButton", "Content/AdverButton"})
        row.get(path).setActive(mission.IsLingqu);
    row.get<Button>("Content/AdverButton")
        .setInteractable(LevelDateManger::Instance().MayDouble(LevelId));
    row.get("Content/StartButton").setActive(!mission.IsLingqu && !mission.Is_start);
    row.get("Content/Progress").setActive(mission.Is_start);
    // With 45 of 60 seconds left, a quarter of the bar is filled. EndTime must not be 0 here.
    row.get<Image>("Content/Progress/bar").setFill(1 - float(mission.levelTime) / float(mission.EndTime));
    row.get<Text>("Content/Progress/CurCount").setText(timeText(mission.levelTime));
}

void MerItem::ShowReward(const ExpeditionReward& reward) const
{
    const Object& pictures = row.get("Content/award/ImgContent");
    pictures.get("Image1").setActive(!reward.heroKind);
    pictures.get<Text>("Image1/Text").setText(std::to_string(reward.amount));
    pictures.get("Image2").setActive(reward.hasTicket);
    pictures.get("Image3").setActive(reward.heroKind.has_value());
    // Set for coins as well, where the picture is hidden and CardSprite falls back to kind 0.
    showSprite(pictures.get("Image3"), reward.CardSprite());
    pictures.get<Text>("Image3/Text").setText(reward.LevelsText());
}
