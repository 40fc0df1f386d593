/*
 * Shifts a message up or down when it is switched on, so that its rows are clear of the messages
 * already there, and takes the shift back when it is switched off. The list holds the messages
 * that are switched on, and moved the shift of each. Rows count downwards and object positions
 * upwards, which is why Move subtracts.
 */
#include "game/ui/places/MessagePlace.h"

#include <algorithm>
#include <vector>

#include "engine/assets/Attributes.h"
#include "engine/platform/Screen.h"
#include "engine/scene/Object.h"
#include "game/ui/places/standingBox.h"

// Counters and goals are above, the main buttons below.
static constexpr float highest = 380;
static constexpr float aboveButtons = 260;
static constexpr float gap = 12;

static std::vector<const MessagePlace*>& shown()
{
    static std::vector<const MessagePlace*> all;
    return all;
}

static bool isAround(const Object& outer, const Object& inner)
{
    // Starts at the object itself, so an object also counts as around itself.
    const Object* at = &inner;
    while (at && at != &outer)
        at = at->parent();
    return at;
}

MessagePlace::~MessagePlace()
{
    std::erase(shown(), this);
}

void MessagePlace::read(const pugi::xml_node& node)
{
    above = attribute::number(node, "above", 0);
}

void MessagePlace::activated()
{
    // Before it joins the list, or it would find its own rows taken.
    Move(WayToFreeRows());
    shown().push_back(this);
}

void MessagePlace::deactivated()
{
    std::erase(shown(), this);
    Move(-moved);
}

void MessagePlace::Move(float down)
{
    moved += down;
    object().setPosition(object().position() - vec3(0, down, 0));
}

// Most slide in from the side, so only their height counts.
MessagePlace::Rows MessagePlace::OwnRows() const
{
    const Box2 box = standingBox(object());
    return {box.min.y - above, box.max.y};
}

float MessagePlace::WayToFreeRows() const
{
    const Rows own = OwnRows();
    std::vector<Rows> taken;
    // Tries its own place, then just above and just below each other message. With rows 500 to 600
    // and another at 550 to 650 the ways are 0, -62 and 162; 0 overlaps, so -62 wins and gives 438
    // to 538.
    std::vector<float> ways{0};
    for (const MessagePlace* other : shown()) {
        const Rows rows = taken.emplace_back(other->OwnRows());
        ways.push_back(rows.top - gap - own.bottom);
        ways.push_back(rows.bottom + gap - own.top);
    }
    const float lowest = Screen::get().canvasSize().y - aboveButtons;
    const auto isFree = [&](float way) {
        const Rows there{own.top + way, own.bottom + way};
        // The limits don't bind a message at its own place, just one that has to move.
        return (way == 0 || (there.top >= highest && there.bottom <= lowest)) &&
               std::ranges::none_of(taken, [&](const Rows& rows) {
                   return rows.top < there.bottom && there.top < rows.bottom;
               });
    };
    std::ranges::sort(ways, {}, [](float way) { return std::abs(way); });
    const auto nearest = std::ranges::find_if(ways, isFree);
    // With no free rows it stays where it is and overlaps.
    return nearest != ways.end() ? *nearest : 0;
}

bool MessagePlace::IsTaken(const Box2& place, const Object& by)
{
    // Messages around the object are left out, or a hand inside a message would be hidden by it.
    return std::ranges::any_of(shown(), [&](const MessagePlace* message) {
        return !isAround(message->object(), by) && touch(standingBox(message->object()), place);
    });
}
