#pragma once

#include <GLES3/gl3.h>

#include "engine/render/Picture.h"
#include "engine/render/Quality.h"
#include "engine/render/gpu/Device.h"
#include "engine/render/gpu/Target.h"

// Draws what a window of 540 x 960 would show on this machine, and shows it to nobody.
class UnseenScreen
{
public:
    // Each returns when the picture is finished.
    void draw() const
    {
        engine::picture::draw({target.framebuffer(), {0, 0}, target.size}, target.size);
        glFinish();
    }

    void drawNothing() const
    {
        glBindFramebuffer(GL_FRAMEBUFFER, target.framebuffer());
        glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT);
        glFinish();
    }

private:
    static glm::ivec2 prepare()
    {
        if (engine::Device::get().isSoftware())
            engine::Quality::beginCoarse();
        return {540, 960};
    }

    const engine::Target target{prepare()};
};
