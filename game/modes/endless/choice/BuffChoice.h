#pragma once

#include <optional>

#include "engine/core/Handle.h"
#include "game/modes/endless/choice/BuffOffers.h"

// One choice of buffs, from its opening to the start of the next level. The screen shows it and tells it what
// the player does; what isn't allowed at that moment changes nothing and gives false. A video's success keeps
// a handle to the choice that asked for it.
class BuffChoice : public engine::Tracked
{
public:
    enum class Occasion
    {
        // A level is cleared, and the next one comes with the confirmation.
        LevelCleared,
        // A decade begins with nothing owned: in a new run, or after the boss of the one before.
        FreshRun,
        AfterBoss,
    };
    explicit BuffChoice(Occasion occasion);

    // The first three are free; those after them cost a video.
    static constexpr int freeCards = 3;
    const BuffOffers::Cards& Cards() const { return cards; }
    bool HasAdCards() const { return int(cards.size()) > freeCards; }
    bool mCurBuffBoss() const;
    bool isInitStartEndLessShowBuff() const { return occasion != Occasion::LevelCleared; }
    // For a beginner's first choice, in place of the drawn cards.
    void beginnerGuidance();

    // --- picks, by the card's place
    std::optional<int> mCurNormalItem() const { return normalPick; }
    std::optional<int> mCurNormalAdItem() const { return extraPick; }
    std::optional<int> mCurAdItem() const { return adPick; }
    bool isCurChooseNormalAdBuff() const { return hasExtra; }
    // A free card: the normal pick, or the extra one once its video was watched.
    bool Pick(int card);

    // --- what videos buy; none is offered that would bring nothing
    bool MayChange() const;
    bool VideoSucceedChangeEndLessBuff();
    bool MayPickMore() const;
    bool VideoSucceedNormalMoreAdBuff();
    // Its buff is granted twice, at once.
    bool VideoSucceedSelectAdBuff(int card);
    // After the confirmation: the picks once more, as far as they can still grow.
    std::vector<int> Growing() const;
    bool MayDouble() const;
    bool VideoSucceedDouble();

    // --- the end
    bool MayConfirm() const { return !isConfirmed && (normalPick || adPick); }
    // Makes up missing picks, grants them and stores the next level. ModeLogic_endless::StartNextGame
    // follows.
    bool Confirm();
    bool IsConfirmed() const { return isConfirmed; }

private:
    void Draw();
    bool MayPickTwice(int card) const;
    void GrantPicks() const;

    const Occasion occasion;
    const int mCurShowBuffCount;
    BuffOffers::Cards cards;

    std::optional<int> normalPick;
    std::optional<int> extraPick;
    std::optional<int> adPick;
    bool hasExtra = false;
    bool isConfirmed = false;
    bool wasDoubled = false;
};
