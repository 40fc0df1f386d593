/*
 * Textures enter a shared list when they are constructed and leave it when destroyed, so all shows
 * those alive.
 */
#include "engine/assets/Assets.h"

namespace engine {

static std::vector<const Texture*> textures;

Texture::Texture(std::string name, std::vector<unsigned char> png)
    : Asset(std::move(name)), png(std::move(png))
{
    textures.push_back(this);
}

Texture::~Texture()
{
    std::erase(textures, this);
}

const std::vector<const Texture*>& Texture::all()
{
    return textures;
}

} // namespace engine
