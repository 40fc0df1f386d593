#include "engine/assets/Elements.h"

// The game's own components, by the names that templates use for them.
void registerComponents() {}
