#pragma once

#include <string>

#include "game/data/Record.h"

// The groups that strengthenings of the endless mode belong to.
enum class Bufftype
{
    commonBuff,
    makeupBuff,
    ArcheryBuff,
    CaptainOfWarBuff,
    CombatBasedBuff,
    UnlimitedCallsBuff,
    SpellBasisBuff,
    logisticsBuff,
    MiningBaseBuff,
    BossBuff,
};

// A strengthening of the endless mode. It is known by its Chinese name, in the tables and in what is stored;
// players read "buff-name-…" in their language.
struct BuffDate
{
    std::string BuffName;
    int buffId = 0;
    Bufftype buffType = Bufftype::commonBuff;
    // What one stack of it is worth: a share, or a whole amount.
    float buffNum = 0;
    int buffIntNum = 0;
    std::string buffSprite;
    int buffCount = 0;
    int buffMaxCount = 0;
    // Taken, and not used up yet.
    bool buffRestrict = false;

    // Whether it may still be offered.
    bool GetShow() const { return buffCount < buffMaxCount; }
    // Takes one more, or two at once.
    void AddBuffCount(int count);

    // What it does with the stacks that the player has.
    std::string GetMytip() const;
    // What one more of it does; an owned one tells only what is added.
    std::string GetBuffIntroduce(bool isOwned) const;

    template <class Visit> void Members(Visit visit)
    {
        visit("BuffName", BuffName);
        visit("buffId", buffId);
        visit("buffType", buffType);
        visit("buffNum", buffNum);
        visit("buffIntNum", buffIntNum);
        visit("buffSprite", buffSprite);
        visit("buffCount", buffCount);
        visit("buffMaxCount", buffMaxCount);
        visit("buffRestrict", buffRestrict);
    }
};
