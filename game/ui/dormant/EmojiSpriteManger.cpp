/*
 * Files a bundle's sprites under their shortened names and finds them again, with one face as the
 * fallback.
 */
#include "game/ui/dormant/EmojiSpriteManger.h"

#include "game/app/panels/ABManagerDepend.h"

void EmojiSpriteManger::AddSprite(const std::string& assetBundleKeyPath)
{
    for (const auto& sprite : ABManagerDepend::Instance().GetSprites(assetBundleKeyPath)) {
        // Sprites are called after their picture, with "sp" behind it.
        const std::string name = sprite->name.substr(0, sprite->name.rfind("sp"));
        // A later sprite of the same name replaces the earlier one.
        mSpriteDic[name] = sprite;
    }
}

std::shared_ptr<const Sprite> EmojiSpriteManger::GetSprite(const std::string& name) const
{
    const auto found = mSpriteDic.find(name);
    if (found != mSpriteDic.end())
        return found->second;
    // Ends the recursion: a missing "em1" gives null instead of asking for itself again.
    return name == "em1" ? nullptr : GetSprite("em1");
}
