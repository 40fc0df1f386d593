#pragma once

#include <cstdint>
#include <optional>
#include <span>
#include <string>

// Coin amounts are texts of decimal digits, so that no balance is ever too large. An empty text is zero.
class CoinUnit
{
public:
    // 1 when the first amount covers the second (equal amounts too), else -1.
    static int CompareTwoStringNum(const std::string& num1, const std::string& num2);

    static std::string GetStringAdd(const std::string& str1, const std::string& str2);
    static std::string GetStringAdd(std::span<const std::string> amounts);
    // Nothing when the difference would be below zero.
    static std::optional<std::string> GetStringSub(const std::string& num1, const std::string& num2);
    // Keeps the zeros of a product of zero: "0" times "100" is "000".
    static std::string GetStringMultiply(const std::string& str1, const std::string& str2);
    // The product without its last digits: with 2 of them, the second amount is a percentage.
    static std::string GetStringMultiplyDecimal(const std::string& str1, const std::string& str2, int round);

    static bool IsAllNumInStr(const std::string& str);
    // "12345" becomes "12.3K", or "12K" without decimals; those below 9999 always have one.
    static std::string UnitConversion(const std::string& str, bool isShowDecimal);
};

// "12.3K": how nearly every screen writes an amount.
std::string shortCoins(const std::string& coins);
std::string shortCoins(int64_t coins);
