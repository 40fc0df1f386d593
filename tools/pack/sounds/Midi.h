#pragma once

#include <string>

// How long a tune lasts until its last beat has passed, without what rings on.
double midiSeconds(const std::string& midi);
