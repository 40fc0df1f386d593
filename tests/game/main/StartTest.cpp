#include "tests/game/GameTest.h"

#include "engine/gui/Sight.h"
#include "game/app/core/Utils.h"
#include "game/app/host/SDKManager.h"

using StartTest = GameTest;

TEST_F(StartTest, LeadsFromTheLoaderToTheMainScene)
{
    step();
    const Object* const tip = World::get().find("Canvas/Loading/BG/Tip");
    ASSERT_TRUE(tip);
    EXPECT_NE(sight::text(*tip), "");

    Run(0.3f);
    const std::string percent = sight::text(World::get().root().get("Canvas/Loading/BG/Progress"));
    EXPECT_GT(std::stoi(percent), 10) << percent;
    EXPECT_LT(std::stoi(percent), 70) << percent;

    Run(0.3f);
    EXPECT_FALSE(World::get().find("Canvas/Loading"));
    EXPECT_TRUE(World::get().find("Canvas/UI"));
    EXPECT_TRUE(SDKManager::Instance());
    EXPECT_TRUE(Utils::Instance());
}
