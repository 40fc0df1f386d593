#include "game/data/endless/buffValues.h"

#include <cmath>
#include <map>
#include <string>

#include "game/data/endless/BuffDate.h"

namespace {

using Values = std::array<float, 3>;

constexpr float percent = 100;
// The shares by which a warrior gets faster add up to no more than this.
constexpr float maxMoveCount = 0.3f;

// Percent a second, percent in all, and for so many seconds.
Values lightFeet(float stacks, const BuffDate& buff)
{
    const float share = stacks * buff.buffNum;
    // Three times a tenth is enough, though it is a hair less in floats.
    const float seconds = std::ceil(maxMoveCount / share - 0.01f);
    return {percent * share, std::round(percent * (std::pow(1 + share, seconds) - 1)), seconds};
}

Values perMiner(float stacks, const BuffDate& buff)
{
    return {stacks * float(buff.buffIntNum), percent * stacks * buff.buffNum};
}

const std::map<std::string, Values (*)(float stacks, const BuffDate& buff)> rows = {
    // Chance of a frenzy with each blow, percent faster, and how often.
    {"疯狂",
     [](float stacks, const BuffDate& buff) -> Values {
         return {stacks + 1, percent * buff.buffNum + 10 * (stacks - 1), 4};
     }},
    {"迅捷步法", lightFeet},
    // Chance of an elite.
    {"突变", [](float stacks, const BuffDate&) -> Values { return {5 * stacks + 1}; }},
    // Seconds between two bombers, and how long they last.
    {"爆炸开始",
     [](float stacks, const BuffDate&) -> Values {
         return {10 - 0.5f * (stacks - 1), bomberSeconds + 0.25f * (stacks - 1)};
     }},
    // Seconds more.
    {"持续爆炸", [](float stacks, const BuffDate&) -> Values { return {stacks}; }},
    // Mages who are safe, and for how many seconds.
    {"自爆", [](float stacks, const BuffDate&) -> Values { return {stacks + 1, 3}; }},
    // What each miner gives; mages who are there gain a share of their attack instead.
    {"勇士生命", perMiner},
    {"勇士攻击", perMiner},
    {"弓箭生命", perMiner},
    {"弓箭攻击", perMiner},
    {"法师生命", perMiner},
    {"法师攻击", perMiner},
};

} // namespace

std::array<float, 3> buffValues(const BuffDate& buff)
{
    const auto row = rows.find(buff.BuffName);
    if (row == rows.end())
        throw std::runtime_error("buffValues has no row for " + buff.BuffName);
    return row->second(float(buff.buffCount), buff);
}
