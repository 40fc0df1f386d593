#include "engine/gui/touch/PointerRelay.h"

#include "engine/scene/Object.h"

namespace engine {

PointerRelay& PointerRelay::of(Object& object)
{
    if (PointerRelay* relay = object.component<PointerRelay>())
        return *relay;
    return object.add<PointerRelay>();
}

void PointerRelay::handle(const PointerEvent& event)
{
    // The callback may set another in its place.
    const Callback callback = callbacks[event.kind];
    callback(event);
}

} // namespace engine
