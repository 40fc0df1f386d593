#pragma once

#include <array>
#include <memory>
#include <span>

#include "engine/gui/DrawList.h"
#include "engine/gui/Placement.h"

namespace engine {

// Walks a canvas from back to front and lets every object draw itself.
class Painter
{
public:
    enum class Look
    {
        Usual,
        // The face of something disabled, and what stands on it.
        Grey,
        GreyAndFaint,
    };

    // Counts for an object and everything below it.
    struct Branch
    {
        float alpha = 1;
        Look look = Look::Usual;
        // Canvas units down.
        float shift = 0;
        Box2 clip;
    };

    struct Corner
    {
        // In the object's own space.
        vec2 position;
        vec2 uv;
    };

    // A colour, and what it multiplies.
    struct Brush
    {
        Colour colour = white;
        DrawList::Paint paint = DrawList::Paint::Plain;
        std::shared_ptr<const Texture> texture = nullptr;
    };

    Painter(const Object& canvas, DrawList& list);

    void drawBranch(const Object& object);

    Branch branch;
    // How far the face of the object gives way under a finger, in canvas units. What is below the object
    // moves with it.
    float sink = 0;

    const Object& object() const { return *current; }
    // A rectangle of the object's own space becomes the only place where its branch shows.
    void clipTo(const Box2& box);

    void coverWorld() { list.coversWorld = true; }

    // A shape without dents.
    void fill(const Brush& brush, std::span<const Corner> corners);
    static std::array<Corner, 4> corners(const Box2& place, const Box2& uv);

private:
    DrawList::Batch& batchFor(const Brush& brush);

    const Object& canvas;
    DrawList& list;
    const Object* current = nullptr;
    Placement placement;
};

} // namespace engine
