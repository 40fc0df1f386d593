#include "game/data/endless/BuffDate.h"

#include "game/app/panels/LocalizationManager.h"
#include "game/data/endless/buffValues.h"

namespace {

// A number in a description. It starts at some value and grows by some value with every stack; the value of
// one stack may be the strengthening's own.
struct TipNumber
{
    enum Unit
    {
        Plain,
        // buffNum, in percent.
        Percent,
        // buffIntNum for each stack.
        Amount,
    } unit = Plain;
    float start = 0;
    float step = 1;
};

constexpr TipNumber percent{TipNumber::Percent};
constexpr TipNumber amount{TipNumber::Amount};

constexpr TipNumber stacks(float start = 0, float step = 1)
{
    return {TipNumber::Plain, start, step};
}

// By name: the numbers of "buff-tip-…". Names that aren't here show their buffValues, if they have any.
const std::map<std::string, std::vector<TipNumber>>& tipNumbers()
{
    static const std::map<std::string, std::vector<TipNumber>> numbers = {
        {"混乱", {stacks()}},
        {"夺旗", {stacks()}},
        {"速度祝福", {percent}},
        {"力量祝福", {amount}},
        {"嗜血", {percent}},
        {"生命祝福", {amount}},
        {"坚固防御", {percent}},
        {"坚固核心", {percent}},
        {"生命源泉", {stacks(10, 10)}},
        {"眩晕", {stacks(4), stacks(0.8f, 0.2f)}},
        {"缓慢", {stacks(4), stacks(1, 2)}},
        {"诅咒", {stacks(4), stacks(0, 10)}},
        {"恐惧降临", {stacks(4), stacks(1)}},
        {"威慑", {stacks(2)}},
        {"噤声", {stacks(4), stacks(1.5f, 0.5f)}},
        {"快人一步", {stacks(0, 2)}},
        {"鹰眼", {stacks(0, 0.5f)}},
        {"迅捷之弓", {percent}},
        {"分裂箭", {stacks()}},
        {"强化射击", {amount}},
        {"坚韧射手", {amount}},
        {"血色刀锋", {stacks(0, 3)}},
        {"无敌", {stacks(1)}},
        {"有死无生", {stacks(0, 2)}},
        {"立枪", {amount}},
        {"强体", {amount}},
        {"刀枪不入", {stacks(0, 3)}},
        {"致命一击", {stacks(0, 5)}},
        {"苦修", {stacks(0, 5)}},
        {"坚毅不倒", {stacks(0, 3)}},
        {"大爆炸", {percent}},
        {"复仇", {stacks(5, 5)}},
        {"等不及了", {percent}},
        {"征服者", {amount}},
        {"暴怒", {percent}},
        {"魔法生命", {amount}},
        {"致死打击", {percent}},
        {"嗜法者", {stacks(0, 0.1f)}},
        {"焦土", {percent}},
        {"熟练采集", {percent}},
        {"耐力", {amount}},
        {"都过来", {stacks()}},
        {"无私", {stacks()}},
        {"狂野生长", {stacks(0, 5)}},
    };
    return numbers;
}

// The categories as they are stored.
constexpr const char* zongBuffKeu[] = {"战术基础", "铅华",     "箭术基础", "骁勇善战", "格斗基础",
                                       "无限召唤", "法术基础", "后勤",     "挖矿基础", "厄运"};

// "7", "1.4"
std::string shortest(float value)
{
    char text[32];
    std::snprintf(text, sizeof text, "%.4g", value);
    return text;
}

std::string shown(const TipNumber& number, const BuffDate& buff)
{
    switch (number.unit) {
    case TipNumber::Percent:
        return std::to_string(int(float(buff.buffCount) * buff.buffNum * 100));
    case TipNumber::Amount:
        return std::to_string(buff.buffIntNum * buff.buffCount);
    default:
        return shortest(number.start + number.step * float(buff.buffCount));
    }
}

} // namespace

void BuffDate::AddBuffCount(Grant grant)
{
    buffCount = std::min(buffCount + int(grant), buffMaxCount);
    if (buffCount == 0)
        buffCount = 2;
    buffRestrict = true;
}

std::string BuffDate::Name() const
{
    return localText("buff-name-" + BuffName);
}

std::string BuffDate::buffTypeName() const
{
    return localText("buff-type-" + std::to_string(int(buffType)));
}

std::string BuffDate::buffTypeString() const
{
    return localText("buff-type-tip-" + std::to_string(int(buffType)));
}

std::string BuffDate::GetMytip() const
{
    std::array<std::string, 3> values;
    if (const auto numbers = tipNumbers().find(BuffName); numbers != tipNumbers().end())
        std::ranges::transform(numbers->second, values.begin(),
                               [this](const TipNumber& number) { return shown(number, *this); });
    else
        std::ranges::transform(buffValues(*this), values.begin(), shortest);
    const std::string one = values[0] == "1" ? localText("buff-one-" + BuffName) : "";
    return one.empty() ? localText("buff-tip-" + BuffName, {values[0], values[1], values[2]}) : one;
}

std::string BuffDate::GetBuffIntroduce(bool isOwned) const
{
    BuffDate one = *this;
    one.buffCount = 1;
    BuffDate two = *this;
    two.buffCount = 2;
    std::array<std::string, 3> gains;
    std::ranges::transform(buffValues(one), buffValues(two), gains.begin(),
                           [](float before, float after) { return shortest(std::abs(after - before)); });
    const std::string more = localText("buff-more-" + BuffName, {gains[0], gains[1], gains[2]});
    return isOwned && !more.empty() ? more : one.GetMytip();
}

Json BuffDate::Stored() const
{
    return {{"BuffName", BuffName},
            {"buffId", buffId},
            {"buffType", buffType},
            {"buffTypeName", zongBuffKeu[size_t(buffType)]},
            {"buffTypeString", buffTypeString()},
            {"BuffIntroduce", GetBuffIntroduce(false)},
            {"buffNum", shortest(buffNum)},
            {"buffIntNum", buffIntNum},
            {"buffFirst", buffMaxCount == 1},
            {"buffRestrict", buffRestrict},
            {"buffSprite", buffSprite},
            {"buffCount", buffCount},
            {"typeSpreteName", typeSpreteName},
            {"buffMaxCount", buffMaxCount},
            {"type", 0},
            {"is_hp", is_hp},
            {"buffNameSprite", buffNameSprite},
            {"Is_diejia", buffMaxCount > 1}};
}
