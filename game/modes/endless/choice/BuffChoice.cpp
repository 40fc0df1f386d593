/*
 * Runs one choice from the drawn cards to the granted buffs. Picks are kept as places in the list
 * of cards, so the list is replaced only while there are none. A card beyond the free ones is
 * granted as soon as its video succeeds; the other picks wait for Confirm, after which
 * VideoSucceedDouble may grant them once more. A bought extra pick also stays in
 * BuffManager::extraCards until Confirm, so a new choice of regular cards made before that still
 * has it.
 */
#include "game/modes/endless/choice/BuffChoice.h"

#include "game/modes/endless/EndlessRecord.h"
#include "game/modes/endless/buffs/BuffManager.h"
#include "game/modes/endless/choice/ThreeOrSix.h"

static int cardsAfter(EndlessLevel level)
{
    // One more card is to be had only of three.
    const bool isFew = level.Digit() == 1 || BuffManager::extraCards > 0;
    // No roll is made for the few, which leaves the memory of the last 6 untouched.
    return isFew ? BuffChoice::freeCards : BuffRandomHelper.Roll(level);
}

BuffChoice::BuffChoice(Occasion occasion)
    : occasion(occasion), mCurShowBuffCount(cardsAfter(EndlessLevel::Current()))
{
    BuffManager::Instance().Is_buffShuang = false;
    Draw();
    hasExtra = BuffManager::extraCards > 0 && !mCurBuffBoss();
}

void BuffChoice::Draw()
{
    cards = occasion == Occasion::AfterBoss ? BuffOffers::BossRandomBuff() : BuffOffers::Cards();
    if (cards.empty())
        cards = BuffOffers::EveryRandomBuff(mCurShowBuffCount);
}

void BuffChoice::beginnerGuidance()
{
    if (!normalPick && !adPick)
        cards = BuffOffers::beginnerGuidance();
}

bool BuffChoice::mCurBuffBoss() const
{
    return !cards.empty() && cards[0]->buffType == Bufftype::BossBuff;
}

bool BuffChoice::Pick(int card)
{
    if (isConfirmed || card < 0 || card >= std::min(int(cards.size()), freeCards))
        return false;
    // Place 0 is a pick too, as the test is for an empty optional. Once an extra pick is open, the
    // normal one stays and later calls move only extraPick.
    if (!hasExtra || !normalPick) {
        normalPick = card;
        return true;
    }
    if (card == normalPick && !MayPickTwice(card))
        return false;
    extraPick = card;
    return true;
}

bool BuffChoice::MayPickTwice(int card) const
{
    return BuffManager::Instance().HasRoom(*cards[size_t(card)], 2);
}

// --- what videos buy

bool BuffChoice::MayChange() const
{
    const size_t left = mCurBuffBoss() ? BuffManager::Instance().bossBuffNumList().size()
                                       : size_t(BuffOffers::CountRegular());
    return !HasAdCards() && !normalPick && left > cards.size();
}

bool BuffChoice::VideoSucceedChangeEndLessBuff()
{
    if (!MayChange())
        return false;
    const BuffOffers::Cards before = cards;
    // Relies on MayChange: if no other card were left, each draw would give the same set and the
    // loop would not end.
    while (std::ranges::is_permutation(cards, before))
        Draw();
    return true;
}

bool BuffChoice::MayPickMore() const
{
    return !isConfirmed && normalPick && !hasExtra && !HasAdCards() && !mCurBuffBoss() &&
           (cards.size() > 1 || MayPickTwice(*normalPick));
}

bool BuffChoice::VideoSucceedNormalMoreAdBuff()
{
    if (!MayPickMore())
        return false;
    hasExtra = true;
    BuffManager::extraCards = 1;
    return true;
}

bool BuffChoice::VideoSucceedSelectAdBuff(int card)
{
    if (isConfirmed || adPick || card < freeCards || card >= int(cards.size()))
        return false;
    adPick = card;
    for (int i = 0; i < BuffOffers::stacksPerVideo; ++i)
        BuffManager::Instance().OnClickBuff(cards[size_t(card)]->buffId);
    return true;
}

std::vector<int> BuffChoice::Growing() const
{
    std::vector<int> growing;
    for (const std::optional<int>& pick : {normalPick, extraPick}) {
        // With card 0 picked twice and room for one stack, the first pass asks for 1 and takes it,
        // the second asks for 2 and fails, so the card is listed once.
        const int before = pick ? int(std::ranges::count(growing, *pick)) : 0;
        if (pick && BuffManager::Instance().HasRoom(*cards[size_t(*pick)], before + 1))
            growing.push_back(*pick);
    }
    return growing;
}

bool BuffChoice::MayDouble() const
{
    return isConfirmed && !wasDoubled && !HasAdCards() && !mCurBuffBoss() && !Growing().empty();
}

bool BuffChoice::VideoSucceedDouble()
{
    if (!MayDouble())
        return false;
    wasDoubled = true;
    GrantPicks();
    return true;
}

// --- the end

bool BuffChoice::Confirm()
{
    if (!MayConfirm())
        return false;
    isConfirmed = true;
    // Only adPick can have led here without a normal pick, and that needs more than three cards,
    // so places 0 to 2 exist.
    if (!normalPick)
        normalPick = Random::game().range(0, freeCards);
    // Takes the first card that isn't the normal pick: 0 for a pick of 2, 1 for a pick of 0. With
    // a single card it is that one again.
    if (hasExtra && !extraPick)
        extraPick = normalPick == 0 && cards.size() > 1 ? 1 : 0;
    if (hasExtra)
        BuffManager::extraCards = 0;
    if (occasion == Occasion::LevelCleared)
        EndlessRecord::UpdateEndLessLevel();
    GrantPicks();
    return true;
}

void BuffChoice::GrantPicks() const
{
    BuffManager& buffs = BuffManager::Instance();
    if (mCurBuffBoss())
        return buffs.BossBuffRemove(cards[size_t(*normalPick)]->buffId);
    for (const std::optional<int>& pick : {extraPick, normalPick})
        if (pick)
            buffs.OnClickBuff(cards[size_t(*pick)]->buffId);
}
