/*
 * Checks the game's data and the texts made from it: levels, troops, names, playing time,
 * strengthenings and stories. contentRun wraps a piece in ownRun, points the bundles at the packed
 * assets and picks the language before the piece starts. Managers such as LevelMessage and
 * ArmyManager are then set up by the piece itself before it asks them anything. The stories do
 * without packed content: they get two events written out in the test and their texts from
 * StoryTexts.
 */
#include "tests/Common.h"

#include <regex>

#include "engine/assets/Bundle.h"
#include "game/app/panels/ABManagerDepend.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/data/NameCreator.h"
#include "game/data/OnlineTime.h"
#include "game/data/PlayerDate.h"
#include "game/data/dormant/EventMessage.h"
#include "game/data/levels/BattleLevel.h"
#include "game/data/levels/LevelMessage.h"
#include "game/data/troops/ArmyManager.h"
#include "game/data/troops/HeroCards.h"
#include "tests/OwnRun.h"

namespace {

// The game with its packed content, in one of its languages.
void contentRun(UseLanguage language, const std::function<void()>& piece)
{
    ownRun([&] {
        ABManagerDepend::PathURL = "assets/";
        ABManagerDepend::Instance().Init();
        // Stored before InIt, so that the manager starts with this language and not with the one
        // of an earlier run.
        Settings::get().set("UseLanguage", language == UseLanguage::Chinese ? 0 : 1);
        LocalizationManager::Instance().InIt();
        piece();
    });
}

void contentRun(const std::function<void()>& piece)
{
    contentRun(UseLanguage::English, piece);
}

// Where luck decides, only the first choices of these stories tell of a bad end.
struct StoryTexts : AssetSource
{
    std::shared_ptr<const Sprite> sprite(const std::string&) override { return nullptr; }
    std::shared_ptr<const SoundClip> sound(const std::string&) override { return nullptr; }
    std::shared_ptr<const TextAsset> file(const std::string&, const std::string& name) override
    {
        // Only the first choice of event 1 has a text for failing. Its second choice and event 2
        // have one ending each, which makes them countable below.
        return std::make_shared<TextAsset>(name, "event-1-first=bold\nevent-1-first-failed=too bold\n"
                                                 "event-1-second=careful\nevent-2-first=done\n");
    }
    std::string text(const std::string& key) override { return key; }
};

// True when a list holds a kind too early: an A at level 2 is found if A may first come at level
// 3, while at level 3 it is fine.
bool hasKindBefore(const std::string& monsters, char kind, int level, int firstLevel)
{
    return level < firstLevel && monsters.find(kind) != std::string::npos;
}

} // namespace

TEST(Content, EveryLevelCanBePlayed)
{
    contentRun([] {
        LevelMessage& levels = LevelMessage::Instance();
        levels.Start();
        EXPECT_EQ(PlayerDate::mMaxLevelInfo, 480);
        for (int level = 1; level <= PlayerDate::mMaxLevelInfo; ++level) {
            SCOPED_TRACE(level);
            const LevelAttack& row = levels.Row(level);
            // Comparing two truths checks both ways: each tenth level is a boss level and no other
            // is. Of the bosses, 10, 40 and 70 have no time limit, while 20, 30 and 50 do.
            EXPECT_EQ(row.type == LevelAttackType::LevelBoss, level % 10 == 0);
            // The first of each three bosses falls or wins without a limit.
            EXPECT_EQ(row.bossLimitTime > 0, level % 10 == 0 && level % 30 != 10);

            // Monsters may be named in any of these lists, so all are searched for kinds that come
            // too early.
            std::vector<std::string> lists = row.wavesMonsterList;
            lists.push_back(row.monsterLVList);
            lists.push_back(row.awaveTypeList);
            for (const std::string& list : lists) {
                EXPECT_FALSE(hasKindBefore(list, 'A', level, 3));
                EXPECT_FALSE(hasKindBefore(list, 'M', level, 5));
            }
            // The type decides which lists are filled: monsterLVList just where the enemy is a
            // tower, five waves for LevelDefemd and none elsewhere, awaveTypeList for LevelAwave
            // alone.
            EXPECT_EQ(row.monsterLVList.empty(), !LevelKind::Of(row.type).EnemyIsTower());
            EXPECT_EQ(row.wavesMonsterList.size(), row.type == LevelAttackType::LevelDefemd ? 5 : 0);
            EXPECT_EQ(row.awaveTypeList.empty(), row.type != LevelAttackType::LevelAwave);
        }

        // Past the last of the 480 rows they are used again from the start: 486 takes row 6 but
        // keeps its own number.
        PlayerDate::mPlayLevel = 486;
        const BattleLevel again = BattleLevel::Next();
        EXPECT_EQ(again.number, 486);
        EXPECT_EQ(again.row.LevelID, 6);
        EXPECT_EQ(again.GetLevelAtkTypeByIndex(-1), 0);
    });
}

