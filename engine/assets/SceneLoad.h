#pragma once

#include <functional>
#include <memory>
#include <vector>

namespace engine {

class Template;

// Gets the next scene ready while the present one goes on, and then puts it in its place:
//
//     SceneLoad::get().begin(parts, [] { return findScene("main"); });
//     ...
//     if (SceneLoad::get().progress() >= 0.9f && barIsFull)
//         SceneLoad::get().activate();
class SceneLoad
{
public:
    using Part = std::function<void()>;
    using Scene = std::function<std::shared_ptr<const Template>()>;

    static SceneLoad& get();

    // Does one part in each tick, such as reading a bundle. What was begun before is given up. A part that
    // throws ends the tick, and so the program: without it there is no next scene.
    void begin(std::vector<Part> parts, Scene scene);
    // Grows to 0.9 and stays there until the scene is activated.
    float progress() const;
    // Once everything is read, the next tick begins with the new scene: its objects wake, then all of them
    // start, then come the updates. Of the old scene only what survives scenes is left.
    void activate() { allowed = true; }

    void step();

private:
    static void change(const Scene& find);

    std::vector<Part> parts;
    size_t done = 0;
    // Nothing while no load is under way.
    Scene scene;
    bool allowed = false;
};

} // namespace engine
