#pragma once

#include <vector>

#include "engine/core/Handle.h"
#include "game/app/host/VideoOffer.h"
#include "game/progression/expeditions/LevelDateManger.h"
#include "game/progression/expeditions/MerItem.h"

class MenuWindow;

// The task window's second tab: the expeditions, and the two ways to claim what they bring.
class ExpeditionList : public engine::Tracked
{
public:
    ExpeditionList(MenuWindow& window, engine::Object& content);

    // The tab comes into view.
    void merItemEnter();

private:
    void AddRow(MenuWindow& window, int id);
    void OnClickGetAwardTask(int id);
    void OnClickAdverTask(int id);
    void OnAwardBtnClick();
    void GetMerAwardSucceed(int id);
    bool Claim(int id, LevelDateManger::Share share);
    void ShowAwardContent(const ExpeditionReward& reward);
    void UpateImg_Origin(const ExpeditionReward& reward);
    void OfferVideo(int id) const;

    engine::Object& content;
    engine::Object& AwardPanel;
    engine::Object& Img_origin;
    std::vector<MerItem> merList;
    // The expedition whose reward the popup shows.
    int merItemID = 1;
    // What the video that was last asked for would bring.
    VideoOffer video{};
};
