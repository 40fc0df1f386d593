/*
 * Picks pictures by language: the scene's ResourceManager holds two lists of sprite names, and
 * each LocalizitionImage holds a place that is looked up in the list of the current language. The
 * picture is chosen when Translate runs, at the start and at each later call, so a change of
 * language needs another call.
 */
#include "game/app/dormant/LocalizitionImage.h"

#include <iterator>
#include <sstream>

#include "engine/assets/Attributes.h"
#include "engine/assets/Bundle.h"
#include "engine/gui/Image.h"
#include "game/app/panels/LocalizationManager.h"

static std::vector<std::string> names(const pugi::xml_node& node, const char* list)
{
    // Names are split at white space, so a sprite's name can't contain any; extra blanks and line
    // breaks do no harm.
    std::istringstream words(attribute::text(node, list));
    return {std::istream_iterator<std::string>(words), {}};
}

void ResourceManager::read(const pugi::xml_node& node)
{
    ChineseSpriteList = names(node, "chinese");
    EnglishSpriteList = names(node, "english");
}

std::shared_ptr<const Sprite> ResourceManager::chinaEnglishGame(size_t key) const
{
    const std::vector<std::string>& list = speaksChinese() ? ChineseSpriteList : EnglishSpriteList;
    // Places count from 0 and are checked against the current list alone, as the two may differ in
    // length.
    if (key < list.size())
        return AssetSource::get().sprite(list[key]);
    log::error("There is no picture " + std::to_string(key) + " in this language");
    return nullptr;
}

void LocalizitionImage::read(const pugi::xml_node& node)
{
    key = size_t(attribute::number(node, "key"));
}

void LocalizitionImage::Translate()
{
    // Instance gives null in a scene without a ResourceManager; the image then keeps its sprite
    // and the log names the object.
    if (const ResourceManager* pictures = ResourceManager::Instance())
        object().get<Image>("").setSprite(pictures->chinaEnglishGame(key));
    else
        log::error(object().path() + " needs a scene with pictures by language");
}
