/*
 * Keeps the canvas object as large as the screen and converts points between canvas, objects and
 * world. activated() and deactivated() maintain a list whose last entry is current(), so when the
 * newest canvas goes, the one activated before it takes over. The size is checked on reading, on
 * waking and in each update.
 */
#include "engine/gui/Canvas.h"

#include <stdexcept>

#include "engine/gui/Placement.h"
#include "engine/platform/Screen.h"
#include "engine/scene/Object.h"

namespace engine {

// The size of the screen is known before anything else asks for its own.
static constexpr int beforeAllOthers = -1000;

static std::vector<Canvas*>& activeCanvases()
{
    static std::vector<Canvas*> canvases;
    return canvases;
}

Canvas::Canvas() : Behaviour(beforeAllOthers) {}

Canvas* Canvas::current()
{
    return activeCanvases().empty() ? nullptr : activeCanvases().back();
}

Canvas& Canvas::get()
{
    if (Canvas* canvas = current())
        return *canvas;
    throw std::runtime_error("the scene has no canvas");
}

vec3 Canvas::toWorld(vec2 point) const
{
    // Goes through the canvas object's own space, where the canvas is the plane z = 0.
    return vec3(object().toWorld() * vec4(toLocal(object(), point), 0, 1));
}

vec2 Canvas::fromWorld(vec3 position) const
{
    // The depth in front of or behind the canvas is dropped.
    return fromLocal(object(), vec2(glm::inverse(object().toWorld()) * vec4(position, 1)));
}

vec2 Canvas::toLocal(const Object& other, vec2 point) const
{
    return Placement(object(), other).toOwn(point);
}

vec2 Canvas::fromLocal(const Object& other, vec2 position) const
{
    return Placement(object(), other).toCanvas(position);
}

void Canvas::fitScreen()
{
    const vec2 size = Screen::get().canvasSize();
    if (object().size() != size)
        object().setSize(size);
}

void Canvas::read(const pugi::xml_node&)
{
    fitScreen();
}

void Canvas::wake()
{
    fitScreen();
}

void Canvas::update(float)
{
    fitScreen();
}

void Canvas::activated()
{
    activeCanvases().push_back(this);
}

void Canvas::deactivated()
{
    std::erase(activeCanvases(), this);
}

} // namespace engine