TEST(Content, TroopsAndTheirNames)
{
    contentRun([] {
        ArmyManager& army = ArmyManager::Instance();
        army.Init();
        EXPECT_EQ(army.GetArmyInfo(2).CreatHaveCount, 2);
        EXPECT_EQ(army.GetMonterArmyInfo(3).AttackRayDistance, 25);
        EXPECT_EQ(army.GetBossInfo(1).BossAttackRange, 3);
        HeroCards::Load();
        EXPECT_EQ(HeroCards::CompositeCoins[3], "200");
        EXPECT_EQ(HeroCards::ChangeNameByLevelType(15, 1), "Rookie");
        EXPECT_EQ(HeroCards::ChangeNameByLevelType(90, 1), "Warlord");
    });
}

TEST(Content, MadeUpNames)
{
    contentRun(UseLanguage::Chinese, [] {
        std::set<std::string> firstWords;
        // 28 names in a row must begin with 28 different words, so none comes twice before all
        // have had their turn. The first word is what stands before 的.
        for (int i = 0; i < 28; ++i) {
            const std::string name = NameCreator::Instance().RandomName();
            firstWords.insert(name.substr(0, name.find("的")));
        }
        EXPECT_EQ(firstWords.size(), 28);
        // The 29th name, when the first words are used up, must not be empty.
        EXPECT_FALSE(NameCreator::Instance().RandomName().empty());
    });
}

TEST(AutoContainer, GivesOnlyWhatIsInIt)
{
    // A bag of 2 holds 0 and 1. Except takes out the 0, and putting back 5 has no effect as it
    // never belonged there, so 1 is all that comes before the -1 of an empty bag.
    AutoContainer bag(2);
    bag.Except(0);
    bag.Back(5);
    EXPECT_EQ(bag.GetItem(), 1);
    EXPECT_EQ(bag.GetItem(), -1);
    bag.Back(0);
    EXPECT_EQ(bag.GetItem(), 0);
}

TEST(Content, PlayingTime)
{
    // Parts that are zero are left out, so 3601 has no minutes and 0 gives an empty text. 7384 is
    // 2 times 3600, 3 times 60 and 4.
    const std::pair<int, const char*> times[] = {{0, ""},          {59, "59秒"},       {60, "1分"},
                                                 {61, "1分1秒"},   {3600, "1时"},      {3601, "1时1秒"},
                                                 {3660, "1时1分"}, {7384, "2时3分4秒"}};
    contentRun(UseLanguage::Chinese, [&] {
        for (const auto& [seconds, text] : times)
            EXPECT_EQ(OnlineTime::secondUpMatch(seconds), text);
    });
}

