/*
 * Keeps what the player carries through a run: buffs, army, pins and the boss buffs still to be
 * had. Init reads the four lists from the settings, and changes end in Save, which writes all
 * four. `slots` points into `owned`, so EveryBuff has to run whenever `owned` grows, is sorted or
 * is cleared. The checkpoint and the last cleared level are stored apart from the lists, and
 * StartOverAt sets them back together with the lists.
 */
#include "game/modes/endless/buffs/BuffManager.h"

#include "game/battle/ModeLogicManager.h"
#include "game/data/PlayerDate.h"
#include "game/data/dormant/EventMessage.h"
#include "game/data/endless/EndlessTickets.h"
#include "game/modes/endless/EndlessLevel.h"
#include "game/modes/endless/buffs/BuffCatalogue.h"
#include "game/modes/endless/buffs/StoredList.h"

namespace {

constexpr StoredList storedBuffs{"playbuffKey", "PlayBuffDateList"};
constexpr StoredList storedArmy{"playTypeKey", "usePlayList"};
constexpr StoredList storedPins{"PlayListBuffKey", "usePlayEveryType"};
constexpr StoredList storedBossBuffs{"bossListKey", "useBossBuffType"};

StoredInt checkpoint{"savebuffLevel", {.most = 100'000'000}};
StoredInt lastDecadeEnd{"dangqianguanqia", {.least = 1}};
StoredInt lastCleared{"EndlessLevelCleared"};

constexpr size_t mostPins = 2;
// No army that can be recruited comes near it.
constexpr size_t mostCarried = 200;

// Only what the player has done to it is believed; the rest comes from the table.
std::optional<BuffDate> believed(const Json& stored)
{
    // Gives 0 for a missing or non-numeric entry. Clamping comes before the conversion, since a
    // double too large for int has no defined result.
    const auto number = [&](const char* name) {
        const auto found = stored.find(name);
        return found != stored.end() && found->is_number() ? int(std::clamp(found->get<double>(), 0.0, 1e6))
                                                           : 0;
    };
    const BuffDate* const known = BuffCatalogue::Find(number("buffId"));
    if (!known)
        return std::nullopt;
    BuffDate buff = *known;
    // With a maximum of 5, a stored 9 becomes 5 and a stored 0 becomes 1.
    buff.buffCount = std::max(std::min(number("buffCount"), buff.buffMaxCount), 1);
    const auto isArmed = stored.find("buffRestrict");
    buff.buffRestrict = isArmed != stored.end() && *isArmed == true;
    return buff;
}

} // namespace

void BuffManager::Init()
{
    owned.clear();
    // Of two entries with the same id the first one counts.
    for (const Json& stored : storedBuffs.Read().value_or(Json::array()))
        if (const auto buff = believed(stored); buff && !GetBuffPlayDate(buff->buffId))
            owned.push_back(*buff);
    // Only now, as each push_back may move the buffs that `slots` points to.
    EveryBuff();

    army.clear();
    for (const int kind : storedArmy.Numbers(int(ArmyType::eArmyMill_5)))
        if (army.size() < mostCarried)
            army.push_back(ArmyType(kind));

    pins.clear();
    for (const int category : storedPins.Numbers(BuffCatalogue::categories))
        if (pins.size() < mostPins && MayPin(Bufftype(category)))
            pins.push_back(Bufftype(category));

    WujinStart();
    // The list starts full and is only thinned out, so a stored id that the table lacks is
    // ignored. If Read gives nothing, all boss buffs stay.
    if (storedBossBuffs.Read()) {
        const std::vector<int> left = storedBossBuffs.Numbers(std::numeric_limits<int>::max());
        std::erase_if(bossBuffs, [&](int id) { return std::ranges::count(left, id) == 0; });
    }
}

void BuffManager::Save() const
{
    Json buffs = Json::array();
    for (const BuffDate& buff : owned)
        buffs.push_back(buff.Stored());
    storedBuffs.Write(buffs);
    storedArmy.Write(army);
    storedPins.Write(pins);
    storedBossBuffs.Write(bossBuffs);
}

void BuffManager::WujinStart()
{
    bossBuffs.clear();
    for (const BuffDate* buff : BuffCatalogue::Of(Bufftype::BossBuff))
        bossBuffs.push_back(buff->buffId);
}

void BuffManager::EveryBuff()
{
    std::ranges::stable_sort(owned, std::greater(), &BuffDate::buffCount);
    slots = {};
    for (const BuffDate& buff : owned)
        if (const auto slot = slotOf(buff.BuffName))
            slots[size_t(*slot)] = &buff;
        else
            log::error("The battle doesn't know what to do with " + buff.BuffName);
}

// --- for the battle

int BuffManager::Count(Buff buff) const
{
    return Owned(buff) ? Owned(buff)->buffCount : 0;
}

// Three stacks with a buffNum of 0.1 give 0.3, and a buff that isn't owned gives 0.
float BuffManager::Share(Buff buff) const
{
    return Owned(buff) ? float(Count(buff)) * Owned(buff)->buffNum : 0;
}

