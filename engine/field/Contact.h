#pragma once

#include <functional>
#include <optional>
#include <utility>
#include <vector>

#include "engine/core/Math.h"
#include "engine/scene/Component.h"

namespace engine {

// A ball or box that notices when something begins to touch it, however fast they fly. It notices contacts
// of tagged objects only, and nothing while either is switched off; one that is switched on inside another
// touches it anew.
class Contact : public Component
{
public:
    ~Contact() override;

    // Called for each tagged contact that begins to touch this one, in the order in which they met. One that
    // was switched off meanwhile is not handed on to the next.
    std::function<void(Contact& other)> onEnter;

    // Relative to the object, as everything here.
    vec3 centre{0};
    // A box has a size and no radius, a ball the other way round.
    float radius = 0;
    vec3 size{0};

    void read(const pugi::xml_node& node) override;
    void setEnabled(bool on) override;
    void activated() override { refresh(); }
    void deactivated() override { refresh(); }

private:
    friend class Contacts;

    void refresh();

    // A new number each time it is switched on, 0 while it is off.
    int turn = 0;
    // Where it was in the last tick, unless it has just been switched on.
    std::optional<vec3> before;
};

// All contacts that are switched on.
class Contacts
{
public:
    static Contacts& get();

    // Finds who began to touch whom since the last tick.
    void step();

private:
    friend class Contact;

    struct Meeting;

    std::vector<Meeting> findMeetings();

    std::vector<Contact*> contacts;
    // The turns of those that touch each other, sorted.
    std::vector<std::pair<int, int>> touching;
    int lastTurn = 0;
};

} // namespace engine