TEST(Content, StrengtheningsTellWhatTheyDo)
{
    // Gives a copy with its own count, so the shared list stays as it was. Call it within
    // contentRun, since Init needs the content, and only with a name from the list, because the
    // result of the search is used directly.
    const auto owned = [](const char* name, int stacks) {
        ArmyManager::Instance().Init();
        BuffDate buff = *std::ranges::find(ArmyManager::Instance().buffDateList, name, &BuffDate::BuffName);
        buff.buffCount = stacks;
        return buff;
    };
    contentRun([&] {
        const BuffDate stun = owned("眩晕", 3);
        // The first of the three gives 5% and 1 second, and each further one adds 1% and 0.2
        // seconds: 5 + 2 is 7%, and 1 + 0.4 is 1.4 seconds.
        EXPECT_EQ(stun.GetMytip(), "Archers: 7% chance to stun an enemy for 1.4\u00A0s");
        EXPECT_EQ(stun.GetBuffIntroduce(false), "Archers: 5% chance to stun an enemy for 1\u00A0s");
        EXPECT_EQ(stun.GetBuffIntroduce(true), "+1% chance to stun, and 0.2\u00A0s longer");

        const BuffDate frenzy = owned("疯狂", 5);
        EXPECT_EQ(frenzy.GetMytip(),
                  "Warriors have a 6% chance with each blow to strike 45% faster, up to 4 times");
        EXPECT_EQ(frenzy.GetBuffIntroduce(true), "+1% chance, and another 10% faster each time");

        // The noun has to follow the number: one enemy, but two enemies.
        EXPECT_EQ(owned("分裂箭", 1).GetMytip(), "Archers hit 1 more enemy");
        EXPECT_EQ(owned("分裂箭", 2).GetMytip(), "Archers hit 2 more enemies");

        BuffDate speed = owned("速度祝福", 2);
        EXPECT_EQ(speed.GetMytip(), "All your troops move 40% faster");
        // Starting from 2, two double grants would go past 5. The count stops there, and at that
        // count GetShow is false.
        speed.AddBuffCount(BuffDate::Grant::Double);
        speed.AddBuffCount(BuffDate::Grant::Double);
        EXPECT_EQ(speed.buffCount, 5);
        EXPECT_FALSE(speed.GetShow());
    });
    contentRun(UseLanguage::Chinese, [&] {
        EXPECT_EQ(owned("速度祝福", 2).GetMytip(), "所有兵种增加40%移动速度");
        EXPECT_EQ(owned("自爆", 2).GetMytip(), "每生成1个炸弹人，使我方最多3个法师无敌3秒");
    });
}

TEST(Content, NoStrengtheningPromisesNothing)
{
    // Finds a zero that stands alone, or an opening brace left over from filling in numbers. The
    // zeros in 10 and 0.2 do not count, as a digit or a point is next to them, but 0% does.
    const std::regex nothing(R"((^|[^\d.])0([^\d.]|$)|\{)");
    contentRun([&] {
        ArmyManager::Instance().Init();
        for (const BuffDate& buff : ArmyManager::Instance().buffDateList)
            for (const std::string& text : {buff.GetMytip(), buff.GetBuffIntroduce(true)})
                EXPECT_TRUE(!text.empty() && !std::regex_search(text, nothing)) << buff.BuffName << text;
    });
}

TEST(Content, StoriesOfARun)
{
    ownRun([] {
        StoryTexts texts;
        AssetSource::use(texts);
        LocalizationManager::Instance().InIt();
        // Only event 1 is left to luck; event 2 always ends the same way.
        ArmyManager::Instance().EventDateList = {{.EventId = 1, .EventNum = "5", .Is_odds = true},
                                                 {.EventId = 2, .EventNum = "5"}};

        EventMessage& stories = EventMessage::Instance();
        std::map<std::string, int> endings;
        for (int run = 0; run < 100; ++run) {
            const bool isBold = run % 2 == 0;
            stories.Init();
            // Goes on until there is no story left to show. True picks the first choice, and event
            // 2 always gets it, as it has a text for no other.
            while (stories.OnShowEventDate())
                ++endings[stories.GetResultFeedBreak(isBold || stories.mCurShowEventDate().EventId == 2)];
            // Is_win tells which choice was made and not how it ended: it holds in each bold run,
            // also in those that end as too bold.
            EXPECT_EQ(stories.Played(1)->Is_win, isBold);
            EXPECT_FALSE(stories.Played(2)->Is_succeed);
        }
        EXPECT_EQ(endings["done"], 100);
        EXPECT_EQ(endings["careful"], 50);
        // Half of the runs are bold, and luck splits these 50 between two endings. Only the sum is
        // certain, so each ending has to come just more than 10 times.
        EXPECT_EQ(endings["bold"] + endings["too bold"], 50);
        EXPECT_GT(endings["bold"], 10);
        EXPECT_GT(endings["too bold"], 10);

        // In the loop above Init began each run afresh, as nothing had been saved. After SaveEvent
        // the same call brings back what was played, until Clean removes it.
        stories.SaveEvent();
        stories.Init();
        EXPECT_TRUE(stories.Played(2)->Is_win);
        stories.Clean();
        EXPECT_EQ(stories.Played(2), nullptr);
    });
}
