/*
 * Works out what a buff is worth at some number of stacks, and turns that into texts for the
 * player and into the record that is saved. Values() computes the numbers, shortest() makes them
 * text, and the localised sentences take them by place. Texts for another count are made on
 * copies, so AddBuffCount alone changes the buff itself.
 */
#include "game/data/endless/BuffDate.h"

#include "game/app/panels/LocalizationManager.h"
#include "game/data/endless/buffValues.h"

namespace {

// The categories as they are stored.
constexpr const char* zongBuffKeu[] = {"战术基础", "铅华",     "箭术基础", "骁勇善战", "格斗基础",
                                       "无限召唤", "法术基础", "后勤",     "挖矿基础", "厄运"};

// "7", "1.4"
std::string shortest(float value)
{
    char text[32];
    // Five significant digits hide what floats leave over, so 1.4f prints as 1.4. From 100000 on
    // it would print as 1e+05.
    std::snprintf(text, sizeof text, "%.5g", value);
    return text;
}

} // namespace

std::array<float, 3> BuffDate::Values() const
{
    const float count = float(buffCount);
    std::array<float, 3> values{};
    // Places without a number stay 0, and a fourth number would make at() throw. With two stacks a
    // "percent" of 0.15 gives 30, and a "count" from 10 with 5 for each gives 20.
    for (size_t i = 0; i < numbers.size(); ++i) {
        const BuffNumber& number = numbers[i];
        if (number.is == "percent")
            values.at(i) = std::trunc(count * buffNum * 100);
        else if (number.is == "amount")
            values.at(i) = count * float(buffIntNum);
        else if (number.is == "battle")
            values.at(i) = buffValues(*this).at(i);
        else
            values.at(i) = number.from + number.each * count;
    }
    return values;
}

void BuffDate::AddBuffCount(Grant grant)
{
    // Stacks above the maximum are lost: a Double on 2 of 3 gives 3.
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
    std::ranges::transform(Values(), values.begin(), shortest);
    const std::string one = "buff-one-" + BuffName;
    if (values[0] == "1" && hasLocalText(one))
        return localText(one);
    return localText("buff-tip-" + BuffName, {values[0], values[1], values[2]});
}

std::string BuffDate::GetBuffIntroduce(bool isOwned) const
{
    BuffDate one = *this;
    one.buffCount = 1;
    const std::string more = "buff-more-" + BuffName;
    if (!isOwned || !hasLocalText(more))
        return one.GetMytip();

    BuffDate two = *this;
    two.buffCount = 2;
    // The gain is the step from the first stack to the second, however many the player owns. It
    // has no sign, because some values fall: 10 seconds and then 9.5 give 0.5.
    std::array<std::string, 3> gains;
    std::ranges::transform(one.Values(), two.Values(), gains.begin(),
                           [](float before, float after) { return shortest(std::abs(after - before)); });
    return localText(more, {gains[0], gains[1], gains[2]});
}

Json BuffDate::Stored() const
{
    // buffType serves as an index, so zongBuffKeu must keep the order of Bufftype. BuffIntroduce
    // tells of one stack, while buffCount is the real count.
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
