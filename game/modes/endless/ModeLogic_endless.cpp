/*
 * Runs an endless battle as a chain of levels. StartGame restores the run, builds the field and
 * arms a level, and Update drives it until its waves are beaten. CloseLevel then stores what was
 * earned, and EndLessEnd empties the field and leads either to a choice, after which NextLevel
 * arms the next level, or to the summary of a won decade. `waves` is there only while a level is
 * armed, and `result` from the moment the pot is paid.
 */
#include "game/modes/endless/ModeLogic_endless.h"

#include <numeric>

#include "game/army/buildings/FieldBase.h"
#include "game/army/buildings/GuardTowerBase.h"
#include "game/army/buildings/ResistBase.h"
#include "game/army/stage/BattleView.h"
#include "game/battle/ModeLogicManager.h"
#include "game/battle/field/Battlefield.h"
#include "game/battle/field/SceneModeManager.h"
#include "game/data/PlayerDate.h"
#include "game/data/dormant/EventMessage.h"
#include "game/data/endless/EndlessTickets.h"
#include "game/modes/endless/EndlessRecord.h"
#include "game/modes/endless/buffs/BuffManager.h"
#include "game/modes/endless/choice/ThreeOrSix.h"

namespace {

constexpr ArmyType miner = ArmyType::eArmyMill_4;
constexpr ArmyType fighters[] = {ArmyType::eArmySword_1, ArmyType::eArmyShooter_2, ArmyType::eArmyMaster_3};

constexpr vec3 linePlace{0, 0, 67.52f};
constexpr vec3 magicTowers[] = {{2.44f, 0, 67.42f}, {-2.46f, 0, 67.42f}};
// From what the towers reach to the army that waits before them.
constexpr float safeDistance = 2;

// Troops begin each decade so many levels higher.
constexpr int levelsPerDecade = 3;
constexpr int mostCarriedMiners = 6;
// With the choice that begins a decade, unless the army has more than a few.
constexpr int freeMiners = 2;
constexpr int fewMiners = 4;

constexpr float healingPerStack = 0.1f;
constexpr int treasureEvent = 5;
constexpr int treasure = 300;
constexpr float untilReinforcements = 8;
constexpr int reinforcements = 5;
constexpr float parcelFactor = 1.2f;

// From the end of the last wave, and from the summary.
constexpr float untilHandover = 1.05f;
constexpr float untilNextDecade = 0.5f;
constexpr float summarySeconds = 4;

constexpr float relivedShield = 10;
constexpr float relivedCharge = 0.2f;
constexpr int relivedGold = 5000;
constexpr int relivedOfEachKind = 7;

Handle<EndlessView> screen;

BuffManager& buffs()
{
    return BuffManager::Instance();
}

} // namespace

// Null if the current mode is another one, so callers have to test it.
ModeLogic_endless* ModeLogic_endless::Current()
{
    return dynamic_cast<ModeLogic_endless*>(ModeLogicManager::Instance().mCurMode());
}

void ModeLogic_endless::SetScreen(EndlessView* view)
{
    screen = view;
}

EndlessView& ModeLogic_endless::Screen()
{
    // Takes the calls while there is no screen. Its methods do nothing, so the battle needs no
    // null checks.
    static EndlessView nobody;
    return screen ? *screen : nobody;
}

// --- the start

void ModeLogic_endless::StartGame()
{
    // The saved run has to be read first: the opening choice, the binding time and the army all
    // depend on it.
    buffs().Init();
    BuffManager::SaveNext();
    EventMessage::Instance().Init();
    BuffRandomHelper.Reset();
    ChangeRandomHelper.Reset();

    const EndlessLevel level = EndlessLevel::Current();
    // Level 25 is in decade 2, so its troops begin at 2 * 3 + 1 = 7, plus Is_level.
    terms.wujinLv = level.Decade() * levelsPerDecade + 1 + ModeLogicManager::Instance().Is_level;
    // Level 11 without buffs opens with a choice. With buffs that choice has been made in an
    // earlier battle and isn't offered again.
    isLevelClear = isOpening = level.Digit() == 1 && buffs().PlayBuffDate().empty();
    EndlessRecord::BattleBegins(isOpening);
    IsEnd = true;
    InstansKuanBingNum = freeMiners;
    BuildField();
    const float untilChoice = Screen().InitEndLess();
    SetCanStarEndLessGame();
    RebuildArmy();
    if (isOpening) {
        const bool isFresh = level.number == 1 || EndlessTickets::mIsEndLessGameOver();
        clock.After(untilChoice, [this, isFresh] {
            OpenChoice(isFresh ? BuffChoice::Occasion::FreshRun : BuffChoice::Occasion::AfterBoss);
        });
    } else if (BuffManager::IsLevelCleared()) {
        // The game was left after this level was cleared but before its choice was confirmed. The
        // level isn't fought again: its waves are dropped and the choice is opened anew.
        // IsLevelCleared rules out a boss, so no decade is paid twice.
        CloseLevel();
        clock.After(untilChoice, [this] { EndLessEnd(); });
    }
}

