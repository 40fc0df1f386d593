#include "engine/render/Quality.h"

namespace engine {

static Quality current;

const Quality& Quality::get()
{
    return current;
}

void Quality::set(const Quality& quality)
{
    current = quality;
}

} // namespace engine
