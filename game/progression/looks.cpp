#include "game/progression/looks.h"

#include <stdexcept>

#include "engine/gui/Image.h"
#include "game/app/panels/ABManagerDepend.h"

void showSprite(Object& image, const std::string& sprite)
{
    image.get<Image>("").setSprite(AssetSource::get().sprite(sprite));
}

Object& addRow(Object& list, const std::string& name)
{
    ABManagerDepend& bundles = ABManagerDepend::Instance();
    const auto row = bundles.GetResource<Template>(bundles.LoadAssetBundle("prefab/" + name, false), name);
    if (!row)
        throw std::runtime_error("there is no row " + name);
    return row->instantiate(&list);
}
