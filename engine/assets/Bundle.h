#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/assets/Assets.h"

namespace engine {

// A file of assets made by tools/pack: "TMB2", the CRC-32 of the rest, the length of a JSON index, both in 4
// bytes with the lowest first, the index, then the assets' bytes one after the other. The index is a list of
//
//     {"name", "type", "at", "size"}           type: template, texture, text, sound
//     {"name", "type": "sprite", "texture", "uv": [4], "size": [2], "border": [4]}
//
// with "seconds" for sounds. "at" counts from the end of the index. A sprite's texture stands before it in
// the same bundle; "uv" is left, top, right and bottom, and "border" may be missing.
struct Bundle
{
    std::vector<std::shared_ptr<const Asset>> assets;

    // Throws when the file is missing or any byte of it has changed. A faulty asset is logged and left out.
    static Bundle read(const std::string& file);
    // Throws in the same way.
    static void check(const std::string& file);
};

// Where components find the sprites, sounds and models that their templates name. The game decides which
// bundles count.
class AssetSource
{
public:
    virtual ~AssetSource() = default;
    virtual std::shared_ptr<const Sprite> sprite(const std::string& name) = 0;
    virtual std::shared_ptr<const SoundClip> sound(const std::string& name) = 0;
    // A text asset of a bundle, which is loaded if need be; nothing where there is none.
    virtual std::shared_ptr<const TextAsset> file(const std::string& bundle, const std::string& name) = 0;
    // The text of a key in the current language.
    virtual std::string text(const std::string& key) = 0;

    // Has nothing before the game offers one.
    static AssetSource& get();
    static void use(AssetSource& source);
};

} // namespace engine
