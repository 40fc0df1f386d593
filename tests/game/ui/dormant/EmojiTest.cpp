/*
 * Fills the emoji store from its atlas and checks that names lead to sprites.
 */
#include "game/app/panels/ABManagerDepend.h"
#include "game/ui/dormant/EmojiSpriteManger.h"
#include "tests/game/ui/UiTest.h"

using EmojiTest = UiTest;

TEST_F(EmojiTest, EverySoldierHasAFace)
{
    EmojiSpriteManger& faces = EmojiSpriteManger::Instance();
    faces.AddSprite("single/emoji/nothing");
    faces.AddSprite(ABManagerDepend::Instance().LoadAssetBundle("emoji/emoji_atlas", false));

    // A set keeps equal pointers once, so four entries mean four different sprites. A null would
    // count as one of them, hence the second check.
    std::set<std::shared_ptr<const Sprite>> known;
    for (const char* name : {"em1", "em2", "em5", "em7"})
        known.insert(faces.GetSprite(name));
    EXPECT_EQ(known.size(), 4u);
    EXPECT_EQ(known.count(nullptr), 0u);
    EXPECT_EQ(faces.GetSprite("em99"), faces.GetSprite("em1"));
}
