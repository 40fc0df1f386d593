#pragma once

#include <functional>
#include <string>

#include "tools/pack/Parameters.h"
#include "tools/pack/XmlFile.h"

// Writes a drawing out with its values filled in and other drawings in their places.
class DrawingWriter
{
public:
    // Throws when there is no such part.
    using FindPart = std::function<const XmlFile&(const std::string& name)>;

    DrawingWriter(const nlohmann::json& palette, FindPart findPart)
        : palette(palette), findPart(std::move(findPart))
    {
    }

    std::string write(const XmlFile& drawing, const Attributes& parameters) const;

private:
    void draw(const XmlFile& drawing, const Attributes& parameters, pugi::xml_document& result) const;
    void drawPart(pugi::xml_node part) const;

    const nlohmann::json& palette;
    FindPart findPart;
};
