#pragma once

#include <array>

#include "engine/core/Math.h"
#include "engine/gui/DrawList.h"
#include "engine/render/gpu/Shader.h"

namespace engine {

// Draws what a canvas shows over whatever the framebuffer holds already.
class GuiDrawer
{
public:
    GuiDrawer();
    ~GuiDrawer();
    GuiDrawer(const GuiDrawer&) = delete;
    GuiDrawer& operator=(const GuiDrawer&) = delete;

    // Fills size pixels from the corner, which is the lower left one. The canvas is the space of the list's
    // positions.
    void draw(const DrawList& list, vec2 canvas, glm::ivec2 corner, glm::ivec2 size);

private:
    void copyGlyphs(const GlyphPage& page);

    // By DrawList::Paint.
    std::array<Shader, 4> shaders;
    unsigned layout = 0;
    unsigned vertices = 0;
    unsigned indices = 0;
    unsigned glyphs = 0;
};

} // namespace engine