void ModeLogic_endless::BuildField()
{
    player.formationType = FormationType::FormationOne;
    enemy.formationType = FormationType::FormationSix;
    for (Army* army : {&player, &enemy})
        Battlefield::CreateEnemyCrystal(*army, terms);
    // The monsters' home is nothing to be seen or stormed.
    enemy.headquarters->GetObj().setActive(false);
    Battlefield::CreateEnemyFence(player, terms);
    Battlefield::BuildFields(player);
    for (const auto& field : player.fields)
        field->isInexhaustible = true;
    SceneModeManager::Instance().Show("eff_xiantiao").setWorldPosition(linePlace);
    for (const vec3 place : magicTowers)
        mofataBaseList.emplace_back(player, place);
}

// Arms the waves of the current level and fills the purse for it.
void ModeLogic_endless::SetCanStarEndLessGame()
{
    // Everything below follows from `fought`, and StartGold reads the plan of `waves`, so this
    // order has to stay.
    fought = EndlessLevel::Current();
    terms.skinList = fought.IntoSkinSet();
    waves = std::make_unique<EndlessModeManager>(*this, fought, fought.GetBindingTime(buffs().usePlayList()));
    player.gold = StartGold();
    view.UpdateTxt_GoldCount(player.gold, false);
    Screen().UpdateUiLevel();
    ShowMonstersLeft();
}

// With a share of 0.5 a plan of 200 coins gives 300 gold. With a boss the factor is rounded down
// to a whole number, so the same share gives only 200. The treasure is added afterwards and isn't
// multiplied.
int ModeLogic_endless::StartGold() const
{
    const float growth = 1 + buffs().Share(Buff::kuangyeshengzhang);
    const auto gold = float(waves->Plan().CountCoins());
    const bool hasTreasure = EventMessage::Instance().HasEnded(treasureEvent, Endings::second);
    return int(gold * (terms.HasBoss() ? std::floor(growth) : growth)) + (hasTreasure ? treasure : 0);
}

// Miners first, so that the others begin with what they get for each of them.
void ModeLogic_endless::RebuildArmy()
{
    rules.NextLevel();
    const std::vector<ArmyType>& carried = buffs().usePlayList();
    for (int left = std::min(int(std::ranges::count(carried, miner)), mostCarriedMiners); left > 0; --left)
        armyMaker.CreateArmy(miner);
    // Relies on the order of ArmyType: kinds from the miner on are skipped here.
    for (const ArmyType type : carried)
        if (type < miner)
            armyMaker.CreateArmy(type);
}

void ModeLogic_endless::SendReinforcements()
{
    // The buff is looked up when the eight seconds are over, not when the level begins.
    const auto send = [this] {
        for (int left = buffs().Owned(Buff::yuanJun) ? reinforcements : 0; left > 0; --left)
            armyMaker.CreateArmy(fighters[Random::game().range(0, int(std::size(fighters)))]);
    };
    clock.After(untilReinforcements, send, waves.get());
}

// --- a level

void ModeLogic_endless::Update(float SecTime)
{
    rules.Lead(magicTowers[0].z - MofaTaBase::mRaydis - safeDistance);
    RunArmies(SecTime);
    if (!IsFighting())
        return;
    for (MofaTaBase& tower : mofataBaseList)
        tower.Run(SecTime);
    recruits.Run(SecTime);
    for (Army* army : {&player, &enemy})
        army->moods.Run();

    // Needs `waves`, which CloseLevel drops, so this must not be reached between two levels.
    const bool isBeaten = waves->JudgmentWaveDeath();
    ShowMonstersLeft();
    if (isBeaten)
        Cheer();
}

void ModeLogic_endless::ShowMonstersLeft()
{
    const int left = waves ? waves->MonstersLeft() : 0;
    // The screen hears only of changes. `monstersShown` begins at -1, so that even a first count
    // of 0 is told.
    if (std::exchange(monstersShown, left) != left)
        Screen().UpdateEndLessCountShow(left);
}

