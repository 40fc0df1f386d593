/*
 * Calculates with amounts held as decimal text, digit by digit from the right as on paper. Places
 * beyond an amount's length count as 0, so amounts of different lengths need no padding.
 * GetStringSub leans on the comparison to stay above zero, and GetStringMultiplyDecimal takes a
 * percentage by cutting digits off a product. UnitConversion makes text for display, which can't
 * be calculated with again.
 */
#include "game/data/coins/CoinUnit.h"

namespace {

constexpr std::string_view units = "KMBTPEZYSL";

int digit(char character)
{
    return character >= '0' && character <= '9' ? character - '0' : 0;
}

std::string withoutLeadingZeros(const std::string& amount)
{
    const size_t first = amount.find_first_not_of('0');
    return first == std::string::npos ? "0" : amount.substr(first);
}

// The digit at a place counted from the right; amounts go on with zeros.
int digitFromEnd(const std::string& amount, size_t place)
{
    return place < amount.size() ? digit(amount[amount.size() - 1 - place]) : 0;
}

} // namespace

int CoinUnit::CompareTwoStringNum(const std::string& num1, const std::string& num2)
{
    // Without leading zeros the longer text is the larger number, and at equal length the order of
    // the texts is that of the numbers. As plain texts, "99" would beat "100".
    const std::string a = withoutLeadingZeros(num1);
    const std::string b = withoutLeadingZeros(num2);
    const bool covers = a.size() != b.size() ? a.size() > b.size() : a >= b;
    return covers ? 1 : -1;
}

std::string CoinUnit::GetStringAdd(const std::string& str1, const std::string& str2)
{
    return GetStringAdd(std::array{str1, str2});
}

std::string CoinUnit::GetStringAdd(std::span<const std::string> amounts)
{
    size_t places = 0;
    for (const std::string& amount : amounts)
        places = std::max(places, amount.size());

    std::string sum;
    int carry = 0;
    // A carry keeps the loop going past the longest amount: "95" and "7" give 2, 0 and 1 from the
    // right, so "102".
    for (size_t place = 0; place < places || carry > 0; ++place) {
        for (const std::string& amount : amounts)
            carry += digitFromEnd(amount, place);
        sum += char('0' + carry % 10);
        carry /= 10;
    }
    std::reverse(sum.begin(), sum.end());
    return withoutLeadingZeros(sum);
}

std::optional<std::string> CoinUnit::GetStringSub(const std::string& num1, const std::string& num2)
{
    if (CompareTwoStringNum(num1, num2) < 0)
        return std::nullopt;

    std::string difference(num1.size(), '0');
    int borrow = 0;
    for (size_t place = 0; place < num1.size(); ++place) {
        const int column = digitFromEnd(num1, place) - digitFromEnd(num2, place) - borrow;
        // The check above makes sure that no borrow is left after the last column. "102" less "7"
        // gives 5, 9 and 0 from the right, so "95".
        borrow = column < 0 ? 1 : 0;
        difference[num1.size() - 1 - place] = char('0' + column + 10 * borrow);
    }
    return withoutLeadingZeros(difference);
}

std::string CoinUnit::GetStringMultiply(const std::string& str1, const std::string& str2)
{
    std::vector<int> columns(str1.size() + str2.size());
    for (size_t i = 0; i < str1.size(); ++i)
        for (size_t j = 0; j < str2.size(); ++j)
            columns[i + j + 1] += digit(str1[i]) * digit(str2[j]);

    std::string product(columns.size(), '0');
    int carry = 0;
    for (size_t i = columns.size(); i-- > 0;) {
        carry += columns[i];
        product[i] = char('0' + carry % 10);
        carry /= 10;
    }
    if (product.size() > 1 && product.front() == '0')
        product.erase(0, 1);
    return product;
}

std::string CoinUnit::GetStringMultiplyDecimal(const std::string& str1, const std::string& str2, int round)
{
    const std::string product = GetStringMultiply(str1, str2);
    // Cuts and doesn't round: "150" times "90" is "13500", and without 2 digits "135". A product
    // no longer than the cut becomes "0".
    return product.size() > size_t(round) ? product.substr(0, product.size() - round) : "0";
}

bool CoinUnit::IsAllNumInStr(const std::string& str)
{
    return !str.empty() && str.find_first_not_of("0123456789") == std::string::npos;
}

std::string CoinUnit::UnitConversion(const std::string& str, bool isShowDecimal)
{
    if (!IsAllNumInStr(str))
        return "";
    if (str.size() < 4)
        return str;

    // "12345" gets unit 1 and a head of 2 digits. Beyond 33 digits the last unit stays and the
    // head grows instead.
    const size_t unit = std::min((str.size() - 1) / 3, units.size());
    const size_t headLength = str.size() - 3 * unit;
    std::string shown = str.substr(0, headLength);
    // The decimal is cut, not rounded: "9998" becomes "9.9K".
    if (isShowDecimal || CompareTwoStringNum(str, "9999") < 0)
        shown += std::string(".") + str[headLength];
    return shown + units[unit - 1];
}

std::string shortCoins(const std::string& coins)
{
    return CoinUnit::UnitConversion(coins, true);
}

// A negative amount comes out empty, because its sign is not a digit.
std::string shortCoins(int64_t coins)
{
    return shortCoins(std::to_string(coins));
}
