/*
 * Checks the choice of cards between endless levels: how many are offered, which picks and videos
 * are accepted, and what ends up in the stored run. A test brings the shared buffs into some
 * state, sets the cleared level and only then builds a BuffChoice, which draws its cards from
 * BuffOffers. Results are mostly read back through the settings, so that a buff counts only if it
 * was saved. Other tests draw offers many times to check their odds, or feed damaged settings to
 * Init.
 */
#include <set>

#include <map>

#include "game/modes/endless/buffs/BuffCatalogue.h"
#include "game/modes/endless/choice/ThreeOrSix.h"
#include "tests/game/modes/EndlessTest.h"

class BuffChoiceTest : public EndlessTest
{
protected:
    // Level 5 has six cards if none before it had, level 11 has three.
    static void Cleared(int level)
    {
        PlayerDate::mEndLessPlayLevel = level;
        // The helper outlives a test, so what it remembers of earlier rolls has to go before the
        // next choice is built.
        BuffRandomHelper.Reset();
    }
    // As the next start of the game would find it.
    int Stored(const BuffDate* buff)
    {
        // Init replaces what is in memory by what the settings hold. A buff that was counted but
        // not saved would come out as 0 here.
        buffs.Init();
        const BuffDate* const owned = buffs.GetBuffPlayDate(buff->buffId);
        return owned ? owned->buffCount : 0;
    }
    // Removes every possible stack of every buff in the category, so that none is left to offer.
    // Despite its name, BossBuffRemove serves the ordinary categories too.
    void TakeAllOf(Bufftype category)
    {
        for (const BuffDate* buff : BuffCatalogue::Of(category))
            for (int i = 0; i < buff->buffMaxCount; ++i)
                buffs.BossBuffRemove(buff->buffId);
    }

    static constexpr auto levelCleared = BuffChoice::Occasion::LevelCleared;
};

TEST_F(BuffChoiceTest, ThreeCardsWithAllTheirVideos)
{
    Cleared(11);
    BuffChoice choice(levelCleared);
    EXPECT_TRUE(choice.VideoSucceedChangeEndLessBuff());
    choice.beginnerGuidance();
    // Copied after the change, which has replaced the cards drawn at first.
    const BuffOffers::Cards cards = choice.Cards();
    // All three have to refuse: there is no pick yet, and with three cards 3 is one past the last
    // index. As each returns false, the chain calls every one of them.
    EXPECT_FALSE(choice.Confirm() || choice.VideoSucceedNormalMoreAdBuff() || choice.Pick(3));

    choice.Pick(2);
    // The second pick replaces the first, which is why card 2 ends with no stack. After a pick the
    // cards can't be changed any more.
    choice.Pick(0);
    EXPECT_FALSE(choice.VideoSucceedChangeEndLessBuff() || choice.VideoSucceedDouble());
    EXPECT_TRUE(choice.VideoSucceedNormalMoreAdBuff());
    // He makes no second pick, and gets the next card.
    EXPECT_TRUE(choice.Confirm());
    EXPECT_EQ((std::array{Stored(cards[0]), Stored(cards[1]), Stored(cards[2])}), (std::array{1, 1, 0}));

    // Doubling comes after confirming and adds one more stack to both cards, from 1, 1, 0 to 2, 2,
    // 0. It works once, and the level still advances by just one.
    EXPECT_TRUE(choice.VideoSucceedDouble());
    EXPECT_FALSE(choice.VideoSucceedDouble() || choice.Confirm());
    EXPECT_EQ((std::array{Stored(cards[0]), Stored(cards[1]), Stored(cards[2])}), (std::array{2, 2, 0}));
    EXPECT_EQ(PlayerDate::mEndLessPlayLevel, 12);
}

