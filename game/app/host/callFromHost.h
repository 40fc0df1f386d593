#pragma once

#include <string>

// The one door for the application around the game: it calls by name, with one text at most. The call runs at
// the start of the next tick.
void callFromHost(const std::string& name, const std::string& text = "");