// A second life restores the headquarters and counts the level as cleared. Otherwise the battle is
// decided, but nothing is paid or reset here: that is left to Settle, so that ReliveGame can go on
// with the same level and waves.
void ModeLogic_endless::HeadquartersFell(Army&)
{
    // Whoever has dealt the blow is still at it, so that the field is cleared no sooner than the next tick.
    if (buffs().Spend(Buff::fuHuo)) {
        player.headquarters->Restore();
        return SkipLevel();
    }
    IsEnd = false;
    player.headquarters->Explode();
    player.headquarters->Collapse();
    view.Decided();
    view.HideControls();
    clock.After(0, [this] { view.EndGame(isWon); });
}

// Takes up the same level with the headquarters restored and shielded, 5000 more gold and 3 * 7 =
// 21 new troops.
void ModeLogic_endless::ReliveGame()
{
    Resume();
    player.headquarters->Restore();
    player.headquarters->Shield(relivedShield);
    clock.After(relivedCharge, [this] { enemy.All(PlayStateType::charge); });
    player.AddGold(relivedGold, true);
    for (int i = 0; i < relivedOfEachKind; ++i)
        for (const ArmyType type : fighters)
            armyMaker.CreateArmy(type);
}

// --- its end

void ModeLogic_endless::Cheer()
{
    Screen().PlayAnimCoinToMoneyPot(MoneyPot::Fill(fought));
    CloseLevel();
    Celebrate(player);
    clock.After(untilHandover, [this] { EndLessEnd(); });
}

void ModeLogic_endless::SkipLevel()
{
    // Outside a fight there is no level to close, and closing a boss level twice would pay its
    // decade twice.
    if (!IsFighting())
        return;
    CloseLevel();
    clock.After(0, [this] { EndLessEnd(); });
}

// Whatever the level has earned is stored here, before anything is shown.
void ModeLogic_endless::CloseLevel()
{
    isLevelClear = true;
    waves.reset();
    ShowMonstersLeft();
    ChangeArmyState(enemy, ArmyStateType::eGuard);
    for (MofaTaBase& tower : mofataBaseList)
        tower.Rest();
    SaveArmy();
    // Has to come before WinDecade, which moves the profile from level 10 to 11: afterwards it
    // would mark 11 as cleared unfought.
    BuffManager::SaveLevelCleared();
    EndlessRecord::LevelCleared(fought.number);
    if (fought.IsBoss())
        WinDecade();
    // Has to come after WinDecade, so that beating level 10 counts as having reached 11.
    EndlessRecord::SaveMaxEndlessLevelData();
}

// Keeps only the kinds of the survivors. It has to run before cleanGame dismisses them, and
// RebuildArmy makes new troops from the list.
void ModeLogic_endless::SaveArmy() const
{
    std::vector<ArmyType> endLessPlayList;
    for (const auto& fighter : player.fighters)
        if (fighter->IsAlive())
            endLessPlayList.push_back(fighter->type);
    buffs().SavePlayType(std::move(endLessPlayList));
}

void ModeLogic_endless::EndLessEnd()
{
    Clock::get().setScale(1);
    ChangeArmyState(player, ArmyStateType::eGuard);
    cleanGame();
    Screen().EndLessEnd();
    // WinDecade has filled `result` if the boss was beaten; after any other level the run goes on
    // with a choice.
    if (result)
        return EndWithSummary();
    ChangeRandomHelper.Roll(fought);
    OpenChoice(BuffChoice::Occasion::LevelCleared);
}

void ModeLogic_endless::cleanGame()
{
    // A boss finds all fences whole.
    if (EndlessLevel{fought.number + 1}.IsBoss()) {
        Battlefield::CreateEnemyFence(player, terms);
        for (const auto& fence : player.fences)
            fence->Raise();
    }
    recruits.Drop();
    for (Army* army : {&player, &enemy})
        army->Dismiss();
}

// --- between two levels

void ModeLogic_endless::OpenChoice(BuffChoice::Occasion occasion)
{
    choice = std::make_unique<BuffChoice>(occasion);
    if (choice->Cards().empty()) {
        // The opening choice belongs to the level about to begin, so only a choice after a level
        // moves the run on.
        if (!isOpening)
            EndlessRecord::UpdateEndLessLevel();
        return NextLevel();
    }
    ModeLogicManager::Instance().PauseGame(ModeLogicManager::Pause::Choice);
    Screen().ShowBuffPanel(*choice);
}

