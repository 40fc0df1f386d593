// Prints the level table, and how cards and monsters grow, as a page to read: leveltable [content folder]

#include <cstdio>
#include <fstream>
#include <iostream>

#include "game/Common.h"
#include "game/data/coins/BattleCoins.h"
#include "game/data/coins/UIStringCounter.h"
#include "game/data/levels/Chapter.h"
#include "game/data/levels/LevelAttack.h"
#include "game/data/troops/ArmyInfo.h"
#include "game/data/troops/ArmyLevels.h"
#include "tools/expectedArmyLevel.h"

namespace {

std::string enemies(const LevelAttack& row)
{
    // Division and remainder run from left to right in whole numbers: the quotient changes once in
    // mChangeSceneByLevel levels, and its remainder by 3 picks the name, so the three bosses take
    // turns.
    if (row.type == LevelAttackType::LevelBoss)
        return std::array{"fire brute", "ape-man",
                          "revenant"}[row.LevelID / Chapter::mChangeSceneByLevel % 3];

    // These two are joined with nothing between them, while each wave gets a blank after it.
    std::string text = row.monsterLVList + row.awaveTypeList;
    for (const std::string& wave : row.wavesMonsterList)
        text += wave + " ";
    return text;
}

// Zero or less means no limit and prints "-". Fractions are cut off, so 90.5 becomes "90".
std::string limit(float seconds)
{
    return seconds > 0 ? std::to_string(int(seconds)) : "-";
}

void printGrowth()
{
    const ArmyInfo archer{.ID = 1};
    std::puts("\nGrade  Price from 100  Archer's attack  Health  Monster's attack  Health");
    for (int grade = 1; grade <= ArmyLevels::highest; ++grade) {
        const float level = float(grade);
        const std::string price =
            UIStringCounter::GetCoinsByFormulaPurpose("100", level, true, FormulaPurpose::UseConsumeByLevel);
        std::printf("%5d  %14s  %15.0f  %6.0f  %16.0f  %6.0f\n", grade, price.c_str(),
                    archer.mCurAttack(level), archer.mCurHp(level), archer.mCurMonsterAttack(level),
                    archer.mCurMonsterHp(level));
    }
}

} // namespace

int main(int count, char** arguments)
{
    const std::string folder = count > 1 ? arguments[1] : "content";
    std::ifstream file(folder + "/multi/config/LevelAttackConfig.json");
    // With exceptions turned off, a missing or broken file gives a value that is no object, so one
    // check covers both.
    const Json table = Json::parse(file, nullptr, false);
    if (!table.is_object()) {
        std::cerr << "No level table in " << folder << "\n";
        return 1;
    }

    // The widths match the format below. The army level is interpolated in whole numbers: level 7
    // lies between the steps {4, 5} and {9, 7}, which gives 5 + 2 * 3 / 5 = 6.
    std::puts("Level  Type         Wait  Limit  Boss limit  Won pays  Army level  Enemies");
    for (const LevelAttack& row : table.at("LevelCountList").get<std::vector<LevelAttack>>())
        std::printf("%5d  %-11s  %4.0f  %5s  %10s  %8d  %10d  %s\n", row.LevelID,
                    Json(row.type).get<std::string>().c_str(), row.attackWaiteTime,
                    limit(row.limitTime).c_str(), limit(row.bossLimitTime).c_str(),
                    BattleCoins(row.LevelID + 1).mEndBaseCoinCount(row.LevelID + 1, 90, true),
                    expectedArmyLevel(row.LevelID), enemies(row).c_str());
    printGrowth();
}
