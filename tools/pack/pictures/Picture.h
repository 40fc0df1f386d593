#pragma once

#include <array>
#include <string>

#include "tools/pack/XmlFile.h"

// A drawing that becomes a sprite.
struct Picture
{
    // Reads the size and margins that the drawing's root gives. Throws when it has none.
    Picture(std::string name, const XmlFile& drawing);

    std::string name;
    std::string svg;
    // In canvas units.
    double width = 0;
    double height = 0;
    // Left, top, right and bottom margins that keep their size when the sprite is stretched.
    std::array<double, 4> border{};
    // Pixels for each canvas unit: less than 1 for large soft pictures.
    double detail = 1;

    int columns() const;
    int rows() const;
    // Four bytes a pixel as cairo keeps them, row by row.
    std::string draw() const;
};