TEST_F(BuffChoiceTest, ABoughtCardIsHisAtOnceAndBringsAFreeOneAlong)
{
    Cleared(5);
    BuffChoice choice(levelCleared);
    ASSERT_EQ(choice.Cards().size(), 6u);
    // Card 4 costs a video and card 1 is free, so neither can be taken in the other's way. Six
    // cards can't be changed either.
    EXPECT_FALSE(choice.MayChange() || choice.Pick(4) || choice.VideoSucceedSelectAdBuff(1));
    EXPECT_TRUE(choice.VideoSucceedSelectAdBuff(4));
    EXPECT_FALSE(choice.VideoSucceedSelectAdBuff(5));
    // A bought card brings two stacks, or one if that is its maximum, and they are stored before
    // anything is confirmed.
    EXPECT_EQ(Stored(choice.Cards()[4]), std::min(2, choice.Cards()[4]->buffMaxCount));

    EXPECT_TRUE(choice.Confirm());
    // Nobody has picked a free card, so Confirm chooses one itself and gives it a single stack.
    EXPECT_EQ(Stored(choice.Cards()[size_t(*choice.mCurNormalItem())]), 1);
    EXPECT_EQ(buffs.PlayBuffDate().size(), 2u);
    EXPECT_FALSE(choice.MayDouble());
}

TEST_F(BuffChoiceTest, NoVideoIsOfferedThatBringsNothing)
{
    // With three boss buffs left a change could only show the same three, so the video is refused.
    // With four, the new cards include the one that was missing.
    for (const size_t left : {3u, 4u}) {
        buffs.EveryWeekly();
        while (buffs.bossBuffNumList().size() > left)
            buffs.BossBuffRemove(buffs.bossBuffNumList().front());
        BuffChoice afterBoss(BuffChoice::Occasion::AfterBoss);
        const BuffOffers::Cards cards = afterBoss.Cards();
        EXPECT_EQ(afterBoss.VideoSucceedChangeEndLessBuff(), left > 3);
        // Order is ignored, because the same cards in other places would still be no change.
        EXPECT_EQ(std::ranges::is_permutation(afterBoss.Cards(), cards), left == 3);
    }

    buffs.EveryWeekly();
    Give(Buff::hunLuan, 4);
    Cleared(11);
    BuffChoice halfSpent(levelCleared);
    halfSpent.beginnerGuidance();
    halfSpent.Pick(0);
    halfSpent.VideoSucceedNormalMoreAdBuff();
    // The second pick has to be another card, so the one already taken is refused.
    EXPECT_FALSE(halfSpent.Pick(0));
    halfSpent.Pick(1);
    halfSpent.Confirm();
    // Only the second card can still take a stack, so doubling would bring nothing for the first.
    EXPECT_EQ(halfSpent.Growing(), std::vector{1});

    // Everything has room for one more stack, so that nothing can be had twice.
    for (int category = 0; category < BuffCatalogue::categories - 1; ++category)
        for (const BuffDate* buff : BuffCatalogue::Of(Bufftype(category)))
            while (buffs.HasRoom(*buff, 2))
                buffs.OnClickBuff(buff->buffId);
    // Level 5 would normally offer six cards, but a bought one gives two stacks and there is room
    // for one. The video cards therefore stay away, and the confirmed pick is full, which rules
    // out doubling.
    Cleared(5);
    BuffChoice last(levelCleared);
    EXPECT_FALSE(last.HasAdCards());
    last.Pick(0);
    last.Confirm();
    EXPECT_FALSE(last.MayDouble());
}

TEST_F(BuffChoiceTest, ACardShowsItsCategoryAndWhomItIsFor)
{
    // The others are for several kinds of troops.
    const std::set ofOneKind = {Bufftype::makeupBuff,        Bufftype::ArcheryBuff,
                                Bufftype::CaptainOfWarBuff,  Bufftype::CombatBasedBuff,
                                Bufftype::SpellBasisBuff,    Bufftype::MiningBaseBuff,
                                Bufftype::UnlimitedCallsBuff};
    for (int category = 0; category < BuffCatalogue::categories; ++category) {
        const BuffOffers::Cards cards = BuffCatalogue::Of(Bufftype(category));
        for (const BuffDate* buff : cards) {
            // The picture is named after the category's number, so the number in the enumeration
            // and the name in the data have to move together.
            EXPECT_EQ(buff->buffSprite, "bufftype" + std::to_string(category)) << buff->BuffName;
            if (ofOneKind.contains(Bufftype(category))) {
                EXPECT_EQ(buff->typeSpreteName, cards.front()->typeSpreteName) << buff->BuffName;
            }
        }
    }
}

