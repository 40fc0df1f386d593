/*
 * Draws cards from the catalogue within what BuffManager allows: pins, room for more stacks and
 * the boss buffs left. Regular cards come from one category after the other, pinned ones first and
 * the others shuffled, with candidatesOf filtering each; boss cards come from a list of ids.
 * takeOne empties local lists, so a draw changes nothing in the run.
 */
#include "game/modes/endless/choice/BuffOffers.h"

#include "game/modes/endless/buffs/BuffCatalogue.h"
#include "game/modes/endless/buffs/BuffManager.h"

namespace {

constexpr size_t fewCards = 3;

// One of them by chance, which leaves the list.
template <class T> T takeOne(std::vector<T>& list)
{
    const auto drawn = list.begin() + Random::game().range(0, int(list.size()));
    // Copied before the erase, which makes the iterator invalid. The list must not be empty.
    const T taken = *drawn;
    list.erase(drawn);
    return taken;
}

// Those of a category that may be offered, with room for so many more stacks.
BuffOffers::Cards candidatesOf(Bufftype category, int stacks)
{
    const BuffManager& buffs = BuffManager::Instance();
    BuffOffers::Cards candidates = BuffCatalogue::Of(category);
    // The rest of its category is of no use without bombers.
    for (const BuffDate* const buff : candidates)
        if (slotOf(buff->BuffName) == Buff::baozhakaishi && !buffs.Owned(Buff::baozhakaishi))
            return {buff};
    const bool isPinned = std::ranges::count(buffs.everyList(), category) > 0;
    std::erase_if(candidates, [&](const BuffDate* buff) {
        return (buff->isForPinned && !isPinned) || !buffs.HasRoom(*buff, stacks);
    });
    return candidates;
}

} // namespace

BuffOffers::Cards BuffOffers::EveryRandomBuff(int count)
{
    const BuffManager& buffs = BuffManager::Instance();
    std::vector<Bufftype> order = buffs.everyList();
    std::vector<Bufftype> others;
    for (int category = 0; category < BuffCatalogue::categories; ++category)
        if (buffs.MayPin(Bufftype(category)))
            others.push_back(Bufftype(category));
    while (!others.empty())
        order.push_back(takeOne(others));

    Cards cards;
    for (const Bufftype category : order) {
        // A fourth card and those after it are granted twice, so a buff with room for just one
        // stack is left out there. A category without candidates gives its turn to the next.
        const int stacks = cards.size() < fewCards ? 1 : stacksPerVideo;
        Cards candidates = candidatesOf(category, stacks);
        if (int(cards.size()) < count && !candidates.empty())
            cards.push_back(takeOne(candidates));
    }
    return cards;
}

int BuffOffers::CountRegular()
{
    size_t left = 0;
    for (int category = 0; category < int(Bufftype::BossBuff); ++category)
        left += candidatesOf(Bufftype(category), 1).size();
    return int(left);
}

BuffOffers::Cards BuffOffers::BossRandomBuff()
{
    std::vector<int> left = BuffManager::Instance().bossBuffNumList();
    std::vector<int> ids;
    // With two left, both are shown in their order, and the emptied list skips the loop; with
    // five, three are drawn.
    if (left.size() < fewCards)
        ids.swap(left);
    while (!left.empty() && ids.size() < fewCards)
        ids.push_back(takeOne(left));

    Cards cards;
    for (const int id : ids)
        cards.push_back(BuffCatalogue::Find(id));
    return cards;
}

BuffOffers::Cards BuffOffers::beginnerGuidance()
{
    Cards cards = BuffCatalogue::Of(Bufftype::commonBuff);
    // Without the minimum, a short category would be filled up with null pointers.
    cards.resize(std::min(cards.size(), fewCards));
    return cards;
}
