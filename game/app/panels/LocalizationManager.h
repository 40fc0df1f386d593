#pragma once

#include <initializer_list>
#include <map>
#include <string>

#include "game/app/Hook.h"
#include "game/app/core/Single.h"

enum class UseLanguage
{
    English,
    Chinese,
};

// The language of the game and its texts by key.
class LocalizationManager : public Single<LocalizationManager>
{
public:
    // Decides the language: the player's choice, else the device's.
    void InIt();
    // The player's choice; everything shown follows at once.
    void OnclickChinaEnglish(UseLanguage language);
    static inline Hook<void()> Switched;

    // {0} and so on are the places of the values. A key that nobody wrote a text for is an error.
    std::string GetValue(const std::string& key, std::initializer_list<std::string> values = {}) const;
    bool Has(const std::string& key) const { return dict.count(key) > 0; }

    UseLanguage useLanguage = UseLanguage::English;

private:
    std::map<std::string, std::string> dict;
};

// What a screen needs of it.
std::string localText(const std::string& key, std::initializer_list<std::string> values = {});
bool hasLocalText(const std::string& key);
bool speaksChinese();
