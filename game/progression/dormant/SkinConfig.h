#pragma once

#include <string>
#include <vector>

#include "game/app/saving/Record.h"

// The records of the skin table. Names and descriptions are keys of texts.

struct SkinLevel
{
    std::string SkinLevelName;
    // From 1.
    int SkinLevelSize = 0;
    std::string AddtionDescribe;
    // The chips that it takes to get there.
    int SkinDebrisNum = 0;

    template <class Visit> void Members(Visit visit)
    {
        visit("SkinLevelName", SkinLevelName);
        visit("SkinLevelSize", SkinLevelSize);
        visit("AddtionDescribe", AddtionDescribe);
        visit("SkinDebrisNum", SkinDebrisNum);
    }
};

// Skins come in families of three: warrior, archer, mage.
struct SkinInfo
{
    static constexpr int kinds = 3;

    int ID = 0;
    std::string SkinName;
    std::string SkinIcon;
    std::vector<SkinLevel> skinLevelList;

    int Kind() const { return ID % kinds; }
    int Family() const { return ID / kinds; }

    template <class Visit> void Members(Visit visit)
    {
        visit("ID", ID);
        visit("SkinName", SkinName);
        visit("SkinIcon", SkinIcon);
        visit("skinLevelList", skinLevelList);
    }
};

// Builds the skin of the same id.
struct SkinChipInfo
{
    int SkinChipID = 0;
    std::string SkinChipName;
    int SkinChipIcon = 0;
    std::string SkinChipDescribe;

    std::string Sprite() const { return "skinchip_" + std::to_string(SkinChipIcon); }

    template <class Visit> void Members(Visit visit)
    {
        visit("SkinChipID", SkinChipID);
        visit("SkinChipName", SkinChipName);
        visit("SkinChipIcon", SkinChipIcon);
        visit("SkinChipDescribe", SkinChipDescribe);
    }
};

// Of a level: "#RRGGBB" for its name and for the plate behind it.
struct SkinColours
{
    std::string name;
    std::string plate;

    template <class Visit> void Members(Visit visit)
    {
        visit("name", name);
        visit("plate", plate);
    }
};