TEST_F(BuffChoiceTest, OffersFollowPinsAndWhatIsOwned)
{
    // Boss buffs can't be pinned. The later pin at place 1 replaces the earlier one, and a
    // category already pinned at place 0 is refused at place 1.
    EXPECT_FALSE(buffs.addBuffList(Bufftype::BossBuff, 0));
    buffs.addBuffList(Bufftype::logisticsBuff, 1);
    buffs.addBuffList(Bufftype::MiningBaseBuff, 1);
    buffs.addBuffList(Bufftype::ArcheryBuff, 0);
    EXPECT_FALSE(buffs.addBuffList(Bufftype::ArcheryBuff, 1));
    Give(Buff::yingyan, 9);
    // Nine stacks are given and five are kept, the maximum of this buff. Being full, it must not
    // turn up in the offers below.
    EXPECT_EQ(Stored(BuffCatalogue::Find(IdOf(Buff::yingyan))), 5);

    std::set<Buff> offered;
    for (int i = 0; i < 300; ++i) {
        const BuffOffers::Cards cards = BuffOffers::EveryRandomBuff(6);
        std::set<Bufftype> categories;
        for (const BuffDate* card : cards) {
            categories.insert(card->buffType);
            offered.insert(*slotOf(card->BuffName));
        }
        // Six different categories among six cards mean that no category comes twice in an offer.
        ASSERT_EQ(categories.size(), 6u);
        ASSERT_EQ(cards[0]->buffType, Bufftype::ArcheryBuff);
        ASSERT_EQ(cards[1]->buffType, Bufftype::MiningBaseBuff);
    }
    // The last ones of the pinned categories, and the first bomber.
    for (const Buff buff : {Buff::jianrensheshou, Buff::kuangyeshengzhang, Buff::baozhakaishi})
        EXPECT_TRUE(offered.contains(buff)) << int(buff);
    for (const Buff buff : {Buff::yingyan, Buff::jiaotu, Buff::dabaozha, Buff::fuHuo})
        EXPECT_FALSE(offered.contains(buff)) << int(buff);
}

TEST_F(BuffChoiceTest, EveryCategoryAndEveryCardInItIsAsLikelyAsTheOthers)
{
    constexpr int draws = 9000;
    // Owning the first bomber lets the others of his category be offered; without it their share
    // would be 0.
    Give(Buff::baozhakaishi);
    Random::game().seed(1);
    // Each appearance adds 1/9000, so an entry ends as the average number of times that a card
    // comes up per draw.
    std::map<const BuffDate*, double> offered;
    for (int i = 0; i < draws; ++i)
        for (const BuffOffers::Cards& cards : {BuffOffers::EveryRandomBuff(3), BuffOffers::BossRandomBuff()})
            for (const BuffDate* card : cards)
                offered[card] += 1.0 / draws;

    for (int category = 0; category < BuffCatalogue::categories; ++category) {
        BuffOffers::Cards cards = BuffCatalogue::Of(Bufftype(category));
        const bool isBoss = Bufftype(category) == Bufftype::BossBuff;
        for (const BuffDate* card : cards)
            EXPECT_TRUE(!card->isForPinned || !offered.contains(card)) << card->BuffName;
        // The cards kept for pinned categories leave the list here, after the loop above has
        // checked them and before the size is used for the odds.
        EXPECT_EQ(std::erase_if(cards, std::mem_fn(&BuffDate::isForPinned)), isBoss ? 0u : 1u) << category;
        // Three cards come from nine ordinary categories, so each has a chance of 1/3, shared by
        // its cards. Five cards would have 0.067 each, with 0.012 allowed either way.
        const double chance = (isBoss ? 3 : 3.0 / 9) / double(cards.size());
        for (const BuffDate* card : cards)
            EXPECT_NEAR(offered[card], chance, 0.18 * chance) << card->BuffName;
    }
}

