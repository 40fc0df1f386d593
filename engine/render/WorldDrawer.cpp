#include "engine/render/WorldDrawer.h"

#include <epoxy/gl.h>

namespace engine {

void drawWorld(glm::ivec2 size)
{
    glViewport(0, 0, size.x, size.y);
    glClearColor(0.70f, 0.88f, 0.96f, 1);
    glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT | GL_STENCIL_BUFFER_BIT);
}

} // namespace engine
