/*
 * Checks that values set between a begin and an end are stored as one JSON object under one key.
 * Settings are shared, so they are cleared after each test.
 */
#include "game/app/core/StorageExtension.h"

#include "tests/Common.h"

class StorageExtensionTest : public testing::Test
{
protected:
    void TearDown() override { Settings::get().clear(); }
};

TEST_F(StorageExtensionTest, KeepsAGroupAsOneEntry)
{
    StorageExtension::BeginSaveJson("coinData");
    StorageExtension::SetJsonData("coins", "12");
    StorageExtension::SetJsonData("level", 3);
    // A repeated name replaces the earlier value; text stays text and numbers stay numbers.
    StorageExtension::SetJsonData("coins", "800");
    StorageExtension::EndSaveJson("coinData");

    EXPECT_EQ(Settings::get().getText("coinData"), R"({"coins":"800","level":3})");
    EXPECT_EQ(StorageExtension::Load("coinData")->at("level"), 3);
}

// Broken JSON is refused, and so is valid JSON that is no object, such as 12 or [1].
TEST_F(StorageExtensionTest, ReadsNothingFromWhatIsNoGroup)
{
    for (const char* text : {"", "{", "12", "[1]"}) {
        Settings::get().set("coinData", text);
        EXPECT_FALSE(StorageExtension::Load("coinData")) << text;
    }
    EXPECT_FALSE(StorageExtension::Load("neverStored"));
}

TEST_F(StorageExtensionTest, ReportsTheEndOfAGroupThatNeverBegan)
{
    expectErrors(1);
    StorageExtension::EndSaveJson("coinData");
    EXPECT_FALSE(Settings::get().has("coinData"));
}