void ModeLogic_endless::StartNextGame()
{
    if (choice && choice->IsConfirmed())
        NextLevel();
}

void ModeLogic_endless::OnClickChooseSureBtn()
{
    // A confirmed choice goes on through StartNextGame instead, and an opening choice has no
    // cleared level behind it to count.
    if (!choice || choice->IsConfirmed() || isOpening)
        return;
    EndlessRecord::UpdateEndLessLevel();
    EventMessage::Instance().SaveEvent();
    NextLevel();
}

// Unless the battle is just opening, the profile must already be at the next level, because the
// current one is armed here.
void ModeLogic_endless::NextLevel()
{
    choice.reset();
    isLevelClear = false;
    ModeLogicManager::Instance().ResumeGame(ModeLogicManager::Pause::Choice);
    GrowBuildings();
    if (std::exchange(isOpening, false)) {
        // The level was armed when the battle began, and its army is there.
        rules.NextLevel();
        recruits.Drop();
        // Four miners become six, five stay five.
        for (int left = player.CountOf(miner) <= fewMiners ? freeMiners : 0; left > 0; --left)
            armyMaker.CreateArmy(miner);
    } else {
        SetCanStarEndLessGame();
        RebuildArmy();
        SendReinforcements();
    }
    Screen().UpdateUiLevel();
    Screen().StartNextLevelShow(fought.number);
}

void ModeLogic_endless::GrowBuildings()
{
    const BuffDate* const spring = buffs().Owned(Buff::shengmingyuquan);
    const auto grow = [spring](Building& building, float maxHp) {
        building.Grow(maxHp);
        // With a buffNum of 0.3, three stacks heal 0.3 + 2 * 0.1 = 0.5.
        if (spring)
            building.Heal(spring->buffNum + float(spring->buffCount - 1) * healingPerStack);
    };
    grow(*player.headquarters, terms.HeadquartersHp());
    for (const auto& fence : player.fences)
        grow(*fence, terms.FenceHp());
}

// --- the end of the battle

void ModeLogic_endless::WinDecade()
{
    std::vector<int64_t> amounts = MoneyPot::Before(fought);
    amounts.push_back(MoneyPot::GetEndLessCoinAwardByLevel(fought.number));
    // Has to come before EndDecade, which clears the buffs that Pay copies into the result and
    // searches for the parcel.
    Pay(std::move(amounts), fought.number);
    result->isDecadeWon = true;
    buffs().EndDecade();
    EndlessTickets::BossBeaten();
    EndlessRecord::UpdateEndLessLevel();
    EndlessRecord::SetFailedLevel();
}

void ModeLogic_endless::EndWithSummary()
{
    Screen().ShowInheritHaveBuff(*result);
    clock.After(untilNextDecade, [this] {
        terms.wujinLv = (2 * BuffManager::savebuffLevel() + 1) * levelsPerDecade + 1;
        Screen().UpdateUiLevel();
    });
    clock.After(summarySeconds, [this] { Conclude(/*isSucceed=*/true); });
}

void ModeLogic_endless::Pay(std::vector<int64_t> amounts, int cleared)
{
    const int64_t pot = std::accumulate(amounts.begin(), amounts.end(), int64_t(0));
    // With the parcel a pot of 1000 pays 1200, while `amounts` keep their plain values.
    const int64_t coins = buffs().Owned(Buff::jingXiKuaidi) ? int64_t(float(pot) * parcelFactor) : pot;
    if (coins > 0)
        PlayerDate::ChangeCoinCount(std::to_string(coins), true);
    result = {.LastLevel = cleared + 1,
              .isNewBest = EndlessRecord::IsNewBest(cleared),
              .amounts = std::move(amounts),
              .coins = coins,
              .buffs = buffs().PlayBuffDate()};
}

const EndlessResult& ModeLogic_endless::Settle()
{
    // The first call goes on and fills `result`, unless a won decade has done so; later calls only
    // read it.
    if (std::exchange(isSettled, true))
        return *result;
    IsEnd = false;
    choice.reset();
    waves.reset();
    if (!result) {
        // A cleared level is paid as soon as its choice is confirmed.
        const EndlessLevel level = EndlessLevel::Current();
        // Lost at level 14, this pays levels 11 to 13. It has to come before CleanStart, which
        // clears the buffs and puts the run back to level 11.
        Pay(MoneyPot::Before(level), level.number - 1);
        buffs().CleanStart();
    }
    EndlessRecord::SetEndlessDefat();
    return *result;
}
