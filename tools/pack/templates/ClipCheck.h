#pragma once

#include <string>

#include <pugixml.hpp>

// What is wrong with the times in a clip; nothing when all lie within it, one after the other.
std::string clipComplaint(pugi::xml_node clip);
