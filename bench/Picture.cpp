/*
 * Draws the engine's picture or an empty one into a target of its own, so that the two can be
 * timed.
 */
#include "bench/Picture.h"

#include <GLES3/gl3.h>

#include "engine/render/Picture.h"
#include "engine/render/Quality.h"
#include "engine/render/gpu/Device.h"

using namespace engine;

// Runs while target is initialised, so the quality is set before the target exists.
static glm::ivec2 prepare()
{
    if (Device::get().isSoftware())
        Quality::beginCoarse();
    return {540, 960};
}

BenchPicture::BenchPicture() : target(prepare()) {}

void BenchPicture::draw() const
{
    picture::draw({target.framebuffer(), {0, 0}, target.size}, target.size);
    // GL may only have queued the work so far, and the time would miss the rest.
    glFinish();
}

void BenchPicture::drawNothing() const
{
    glBindFramebuffer(GL_FRAMEBUFFER, target.framebuffer());
    glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT);
    glFinish();
}
