/*
 * Creates a framebuffer whose colour is a texture, to be sampled later, and whose depth and
 * stencil share a renderbuffer, which can't be sampled.
 */
#include "engine/render/Target.h"

#include <epoxy/gl.h>

namespace engine {

Target::Target(glm::ivec2 size) : size(size)
{
    glGenTextures(1, &colour);
    bindTexture(0);
    // This storage can't be resized, so another size takes another Target.
    glTexStorage2D(GL_TEXTURE_2D, 1, GL_RGBA8, size.x, size.y);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
    // Keeps filtering at the rim from mixing in the opposite edge.
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);

    glGenRenderbuffers(1, &depth);
    glBindRenderbuffer(GL_RENDERBUFFER, depth);
    glRenderbufferStorage(GL_RENDERBUFFER, GL_DEPTH24_STENCIL8, size.x, size.y);

    glGenFramebuffers(1, &frame);
    // Stays bound after construction, so callers must bind the framebuffer that they want next.
    glBindFramebuffer(GL_FRAMEBUFFER, frame);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, colour, 0);
    glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_DEPTH_STENCIL_ATTACHMENT, GL_RENDERBUFFER, depth);
}

Target::~Target()
{
    glDeleteFramebuffers(1, &frame);
    glDeleteTextures(1, &colour);
    glDeleteRenderbuffers(1, &depth);
}

void Target::bindTexture(int unit) const
{
    glActiveTexture(GL_TEXTURE0 + unit);
    glBindTexture(GL_TEXTURE_2D, colour);
}

} // namespace engine
