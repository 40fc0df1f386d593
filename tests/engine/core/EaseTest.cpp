/*
 * Checks that a curve read from text passes through its keys, keeps its end values beyond them,
 * and comes out empty when the text is malformed.
 */
#include "tests/Common.h"

#include "engine/core/Ease.h"

TEST(Curves, RunThroughTheirKeys)
{
    const Curve curve = Curve::parse("0,0 0.5,1.1 1,1,2");
    const struct
    {
        // The third number of a key acts as its slope: at 0.75 the middle, 1.05, loses 0.5 * 2 / 8
        // and gives 0.925.
        float time, value;
    } cases[] = {{-1, 0}, {0, 0}, {0.25f, 0.55f}, {0.5f, 1.1f}, {0.75f, 0.925f}, {1, 1}, {2, 1}};
    for (const auto& expected : cases)
        EXPECT_NEAR(curve.at(expected.time), expected.value, 1e-5) << expected.time;

    for (const char* wrong : {"", "0", "0,1 x", "1,0 0,1", "0,1,", "0,1,2,3"})
        EXPECT_TRUE(Curve::parse(wrong).isEmpty()) << wrong;
}
