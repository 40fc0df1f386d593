/*
 * Insults become one asterisk per character, not per byte, while a harmless word that contains
 * one, "Assassin", passes.
 */
#include "game/app/core/SystemUtil.h"

#include "tests/game/GameTest.h"

using SystemUtilTest = GameTest;

TEST_F(SystemUtilTest, HidesInsultsInNames)
{
    EXPECT_EQ(SystemUtil::Filter("Old ShitFace"), "Old ****Face");
    EXPECT_EQ(SystemUtil::Filter("你这傻逼"), "你这**");
    for (const char* name : {"", "Captain Bo", "小兵队长", "Assassin"})
        EXPECT_FALSE(SystemUtil::IsInvaild(name)) << name;
}
