/*
 * Finds which contacts begin to touch in a tick and tells their onEnter. Each switched-on contact
 * stands in the shared list of Contacts under a turn number. findMeetings compares the shapes
 * along their way since the last tick and returns the new meetings in order of time; only then
 * does step call the listeners. Pairs that still touch at the end stay in touching, so that a
 * lasting touch is told once.
 */
#include "engine/field/Contact.h"

#include "engine/assets/Attributes.h"
#include "engine/core/Log.h"
#include "engine/field/Sweep.h"
#include "engine/scene/Object.h"

namespace engine {

// --- one contact

Contact::~Contact()
{
    if (turn)
        std::erase(Contacts::get().contacts, this);
}

void Contact::read(const pugi::xml_node& node)
{
    centre = attribute::triple(node, "centre");
    radius = attribute::number(node, "radius");
    size = attribute::triple(node, "size");
    const bool isBox = size.x > 0 && size.y > 0 && size.z > 0;
    // Equal sides mean neither shape or both: with no radius and no size it is false == false.
    if ((radius > 0) == isBox)
        throw std::runtime_error("<contact> needs either a radius or a size");
}

void Contact::setEnabled(bool on)
{
    Component::setEnabled(on);
    refresh();
}

void Contact::refresh()
{
    const bool isOn = isEnabled() && object().isActive();
    if (isOn == (turn != 0))
        return;
    Contacts& all = Contacts::get();
    if (isOn) {
        // turn is 0 while switched off and new at each switching on, so pairs remembered under an
        // older number no longer match and their touch counts as new.
        turn = ++all.lastTurn;
        all.contacts.push_back(this);
    } else {
        turn = 0;
        std::erase(all.contacts, this);
    }
    // Otherwise the next sweep could start where the contact stood before it was switched off.
    before.reset();
}

// --- all of them

namespace {

struct Body
{
    Contact* contact;
    int turn;
    Sweep sweep;
    float low, high; // along z, the long side of a battlefield
    bool isTagged;
    bool listens;

    bool notices(const Body& other) const { return listens && other.isTagged; }
};

// The shape where it stands now.
Sweep shape(const Contact& contact)
{
    const mat4& world = contact.object().toWorld();
    Sweep sweep;
    sweep.from = sweep.to = vec3(world * vec4(contact.centre, 1));
    sweep.radius = contact.radius * glm::length(vec3(world[0]));
    for (int i = 0; i < 3; ++i)
        sweep.axes[size_t(i)] = vec3(world[i]) * (contact.size[i] / 2);
    return sweep;
}

} // namespace

struct Contacts::Meeting
{
    float time;
    int firstTurn, secondTurn;
    Handle<Contact> first, second;

    // A listener may destroy a contact, which empties its handle, or switch it off, which changes
    // its turn. Either ends the meeting, so step asks before each of the two calls.
    bool isOn() const { return first && second && first->turn == firstTurn && second->turn == secondTurn; }
};

Contacts& Contacts::get()
{
    // Never torn down: objects may be reached until the process ends.
    static Contacts& contacts = *new Contacts;
    return contacts;
}

void Contacts::step()
{
    for (const Meeting& meeting : findMeetings()) {
        const auto tell = [&](Contact& listener, Contact& other) {
            if (listener.onEnter && !other.object().tag.empty())
                log::guarded("contact", [&] { listener.onEnter(other); });
        };
        if (meeting.isOn())
            tell(*meeting.first, *meeting.second);
        if (meeting.isOn())
            tell(*meeting.second, *meeting.first);
    }
}

std::vector<Contacts::Meeting> Contacts::findMeetings()
{
    // Whatever jumps further than this in a tick was put there and touches nothing on its way.
    constexpr float longestWay = 3;

    std::vector<Body> bodies;
    bodies.reserve(contacts.size());
    for (Contact* contact : contacts) {
        Sweep sweep = shape(*contact);
        if (contact->before && glm::distance(*contact->before, sweep.to) < longestWay)
            sweep.from = *contact->before;
        contact->before = sweep.to;
        const float reach = sweep.reach({0, 0, 1});
        if (reach > 0)
            bodies.push_back({contact, contact->turn, sweep, std::min(sweep.from.z, sweep.to.z) - reach,
                              std::max(sweep.from.z, sweep.to.z) + reach, !contact->object().tag.empty(),
                              bool(contact->onEnter)});
    }
    // Pointers into bodies hold because nothing is added to it from here on.
    std::vector<const Body*> order;
    for (const Body& body : bodies)
        order.push_back(&body);
    std::sort(order.begin(), order.end(), [](const Body* a, const Body* b) { return a->low < b->low; });

    std::vector<Meeting> meetings;
    std::vector<std::pair<int, int>> now;
    // Sorted by low, the inner loop can stop at the first body beyond high: if one spans 0 to 2, a
    // low of 1 is tested and a low of 3 ends the search.
    for (size_t i = 0; i < order.size(); ++i)
        for (size_t j = i + 1; j < order.size() && order[j]->low <= order[i]->high; ++j) {
            const Body& a = *order[i];
            const Body& b = *order[j];
            if (!a.notices(b) && !b.notices(a))
                continue;
            const std::optional<float> time = meet(a.sweep, b.sweep);
            if (!time)
                continue;
            // The smaller turn goes first, so that a pair has the same numbers whichever body
            // comes first along z.
            const Body& first = a.turn < b.turn ? a : b;
            const Body& second = a.turn < b.turn ? b : a;
            const std::pair pair(first.turn, second.turn);
            // A pair that only passed through each other is reported but not kept, so passing
            // again counts again.
            if (meet(first.sweep.end(), second.sweep.end()))
                now.push_back(pair);
            if (!std::binary_search(touching.begin(), touching.end(), pair))
                meetings.push_back({*time, first.turn, second.turn, first.contact, second.contact});
        }
    // The binary search of the next tick needs the pairs sorted.
    std::sort(now.begin(), now.end());
    touching = std::move(now);
    std::sort(meetings.begin(), meetings.end(), [](const Meeting& a, const Meeting& b) {
        return std::tie(a.time, a.firstTurn, a.secondTurn) < std::tie(b.time, b.firstTurn, b.secondTurn);
    });
    return meetings;
}

} // namespace engine
