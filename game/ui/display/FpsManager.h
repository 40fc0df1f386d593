#pragma once

#include <array>

#include "engine/platform/Screen.h"
#include "game/app/core/Single.h"

// Decides how many pixels the world gets. The first start begins with few; the first battle measures how well
// the device keeps up, and later starts use what was kept then.
class FpsManager : public Monsigle<FpsManager>
{
public:
    void start() override;
    void update(float SecTime) override;

    // A battle starts, and its end.
    void SetFpsCanTest();
    void StopFPSTest();

    // The screen is about 4 to 3, and then gets the size for its shape at once.
    static bool IspadResolution();
    void JudgeFpsPid();

private:
    void ApplyReduced() const;

    // Of the screen, by its shape.
    glm::ivec2 design{0};

    bool IsStartLevel = false;
    float CurrentTime = 0;

    engine::Screen::Shown atLastSample;
    std::array<float, 8> fps_Array{};
    size_t fpsIndex = 0;
};
