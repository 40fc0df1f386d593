#pragma once

#include <array>
#include <vector>

#include "game/app/core/Single.h"
#include "game/app/saving/StoredInt.h"
#include "game/army/ArmyType.h"
#include "game/data/endless/BuffDate.h"
#include "game/modes/endless/buffs/Buff.h"

// What an endless run has gathered, and where it goes back to when it is lost. Every change is stored at
// once, so that a run can be left at any moment.
class BuffManager : public Single<BuffManager>
{
public:
    BuffManager() { Init(); }
    // Reads what is stored. What makes no sense in it is dropped.
    void Init();

    // --- for the battle; a buff that isn't owned is worth 0
    const BuffDate* Owned(Buff buff) const { return slots[size_t(buff)]; }
    int Count(Buff buff) const;
    // What all its stacks are worth: its share, and its whole amount.
    float Share(Buff buff) const;
    int Amount(Buff buff) const;
    // Spends a buff that works once; false when there is none to spend.
    bool Spend(Buff buff);
    static bool IsSpent(const BuffDate& owned);

    // --- owned buffs, the one with the most stacks first
    const std::vector<BuffDate>& PlayBuffDate() const { return owned; }
    const BuffDate* GetBuffPlayDate(int id) const;
    // So many more stacks of it may be had.
    bool HasRoom(const BuffDate& buff, int stacks) const;
    // One more stack. An unknown id adds nothing.
    void OnClickBuff(int id);
    // The same for a boss buff, which is not offered again in this run.
    void BossBuffRemove(int id);
    const std::vector<int>& bossBuffNumList() const { return bossBuffs; }
    // Every grant counts twice.
    bool Is_buffShuang = false;

    // --- up to two categories that every offer has a card of
    const std::vector<Bufftype>& everyList() const { return pins; }
    bool MayPin(Bufftype category) const;
    // The first pin takes slot 0, whichever is named. False for one that may not be pinned.
    bool addBuffList(Bufftype category, int slot);

    // --- the army that goes on to the next level
    const std::vector<ArmyType>& usePlayList() const { return army; }
    void SavePlayType(std::vector<ArmyType> alive);

    // --- a choice that is due, and is still there when the run is left before its confirmation
    static void SaveLevelCleared();
    static bool IsLevelCleared();
    // A video has bought one more card, which isn't taken yet.
    static inline StoredInt extraCards{"EndlessExtraCard", {.most = 1}};

    // --- the checkpoint
    // Moves it to the decade of the current level.
    static void SaveNext();
    static int savebuffLevel();
    // The last level of its decade.
    static int GetNextNum();
    // The level at which the last decade was won; 1 before the first.
    static int dangqianguanqia();

    // The current level ends a decade, which is won: buffs, pins and events go, the army stays.
    void EndDecade();
    // The run is lost or given up: back to the first level of its decade with nothing, for a new ticket.
    void CleanStart();
    // A new season: back to level 1 with nothing.
    void EveryWeekly();

private:
    void CleanBuff();
    void StartOverAt(int level);
    void WujinStart();
    void EveryBuff();
    void Save() const;

    std::vector<BuffDate> owned;
    std::array<const BuffDate*, buffSlots> slots{};
    std::vector<Bufftype> pins;
    // Ids of the boss buffs that are still to be had.
    std::vector<int> bossBuffs;
    std::vector<ArmyType> army;
};
