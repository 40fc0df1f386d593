#pragma once

#include <string>
#include <vector>

#include <nlohmann/json.hpp>

#include "tools/pack/Cache.h"
#include "tools/pack/pictures/Picture.h"

// A texture with pictures of a bundle.
struct Atlas
{
    std::string texture;
    std::string png;
    // The bundle's index entries of the sprites.
    nlohmann::json sprites;

    // The game reads a texture when it first draws a picture of it. So pictures of about the same size are
    // together: small ones are seen everywhere, and large ones only here and there.
    static std::vector<Atlas> make(const std::string& name, std::vector<Picture> pictures, Cache& cache);
};
