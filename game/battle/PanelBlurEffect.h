#pragma once

namespace engine {
class Image;
}

// Puts a blurred picture of the battlefield behind a panel that fills the screen.
class PanelBlurEffect
{
public:
    // After a win the profile is one level ahead of what the player has just seen.
    static void RenderChange(engine::Image& backdrop, bool isSucceed = false);
};
