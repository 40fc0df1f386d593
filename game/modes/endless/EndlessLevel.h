#pragma once

#include <array>
#include <span>

#include "game/army/ArmyType.h"
#include "game/data/player/PlayerEndless.h"

// What the number of an endless level says about it.
struct EndlessLevel
{
    static constexpr int perDecade = PlayerEndless::endlessDecade;

    static EndlessLevel Current();

    int number = 1;

    // Its last digit.
    int Digit() const { return number % perDecade; }
    // 0 for levels 1 to 10.
    int Decade() const { return (number - 1) / perDecade; }
    int FirstOfDecade() const { return Decade() * perDecade + 1; }

    bool IsBoss() const { return Digit() == 0; }
    // The first three have ten weak monsters of one kind.
    bool IsIntroduction() const { return number <= 3; }
    // Its first wave comes out of the ground before the player's fences.
    bool IsSneak() const { return number % 3 == 0 && !IsBoss(); }
    // The last one of its last wave calls for help.
    bool IsRescue() const { return Digit() == 5; }

    // Of its waves and of the player's buildings, which are made ready for a boss.
    int EnemyGrade() const { return number / perDecade * 3 + (number - 1) % perDecade / 3 + 1; }
    // Of each monster.
    int mMonterLevel() const { return IsBoss() ? number / perDecade * 3 + 1 : EnemyGrade(); }
    int GetTotalWaveNum() const;

    // Seconds until its first wave: the larger the army that the player brings along, the sooner.
    float GetBindingTime(std::span<const ArmyType> army) const;

    // --- by chance
    int DrawLeaders() const;
    // How swords, shooters and mages look, from 1 to 3.
    using Skins = std::array<int, 3>;
    Skins IntoSkinSet() const;
};
