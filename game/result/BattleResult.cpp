/*
 * Collects the numbers of a finished battle and passes them to the daily tasks and the analytics,
 * and draws the flattering rank shown with them. Of takes the numbers from the current mode and
 * the game panel, so both must still be there. ReportNormalBattle settles the start kind first and
 * then goes through ReportToHost, which the tutorial calls directly with army levels of its own.
 */
#include "game/result/BattleResult.h"

#include "game/app/TaskType.h"
#include "game/app/host/Analyze.h"
#include "game/app/host/SDKManager.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/army/DoubleAttack.h"
#include "game/battle/ModeLogicManager.h"
#include "game/data/PlayerDate.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/hud/GUI_GamePanel.h"

namespace {

// One row serves both ways to draw a rank: by time through upToSeconds, by score through
// aboveScore. Both least and most can be drawn.
struct Band
{
    int upToSeconds;
    int aboveScore;
    int least;
    int most;
};
// The first row that fits wins, so the order counts. 65 seconds miss 50 but fit 80 and give 90 to
// 94; a score of 65 isn't above 80 but is above 60 and gives 80 to 89. The last row takes any time
// and any score from 0 up.
constexpr Band bands[] = {{50, 100, 95, 99},
                          {80, 80, 90, 94},
                          {120, 60, 80, 89},
                          {180, 40, 70, 79},
                          {std::numeric_limits<int>::max(), -1, 50, 69}};

int drawFrom(const Band& band)
{
    return Random::decoration().range(band.least, band.most + 1);
}

// "3_5_4_0": a kind that is still locked has 0.
std::string armyLevels()
{
    std::string text;
    for (int kind = 0; kind < ArmyLevels::kinds; ++kind) {
        const int level = ArmyLevels::IsUnlocked(kind) ? ArmyLevels::Of(kind) : 0;
        text += (kind > 0 ? "_" : "") + std::to_string(level);
    }
    return text;
}

// Compares with 1: below gives "-1", exactly 1 gives "0", above gives "1".
const char* getpercent()
{
    return PlayerDate::mCurPercent < 1 ? "-1" : PlayerDate::mCurPercent > 1 ? "1" : "0";
}

} // namespace

BattleResult BattleResult::Of(bool isSucceed, int seconds)
{
    const ModeLogicBase& battle = *ModeLogicManager::Instance().mCurMode();
    return {.isSucceed = isSucceed,
            .mGameTime = seconds,
            .harmEnd = battle.harmEnd,
            .monterDeadNum = battle.monterDeadNum,
            .mGameCreateArmyCount = GUI_GamePanel::Get()->record.mGameCreateArmyCount};
}

void BattleResult::ReportToTasks() const
{
    TaskDeedDone(TaskType::eOnceGameCreateArmy, mGameCreateArmyCount);
    TaskDeedDone(TaskType::ekillMonster, monterDeadNum);
    TaskDeedDone(TaskType::eHarm, harmEnd);
}

void BattleResult::ReportNormalBattle() const
{
    // A loss is sent as -1 rather than left out, so that the task hears of it as well.
    TaskDeedDone(TaskType::eContinueWinGame, isSucceed ? 1 : -1);
    if (isSucceed)
        TaskDeedDone(TaskType::eGameTimeLessOneMinute, mGameTime);
    // Has to come before ReportToHost, which sends the start kind. Call this once per battle: a
    // second time SuperWithDoubleAttack is no longer Super and would turn into DoubleAttack.
    if (DoubleAttack::IsOn())
        PlayerDate::mCurGameType = PlayerDate::mCurGameType == StartKind::Super
                                       ? StartKind::SuperWithDoubleAttack
                                       : StartKind::DoubleAttack;
    ReportToHost(armyLevels());
}

void BattleResult::ReportToHost(const std::string& armies) const
{
    using std::to_string;
    // The record and the level come from the game panel, not from this result, so report before
    // the panel is gone.
    const GUI_GamePanel::Record& used = GUI_GamePanel::Get()->record;
    Analyze::Instance().Useractionevent(armies, to_string(GUI_GamePanel::Level().number),
                                        isSucceed ? "1" : "-1", to_string(int(PlayerDate::mCurGameType)),
                                        used.mIsPauseBuffEvent ? "1" : "0", to_string(mGameTime),
                                        used.mIsReliveEvent ? "1" : "0", to_string(harmEnd), getpercent(),
                                        to_string(used.mCurClickSpeedUpCount));
}

void BattleResult::ReportClaim(int64_t coins)
{
    SDKManager::ServiceEvent("End_Coin");
    Analyze::Instance().gainCoinEvent("coin", "stage", "stage_end", "free", "0", std::to_string(coins));
}

int BattleResult::DrawRank() const
{
    return drawFrom(
        *std::ranges::find_if(bands, [this](const Band& b) { return mGameTime <= b.upToSeconds; }));
}

int BattleResult::DrawRank(int score)
{
    // Needs a score of at least 0; below that no row fits and there is nothing to point to.
    return drawFrom(*std::ranges::find_if(bands, [score](const Band& b) { return score > b.aboveScore; }));
}

std::string BattleResult::RankLine(int percent)
{
    return localText("end-rank", {std::to_string(percent)});
}
