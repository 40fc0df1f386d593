#pragma once

#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <type_traits>
#include <typeinfo>
#include <vector>

#include "engine/core/Handle.h"
#include "engine/core/Math.h"
#include "engine/scene/Component.h"

namespace engine {

// How a panel's object hangs on its parent's rectangle. Anchors run from 0 to 1, lower left to upper
// right; size is what the object is larger than the space between its anchors.
struct Anchors
{
    vec2 min{0.5f};
    vec2 max{0.5f};
    vec2 pivot{0.5f};
    vec2 size{0};
    // Hangs lower on a screen that is tall enough to have a camera at its upper edge.
    bool clearsNotch = false;
};

// A node of the scene: a name, a place, components and children. Its parent owns it.
class Object final : public Tracked
{
public:
    explicit Object(std::string name);
    ~Object();

    // A new object below parent, or at the top of the scene.
    static Object& create(std::string name, Object* parent = nullptr);
    // Switches new objects on together: when the first component wakes, all of them are already active.
    static void activate(std::span<Object* const> objects);

    // Everybody's handles turn empty at once; the object itself goes at the end of the tick.
    void destroy();

    const std::string& name() const { return ownName; }
    void rename(std::string name) { ownName = std::move(name); }
    // The names from the top of the scene down to this.
    std::string path() const;

    std::string tag;
    // Stays when another scene is loaded.
    bool survivesScenes = false;

    // --- hierarchy
    Object* parent() const { return above; }
    size_t childCount() const { return children.size(); }
    Object& child(size_t index) const { return *children[index]; }
    // Keeps the place in the world, unless the new parent has no size there; normalise() afterwards puts it
    // onto the new parent.
    void setParent(Object* newParent);
    size_t siblingIndex() const;
    // The last sibling is drawn in front.
    void setSiblingIndex(size_t index);
    void toFront() { setSiblingIndex(size_t(-1)); }
    void toBack() { setSiblingIndex(0); }

    // Below this by slash-separated names, hidden objects included. "Item[2]" is the third of its name.
    Object* find(std::string_view path) const;
    // The same for a path that must exist: throws and names the full path.
    Object& get(std::string_view path) const;

    // --- active state
    void setActive(bool on);
    bool isActiveSelf() const { return activeSelf; }
    bool isActive() const { return activeInScene; }

    // --- components
    template <class T, class... Args> T& add(Args&&... args)
    {
        auto component = std::make_unique<T>(std::forward<Args>(args)...);
        T& result = *component;
        attach(std::move(component));
        return result;
    }
    // Components stay for as long as their object.
    Component& attach(std::unique_ptr<Component> component);
    const std::vector<std::unique_ptr<Component>>& allComponents() const { return components; }

    template <class T> T* component() const
    {
        // Nearly always a component is asked for by its very own type, which is much quicker to compare.
        if constexpr (std::is_base_of_v<Component, T>)
            for (const auto& c : components)
                if (&typeid(*c) == &typeid(T))
                    return static_cast<T*>(c.get());
        for (const auto& c : components)
            if (T* match = dynamic_cast<T*>(c.get()))
                return match;
        return nullptr;
    }
    // The component at a path that must exist.
    template <class T> T& get(std::string_view path) const
    {
        if (T* match = get(path).component<T>())
            return *match;
        throwMissing(path, "has no such component");
    }
    // Those of this object and of all below it, in hierarchy order, hidden ones included.
    template <class T> std::vector<T*> componentsBelow() const
    {
        std::vector<T*> found;
        collect<T>(found);
        return found;
    }

    void send(std::string_view message);

    // --- place, relative to the parent
    vec3 position() const { return localPosition; }
    quat rotation() const { return localRotation; }
    vec3 scale() const { return localScale; }
    vec3 angles() const { return toAngles(localRotation); }
    void setPosition(vec3 position);
    void setRotation(quat rotation);
    void setAngles(vec3 pitchYawRoll) { setRotation(fromAngles(pitchYawRoll)); }
    void setScale(vec3 scale);
    void setScale(float scale) { setScale(vec3(scale)); }
    // Position zero, no rotation, scale one.
    void normalise();

    // --- place in the world
    const mat4& toWorld() const;
    vec3 worldPosition() const { return vec3(toWorld()[3]); }
    void setWorldPosition(vec3 position);
    quat worldRotation() const;

    // --- rectangle, for objects of a canvas
    bool hasAnchors() const { return anchored != nullptr; }
    const Anchors& anchors() const;
    // Places the object so that its pivot is offset from its anchor point.
    void setAnchors(const Anchors& anchors, vec2 offset);
    // The distance of the pivot from the anchor point.
    vec2 anchoredPosition() const;
    void setAnchoredPosition(vec2 offset);
    vec2 size() const { return rectSize; }
    // The real width and height, whatever the anchors are.
    void setSize(vec2 size);
    // The rectangle in this object's own space, around its pivot.
    Box2 box() const;

private:
    friend class World;

    template <class T> void collect(std::vector<T*>& found) const
    {
        for (const auto& c : components)
            if (T* match = dynamic_cast<T*>(c.get()))
                found.push_back(match);
        for (const auto& c : children)
            c->template collect<T>(found);
    }

    void expireBranch();
    void setWorldPlace(const mat4& place);
    [[noreturn]] void throwMissing(std::string_view path, const char* what) const;
    void refreshActive();
    void markActive(std::vector<Object*>& changed);
    static void tellComponents(const std::vector<Object*>& changed);
    void followParentSize(vec2 oldSize);
    void refreshSize();
    void markMoved() const;
    vec2 anchorPoint(vec2 parentSize) const;
    vec2 parentSize() const;

    std::string ownName;
    Object* above = nullptr;
    std::vector<std::unique_ptr<Object>> children;
    std::vector<std::unique_ptr<Component>> components;

    bool activeSelf = true;
    bool activeInScene = false;
    bool doomed = false;

    vec3 localPosition{0};
    quat localRotation{1, 0, 0, 0};
    vec3 localScale{1};
    mutable mat4 worldMatrix{1};
    mutable bool moved = true;

    std::unique_ptr<Anchors> anchored;
    vec2 rectSize{0};
};

} // namespace engine
