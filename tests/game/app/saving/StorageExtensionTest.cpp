/*
 * Checks that StorageExtension gathers named values between a begin and an end and stores them as
 * one JSON text, in Settings or in a file. Loading gives nothing unless the text is a JSON object.
 * The last test harms the file in several ways and expects each load to answer from the backup and
 * to mend the file.
 */
#include "game/app/saving/StorageExtension.h"

#include <filesystem>
#include <fstream>

#include "tests/game/GameTest.h"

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
    // A second value for the same name replaces the first, so "12" is gone and coins appears once.
    StorageExtension::SetJsonData("coins", "800");
    StorageExtension::EndSaveJson("coinData");

    EXPECT_EQ(Settings::get().getText("coinData"), R"({"coins":"800","level":3})");
    EXPECT_EQ(StorageExtension::Load("coinData")->at("level"), 3);
}

TEST_F(StorageExtensionTest, ReadsNothingFromWhatIsNoGroup)
{
    // The last two are sound JSON but no objects, so they count as nothing too.
    for (const char* text : {"", "{", "12", "[1]"}) {
        Settings::get().set("coinData", text);
        EXPECT_FALSE(StorageExtension::Load("coinData")) << text;
    }
    EXPECT_FALSE(StorageExtension::Load("neverStored"));

    // The brackets are closed correctly, so it is the depth of 100000 that is refused; a reader
    // that calls itself for every level could run out of stack here.
    Settings::get().set("coinData", std::string(R"({"coins":)") + std::string(100000, '[') +
                                        std::string(100000, ']') + "}");
    EXPECT_FALSE(StorageExtension::Load("coinData"));
}

TEST_F(StorageExtensionTest, ReportsTheEndOfAGroupThatNeverBegan)
{
    expectErrors(1);
    StorageExtension::EndSaveJson("coinData");
    EXPECT_FALSE(Settings::get().has("coinData"));
}

using StorageFiles = GameTest;

TEST_F(StorageFiles, ComeBackFromTheirBackup)
{
    namespace fs = std::filesystem;
    using enum StorageExtension::Bytes;
    const fs::path folder = fs::temp_directory_path() / ("groups-" + std::to_string(getpid()));
    const fs::path file = folder / "hero.txt";
    StorageExtension::Init(folder);
    StorageExtension::BeginSaveJson("hero", StorageExtension::StorageType::PellorIO, Scrambled);
    StorageExtension::SetJsonData("name", "A name that is longer than the key");
    // Beginning a group again that is still open goes on with it, so the age lands in the same
    // scrambled file and not in Settings.
    StorageExtension::BeginSaveJson("hero");
    StorageExtension::SetJsonData("age", 29);
    // No end is called: this alone has to write the open group.
    StorageExtension::NormalSaveUpdate();
    EXPECT_FALSE(Settings::get().has("hero"));

    std::string bytes;
    // The delimiter is a byte that is not expected in the file, so line breaks do not cut the
    // reading short; the size compared below needs all the bytes.
    std::getline(std::ifstream(file), bytes, '\xff');
    EXPECT_EQ(bytes.find("longer"), std::string::npos);

    expectErrors(2);
    const std::function<void()> harms[] = {[] {}, [&] { fs::remove(file); },
                                           [&] { fs::resize_file(file, 0); },
                                           [&] { fs::resize_file(file, 10); }};
    for (const auto& harm : harms) {
        harm();
        EXPECT_EQ(StorageExtension::Load("hero", "txt", Scrambled).value_or(Json::object())["age"], 29);
        // The load has written the file anew at full length, so the next harm starts from a whole
        // file.
        EXPECT_EQ(fs::file_size(file), bytes.size());
    }
    EXPECT_FALSE(StorageExtension::Load("nobody", "txt", Plain));
    fs::remove_all(folder);
}
