/*
 * Follows copies of one template through the pool: handed out, given back, handed out again. The
 * pool manager is a singleton shared by the tests, so each test ends by clearing the scene that
 * holds the copies. The tests tell copies apart by their address, and a component on a copy
 * records the messages it gets.
 */
#include "game/app/core/PoolManager.h"

#include "engine/Engine.h"
#include "engine/assets/Assets.h"
#include "game/app/core/CoroutineHelper.h"
#include "tests/Common.h"

// Writes down what a pool tells its copies.
class Diary : public Component
{
public:
    void onMessage(std::string_view message) override { entries += std::string(message) + " "; }
    std::string entries;
};

class PoolManagerTest : public testing::Test
{
protected:
    void TearDown() override
    {
        World::get().clearScene();
        step();
    }

    PoolManager& pools = PoolManager::Instance();
    const Template arrow{"arrow", "<Object/>"};
};

TEST_F(PoolManagerTest, HandsOutTheNewestFreeCopy)
{
    Object& first = pools.Spawn(arrow);
    Object& second = pools.Spawn(arrow);
    // Added after the first Spawn, so the diary begins with the return of the copy.
    Diary& diary = second.add<Diary>();
    EXPECT_EQ(first.parent()->path(), "arrow");

    pools.Unspawn(first);
    pools.Unspawn(second);
    // The copy is free already, so this sends no second OnUnSpawn.
    pools.Unspawn(second);
    EXPECT_FALSE(second.isActive());
    // The last one returned is the first to go out again, ahead of the older free copy.
    EXPECT_EQ(&pools.Spawn(arrow), &second);
    EXPECT_EQ(diary.entries, "OnUnSpawn OnSpawn ");

    pools.UnspawnAll();
    EXPECT_FALSE(second.isActive());
    EXPECT_EQ(diary.entries, "OnUnSpawn OnSpawn OnUnSpawn ");
}

// A lease lasts from Spawn to Unspawn. Calls owned by it end with it, although the object itself
// lives on and is used again.
TEST_F(PoolManagerTest, LateCallsNeverReachTheNextUser)
{
    std::string story;
    Object& object = pools.Spawn(arrow);
    CoroutineHelper::DelayRunByTime(
        0.1f, [&] { story += "old "; }, &PoolManager::LeaseOf(object));
    pools.Unspawn(object);

    // Only when the same object comes back could the old call reach a new user.
    ASSERT_EQ(&pools.Spawn(arrow), &object);
    CoroutineHelper::DelayRunByTime(
        0.1f, [&] { story += "new "; }, &PoolManager::LeaseOf(object));
    for (int tick = 0; tick < 10; ++tick)
        step();
    EXPECT_EQ(story, "new ");
}

TEST_F(PoolManagerTest, ACopyBelowAnotherParentStaysThere)
{
    Object& left = Object::create("left");
    Object& right = Object::create("right");
    Object& bystander = Object::create("bystander", &right);
    // An inactive child that is not from the pool; a search for any inactive child would take it
    // for a free copy.
    bystander.setActive(false);

    Object& coin = pools.panrtSpawn(arrow, left);
    pools.Unspawn(coin);
    // The free coin belongs below left, so right gets a new copy.
    EXPECT_NE(&pools.panrtSpawn(arrow, right), &coin);
    EXPECT_FALSE(bystander.isActive());
    EXPECT_EQ(&pools.panrtSpawn(arrow, left), &coin);
}

TEST_F(PoolManagerTest, ForgetsCopiesThatWentWithTheirScene)
{
    pools.Spawn(arrow);
    World::get().clearScene();
    step();
    EXPECT_TRUE(pools.Spawn(arrow).isActive());
}

TEST_F(PoolManagerTest, ClearedPoolsLeaveTheirCopiesAlone)
{
    Object& before = pools.Spawn(arrow);
    pools.Clear();
    // After Clear the manager no longer knows the copy, so this does not switch it off.
    pools.UnspawnAll();
    EXPECT_TRUE(before.isActive());
}
