/*
 * Sets up a texture with a depth and stencil buffer to draw into, and brings several samples a
 * pixel down to one. With one sample, drawing goes straight into the texture; with more it goes
 * into a multisampled buffer, and the texture shows it only after finish(). Construction and
 * finishing both change the framebuffer bindings.
 */
#include "engine/render/gpu/Target.h"

#include <GLES3/gl3.h>

namespace engine {

// A count of 0 asks for plain storage, so this serves both kinds of target.
static GLuint makeBuffer(GLenum format, glm::ivec2 size, int samples)
{
    GLuint buffer = 0;
    glGenRenderbuffers(1, &buffer);
    glBindRenderbuffer(GL_RENDERBUFFER, buffer);
    glRenderbufferStorageMultisample(GL_RENDERBUFFER, samples > 1 ? samples : 0, format, size.x, size.y);
    return buffer;
}

// The new framebuffer stays bound, and the attachments made next go to it.
static GLuint makeFramebuffer()
{
    GLuint frame = 0;
    glGenFramebuffers(1, &frame);
    glBindFramebuffer(GL_FRAMEBUFFER, frame);
    return frame;
}

Target::Target(glm::ivec2 size, int samples) : size(size), samples(samples)
{
    glGenTextures(1, &result);
    glActiveTexture(GL_TEXTURE0);
    glBindTexture(GL_TEXTURE_2D, result);
    glTexStorage2D(GL_TEXTURE_2D, 1, GL_RGBA8, size.x, size.y);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);

    if (samples > 1) {
        resolved = makeFramebuffer();
        glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, result, 0);
        sampled = makeBuffer(GL_RGBA8, size, samples);
    }
    depth = makeBuffer(GL_DEPTH24_STENCIL8, size, samples);
    drawn = makeFramebuffer();
    if (sampled)
        glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_RENDERBUFFER, sampled);
    else
        glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, result, 0);
    glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_DEPTH_STENCIL_ATTACHMENT, GL_RENDERBUFFER, depth);
}

Target::~Target()
{
    // Names that stayed 0 are ignored by the delete calls.
    for (const GLuint frame : {drawn, resolved})
        glDeleteFramebuffers(1, &frame);
    for (const GLuint buffer : {depth, sampled})
        glDeleteRenderbuffers(1, &buffer);
    glDeleteTextures(1, &result);
}

unsigned Target::finish() const
{
    if (!resolved)
        return drawn;
    glBindFramebuffer(GL_READ_FRAMEBUFFER, drawn);
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, resolved);
    // Resolving samples needs rectangles of equal size. The resolving framebuffer stays bound for
    // drawing, so whoever draws next has to bind the one it wants.
    glBlitFramebuffer(0, 0, size.x, size.y, 0, 0, size.x, size.y, GL_COLOR_BUFFER_BIT, GL_NEAREST);
    return resolved;
}

void Target::bindResult(int unit) const
{
    finish();
    glActiveTexture(GL_TEXTURE0 + unit);
    glBindTexture(GL_TEXTURE_2D, result);
}

} // namespace engine
