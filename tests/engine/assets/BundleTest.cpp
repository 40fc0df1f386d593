/*
 * Writes bundles to a temporary file with the packing tool's own BundleFile and reads them back
 * with the engine's Bundle. The tests cover the kinds of assets, the refusal of damaged files and
 * the handling of a single bad entry.
 */
#include "tests/Common.h"

#include <filesystem>

#include <unistd.h>

#include "engine/assets/Bundle.h"
#include "tools/pack/BundleFile.h"
#include "tools/pack/Files.h"

namespace {

class Bundles : public testing::Test
{
protected:
    void write(const std::string& index, const std::string& data)
    {
        BundleFile bundle;
        // The whole data goes in first as one text asset, so "at" in the index counts from the
        // start of that data, and the entries of the index begin at assets[1].
        bundle.add({{"name", "data"}, {"type", "text"}}, data);
        for (const nlohmann::json& entry : nlohmann::json::parse(index))
            bundle.add(entry);
        writeFile(file, bundle.bytes());
    }
    void TearDown() override { std::filesystem::remove(file); }

    // The process id keeps test processes running at the same time off each other's file.
    const std::string file = testing::TempDir() + "bundle-" + std::to_string(getpid());
};

} // namespace

TEST_F(Bundles, HoldAssetsOfEveryKind)
{
    write(R"([
        {"name": "atlas", "type": "texture", "at": 0, "size": 3},
        {"name": "coinsp", "type": "sprite", "texture": "atlas", "uv": [0, 0.25, 0.5, 1], "size": [72, 70]},
        {"name": "tips", "type": "text", "at": 3, "size": 5},
        {"name": "click", "type": "sound", "at": 1, "size": 2, "seconds": 0.25},
        {"name": "hut", "type": "template", "at": 8, "size": 9}])",
          "pnghello<Object/>");

    const Bundle bundle = Bundle::read(file);
    ASSERT_EQ(bundle.assets.size(), 6);
    const auto& texture = dynamic_cast<const Texture&>(*bundle.assets[1]);
    EXPECT_EQ(texture.png.size(), 3);
    const auto& sprite = dynamic_cast<const Sprite&>(*bundle.assets[2]);
    EXPECT_EQ(sprite.name, "coinsp");
    // The sprite shares the bundle's texture instead of holding a copy.
    EXPECT_EQ(sprite.texture.get(), &texture);
    // The four numbers are two corners, not a corner and a size: 0.5 - 0 and 1 - 0.25.
    EXPECT_EQ(sprite.uv.size(), vec2(0.5f, 0.75f));
    EXPECT_EQ(sprite.size, vec2(72, 70));
    EXPECT_EQ(dynamic_cast<const TextAsset&>(*bundle.assets[3]).text, "hello");
    EXPECT_EQ(dynamic_cast<const SoundClip&>(*bundle.assets[4]).seconds, 0.25f);
    EXPECT_NE(dynamic_cast<const Template*>(bundle.assets[5].get()), nullptr);
}

TEST_F(Bundles, AreRefusedWithAnyByteChangedOrMissing)
{
    EXPECT_THROW(Bundle::check(file), std::runtime_error);
    write("[]", "<Object/>");
    Bundle::check(file);

    const std::string sound = readFile(file);
    for (size_t at = 0; at < sound.size(); ++at) {
        std::string changed = sound;
        // Flips one bit of this byte; the cut below keeps the bytes before it, beginning with an
        // empty file.
        changed[at] ^= 8;
        for (const std::string& bytes : {changed, sound.substr(0, at)}) {
            writeFile(file, bytes);
            EXPECT_THROW(Bundle::check(file), std::runtime_error) << at;
            EXPECT_THROW(Bundle::read(file), std::runtime_error) << at;
        }
    }
}

TEST_F(Bundles, LeaveOutAFaultyAsset)
{
    // The entry reaches from 2 to 11 in data of three bytes. It is dropped with one error and the
    // rest of the bundle is still read.
    write(R"([{"name": "a", "type": "text", "at": 2, "size": 9}])", "abc");
    expectErrors(1);
    const Bundle bundle = Bundle::read(file);
    ASSERT_EQ(bundle.assets.size(), 1);
    EXPECT_EQ(bundle.assets[0]->name, "data");
}
