#pragma once

namespace engine {
class Image;
}

// Puts a blurred picture of the battlefield behind a panel that fills the screen.
class PanelBlurEffect
{
public:
    static void RenderChange(engine::Image& backdrop, int level);
};
