#pragma once

#include "engine/Engine.h"
#include "engine/assets/Assets.h"
#include "engine/gui/Canvas.h"
#include "engine/gui/touch/PointerRelay.h"
#include "engine/gui/touch/Sight.h"
#include "engine/platform/Input.h"
#include "engine/platform/Screen.h"

// A canvas with whatever a test puts on it, and a player's finger.
class CanvasTest : public testing::Test
{
protected:
    void SetUp() override { registerElements(); }

    void TearDown() override
    {
        World::get().clearScene();
        step();
        Screen::get().setSize(1080, 1920);
    }

    // The elements of a template that stand on the canvas.
    void show(const std::string& elements)
    {
        const std::string canvas = "<Object><Canvas scale=\"0.01\">" + elements + "</Canvas></Object>";
        Template("scene", canvas).instantiateScene();
        step();
    }

    static Object& at(std::string_view path) { return Canvas::get().object().get(path); }
    // To the next whole unit; -1 -1 for what can't be seen.
    static vec2 centre(std::string_view path)
    {
        return glm::round(sight::centre(at(path)).value_or(vec2(-1)));
    }
    static std::string touched(vec2 point)
    {
        const Object* object = sight::touched(point);
        return object ? object->name() : "";
    }

    // Writes what happens to an object into the story: "Button:down ".
    void follow(const std::string& path, std::initializer_list<PointerEvent::Kind> kinds)
    {
        static const char* const names[] = {"enter", "exit",  "down", "up",  "click",
                                            "touch", "begin", "drag", "end", "wheel"};
        for (const PointerEvent::Kind kind : kinds)
            PointerRelay::of(at(path)).set(kind, [this, kind](const PointerEvent& event) {
                story += event.object->name() + ":" + names[kind] + " ";
            });
    }

    static void press(vec2 point)
    {
        Input::get().pressPointer(point);
        step();
    }
    // Over as many ticks as a hurried finger takes.
    static void moveTo(vec2 point)
    {
        constexpr int ticks = 6;
        const vec2 from = Input::get().pointer();
        for (int i = 1; i <= ticks; ++i) {
            Input::get().movePointer(glm::mix(from, point, float(i) / ticks));
            step();
        }
    }
    static void release()
    {
        Input::get().releasePointer();
        step();
    }
    static void tap(vec2 point)
    {
        press(point);
        release();
    }
    static void wait(float seconds)
    {
        for (int i = 0; i < int(seconds * 60 + 0.5f); ++i)
            step();
    }

    std::string story;
};
