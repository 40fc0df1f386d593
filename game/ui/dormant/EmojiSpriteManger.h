#pragma once

#include <map>
#include <memory>
#include <string>

#include "game/app/core/Single.h"

namespace engine {
class Sprite;
}

// The faces of the soldiers' speech bubbles, by name: "em1".
class EmojiSpriteManger : public Single<EmojiSpriteManger>
{
public:
    // Takes every sprite of a loaded bundle.
    void AddSprite(const std::string& assetBundleKeyPath);

    // "em1" in place of one that is missing.
    std::shared_ptr<const engine::Sprite> GetSprite(const std::string& name) const;

private:
    std::map<std::string, std::shared_ptr<const engine::Sprite>> mSpriteDic;
};
