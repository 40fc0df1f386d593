#pragma once

namespace engine {

// One step of everything, in the order that docs/architecture.md explains. A window calls it 60 times a
// second, a script as often as it can.
void step();
// The same for a step of any length.
void step(double realSeconds);

// Makes the engine's own components known to templates.
void registerElements();

} // namespace engine