TEST_F(BuffChoiceTest, NothingThatIsUsedUpBlocksTheRun)
{
    TakeAllOf(Bufftype::BossBuff);
    Cleared(11);
    const BuffChoice afterBoss(BuffChoice::Occasion::AfterBoss);
    EXPECT_EQ(afterBoss.Cards().size(), 3u);
    // With no boss buff left, three ordinary cards fill the offer.
    EXPECT_FALSE(afterBoss.mCurBuffBoss());

    buffs.addBuffList(Bufftype::commonBuff, 0);
    for (int category = 0; category < 7; ++category)
        TakeAllOf(Bufftype(category));
    // Two categories still have something, so the offer shrinks to two. The pinned one is empty
    // and gets no card.
    EXPECT_EQ(BuffOffers::EveryRandomBuff(6).size(), 2u);

    TakeAllOf(Bufftype::logisticsBuff);
    TakeAllOf(Bufftype::MiningBaseBuff);
    // Now nothing at all can be offered, and the run has to pass to level 13 without waiting for a
    // choice.
    Enter(12).SkipLevel();
    Run(0.1f);
    EXPECT_EQ(PlayerDate::mEndLessPlayLevel, 13);
    EXPECT_TRUE(manager.isGaming() && battle().IsFighting());
}

TEST_F(BuffChoiceTest, EachHalfOfADecadeHasSixCardsOnce)
{
    for (int decade = 0; decade < 50; ++decade) {
        std::vector<int> sixes;
        // The first level of a decade is left out. The others are asked in rising order, as in a
        // run, because a roll depends on those before it.
        for (int digit = 2; digit <= 10; ++digit)
            if (BuffRandomHelper.Roll({10 * decade + digit}) == 6)
                sixes.push_back(digit);
        ASSERT_EQ(sixes.size(), 2u);
        // One six falls on digits 2 to 5, the other on 6 to 9, and they are not neighbours: 5 and
        // 6 together would fail.
        EXPECT_TRUE(sixes[0] <= 5 && sixes[1] >= 6 && sixes[1] <= 9 && sixes[1] > sixes[0] + 1);
    }
}

TEST_F(BuffChoiceTest, OfAStoredRunOnlySenseIsBelieved)
{
    Give(Buff::xuanyun, 2);
    Settings& settings = Settings::get();
    const Json written = Json::parse(settings.getText("playbuffKey"))["PlayBuffDateList"][0];
    EXPECT_EQ(written.size(), 18u);
    EXPECT_EQ(written["buffNum"], "0.2");
    EXPECT_EQ(written["buffTypeName"], "铅华");

    // Only two entries survive. A count of -3 becomes 1, and 1e30 becomes the maximum of five
    // stacks, 5 * 15 = 75; the stored name, the stored amount of 9999 and the second entry with id
    // 4 are ignored.
    settings.set("playbuffKey",
                 R"({"PlayBuffDateList":[{"buffId":999},7,{"buffId":"x"},{"buffId":1,"buffCount":-3},
        {"buffId":4,"BuffName":"复活","buffCount":1e30,"buffIntNum":9999},{"buffId":4}]})");
    settings.set("playTypeKey", R"({"usePlayList":[0,-1,77,"a",3]})");
    settings.set("PlayListBuffKey", R"({"usePlayEveryType":[9,2,2,44,5,6]})");
    // Doubles and numbers that don't belong in the list are dropped, which leaves a single 7.
    settings.set("bossListKey", R"({"useBossBuffType":[1,7,7,500]})");
    buffs.Init();
    EXPECT_EQ(buffs.PlayBuffDate().size(), 2u);
    EXPECT_EQ(buffs.Count(Buff::hunLuan), 1);
    EXPECT_EQ(buffs.Amount(Buff::liLiangZhu), 75);
    EXPECT_EQ(buffs.usePlayList(), (std::vector{ArmyType::eArmySword_1, ArmyType::eArmyMill_4}));
    EXPECT_EQ(buffs.everyList(), (std::vector{Bufftype::ArcheryBuff, Bufftype::UnlimitedCallsBuff}));
    EXPECT_EQ(buffs.bossBuffNumList(), std::vector{7});

    // One error is expected for the text that breaks off and one for the number in place of a
    // list. Each then falls back to a fresh run: no buffs owned, all nine boss buffs available.
    expectErrors(2);
    settings.set("playbuffKey", "{\"PlayBuffDateList\":[{");
    settings.set("bossListKey", R"({"useBossBuffType":3})");
    buffs.Init();
    EXPECT_TRUE(buffs.PlayBuffDate().empty());
    EXPECT_EQ(buffs.bossBuffNumList().size(), 9u);
}