int BuffManager::Amount(Buff buff) const
{
    return Owned(buff) ? Count(buff) * Owned(buff)->buffIntNum : 0;
}

bool BuffManager::Spend(Buff buff)
{
    if (!Owned(buff) || !Owned(buff)->buffRestrict)
        return false;
    // `slots` points to const buffs, so the one to change is looked up again by its id. Nothing
    // moves, and the pointers stay valid.
    std::ranges::find(owned, Owned(buff)->buffId, &BuffDate::buffId)->buffRestrict = false;
    Save();
    return true;
}

bool BuffManager::IsSpent(const BuffDate& owned)
{
    const BuffDate* const fresh = BuffCatalogue::Find(owned.buffId);
    return fresh && fresh->buffRestrict && !owned.buffRestrict;
}

// --- grants and pins

const BuffDate* BuffManager::GetBuffPlayDate(int id) const
{
    const auto found = std::ranges::find(owned, id, &BuffDate::buffId);
    return found == owned.end() ? nullptr : &*found;
}

bool BuffManager::HasRoom(const BuffDate& buff, int stacks) const
{
    const BuffDate* const had = GetBuffPlayDate(buff.buffId);
    return (had ? had->buffCount : 0) + stacks <= buff.buffMaxCount;
}

void BuffManager::OnClickBuff(int id)
{
    // A buff that the player has gains stacks; a new one joins just as the table has it.
    if (const auto found = std::ranges::find(owned, id, &BuffDate::buffId); found != owned.end())
        found->AddBuffCount(Is_buffShuang ? BuffDate::Grant::Double : BuffDate::Grant::Single);
    else if (const BuffDate* const buff = BuffCatalogue::Find(id))
        owned.push_back(*buff);
    EveryBuff();
    Save();
}

void BuffManager::BossBuffRemove(int id)
{
    // The id goes first, so that the Save in OnClickBuff stores the shorter list too.
    std::erase(bossBuffs, id);
    OnClickBuff(id);
}

bool BuffManager::MayPin(Bufftype category) const
{
    return category >= Bufftype::commonBuff && category < Bufftype::BossBuff &&
           std::ranges::count(pins, category) == 0;
}

bool BuffManager::addBuffList(Bufftype category, int slot)
{
    if (!MayPin(category))
        return false;
    // Any slot above 0 is the second. If that place has no pin yet, the category is appended, so
    // slot 1 with no pins becomes the first, and the list never grows beyond two.
    const size_t place = slot > 0 ? 1 : 0;
    if (place < pins.size())
        pins[place] = category;
    else
        pins.push_back(category);
    Save();
    return true;
}

void BuffManager::SavePlayType(std::vector<ArmyType> alive)
{
    army = std::move(alive);
    Save();
}

// --- a choice that is due

void BuffManager::SaveLevelCleared()
{
    lastCleared = PlayerDate::mEndLessPlayLevel;
}

bool BuffManager::IsLevelCleared()
{
    const EndlessLevel level = EndlessLevel::Current();
    // No longer true once the run has moved on to the next level. A boss is left out, since no
    // choice follows him.
    return lastCleared == level.number && !level.IsBoss();
}

// --- the checkpoint

void BuffManager::SaveNext()
{
    checkpoint = EndlessLevel::Current().Decade();
}

int BuffManager::savebuffLevel()
{
    return checkpoint;
}

int BuffManager::GetNextNum()
{
    return (checkpoint + 1) * EndlessLevel::perDecade;
}

int BuffManager::dangqianguanqia()
{
    return lastDecadeEnd;
}

void BuffManager::EndDecade()
{
    // Reads the boss's own level, so WinDecade may raise the level only afterwards.
    lastDecadeEnd = PlayerDate::mEndLessPlayLevel;
    ModeLogicManager::Instance().Is_level = 0;
    CleanBuff();
}

void BuffManager::CleanStart()
{
    // A run at level 14 falls back to 11.
    StartOverAt(EndlessLevel::Current().FirstOfDecade());
    ModeLogicManager::Instance().Is_level = 0;
    EndlessTickets::EndRun();
}

void BuffManager::EveryWeekly()
{
    StartOverAt(1);
}

void BuffManager::StartOverAt(int level)
{
    PlayerDate::mEndLessPlayLevel = level;
    PlayerDate::SavemEndLessPlayLevelData();
    SaveNext();
    // Otherwise a level cleared in the last attempt could count as cleared in the new one.
    lastCleared = 0;
    extraCards = 0;
    army.clear();
    WujinStart();
    // Comes after the army and the boss buffs are reset, because it saves them too.
    CleanBuff();
    // Which stands for all of them.
    Settings::get().set(storedBossBuffs.key, "");
}

void BuffManager::CleanBuff()
{
    owned.clear();
    pins.clear();
    // Empties `slots`, which would still point at the cleared buffs. The army is left as it is, so
    // it survives a won decade.
    EveryBuff();
    Save();
    EventMessage::Instance().Clean();
}
