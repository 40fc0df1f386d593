#pragma once

#include <array>
#include <string>
#include <vector>

#include "game/app/saving/Record.h"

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

// A number in a description.
struct BuffNumber
{
    // "percent" is buffNum for each stack, "amount" is buffIntNum, and "battle" is what buffValues says at
    // the same place. A "count" starts from a value and grows with each stack.
    std::string is;
    float from = 0;
    float each = 1;

    template <class Visit> void Members(Visit visit)
    {
        visit("is", is);
        visit("from", from);
        visit("each", each);
    }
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
    // Sprites: of its category, of whom it is for, and its own.
    std::string buffSprite;
    std::string typeSpreteName;
    std::string buffNameSprite;
    int buffCount = 0;
    int buffMaxCount = 0;
    // Taken, and not used up yet.
    bool buffRestrict = false;
    // It raises health.
    bool is_hp = false;
    // Those of "buff-tip-…" and "buff-more-…", by their places.
    std::vector<BuffNumber> numbers;
    // It is offered only to those who pinned its category.
    bool isForPinned = false;

    // Whether it may still be offered.
    bool GetShow() const { return buffCount < buffMaxCount; }
    enum class Grant
    {
        Single = 1,
        Double,
    };
    void AddBuffCount(Grant grant);

    // In the player's language: its name, and its category's name and description.
    std::string Name() const;
    std::string buffTypeName() const;
    std::string buffTypeString() const;

    // What it does with the stacks that the player has.
    std::string GetMytip() const;
    // What one more of it does; an owned one tells only what is added.
    std::string GetBuffIntroduce(bool isOwned) const;

    // As an owned one is stored, with all that a card shows of it.
    Json Stored() const;

    template <class Visit> void Members(Visit visit)
    {
        visit("BuffName", BuffName);
        visit("buffId", buffId);
        visit("buffType", buffType);
        visit("buffNum", buffNum);
        visit("buffIntNum", buffIntNum);
        visit("buffSprite", buffSprite);
        visit("typeSpreteName", typeSpreteName);
        visit("buffNameSprite", buffNameSprite);
        visit("buffCount", buffCount);
        visit("buffMaxCount", buffMaxCount);
        visit("buffRestrict", buffRestrict);
        visit("is_hp", is_hp);
        visit("numbers", numbers);
        visit("isForPinned", isForPinned);
    }

private:
    // What the numbers are with the stacks that the player has.
    std::array<float, 3> Values() const;
};
