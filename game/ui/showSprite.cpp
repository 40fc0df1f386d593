/*
 * Looks up a sprite by name and puts it on an image, given directly or through its object.
 */
#include "game/ui/showSprite.h"

#include "engine/assets/Bundle.h"
#include "engine/gui/Image.h"

void showSprite(Image& image, const std::string& picture)
{
    image.setSprite(AssetSource::get().sprite(picture));
}

void showSprite(Object& image, const std::string& picture)
{
    showSprite(image.get<Image>(""), picture);
}
