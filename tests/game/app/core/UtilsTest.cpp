/*
 * Tries out small helpers and two text animations on a shown object, which must be fit for use
 * again afterwards.
 */
#include "game/app/core/Utils.h"

#include "game/app/core/Global.h"
#include "tests/game/ui/UiTest.h"

using UtilsTest = UiTest;

TEST_F(UtilsTest, AnswersSmallQuestions)
{
    EXPECT_EQ(Utils::GetTimeStr(3725), "1:2:5");
    EXPECT_EQ(Global::DateTimeToStamp(Global::StampToDateTime1("1772424000")), "1772424000000");
    // The answer is an index, and the first of equal maxima wins.
    EXPECT_EQ(Utils::GetMaxValueInAry(std::array{0, 3, 3, 1}), 1);
    EXPECT_EQ(Utils::GetMaxValueInAry(std::array{-2, -1}), 0);
}

TEST_F(UtilsTest, LeavesWhatItMovesReadyForTheNextTime)
{
    Object& words = Show("<Text name='Words' box='0 0 200 50'/>").get("Words");
    Text& label = *words.component<Text>();
    Utils::FlutterTxtNormal("+5", label, white, vec3(10, 20, 0));
    Utils::UpCoinsItemAnim(words);
    Run(0.2f);
    EXPECT_EQ(words.scale(), vec3(1.1f, 0.7f, 1));
    Run(0.5f);
    EXPECT_LT(label.colour().a, 0.1f);
    Run(0.1f);
    // After 0.8 seconds scale and colour are back and the object is hidden. Only the position
    // stays, 65 above its start.
    EXPECT_EQ(words.scale(), vec3(1));
    EXPECT_EQ(words.position(), vec3(10, 85, 0));
    EXPECT_EQ(label.colour(), white);
    EXPECT_FALSE(words.isActiveSelf());
}
