#pragma once

#include <string>
#include <vector>

#include <nlohmann/json.hpp>

#include "tools/pack/Cache.h"
#include "tools/pack/Picture.h"

// One texture with all pictures of a bundle.
struct Atlas
{
    std::string png;
    // The bundle's index entries of the sprites, in the pictures' order.
    nlohmann::json sprites;

    static Atlas make(const std::string& texture, const std::vector<Picture>& pictures, Cache& cache);
};
