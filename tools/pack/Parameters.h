#pragma once

#include <map>
#include <string>

#include <pugixml.hpp>

#include "tools/pack/Values.h"

using Attributes = std::map<std::string, std::string>;

// The root of a part, or of a picture drawn from rows, lists what it takes: needs="icon key" must be given,
// default-size="52" may be. Throws when something is missing or nobody asked for it.
void takeParameters(pugi::xml_node root, const Attributes& given, Values& values);

bool takesParameter(pugi::xml_node root, const std::string& name);

// Whether an attribute belongs to that list.
bool declaresParameters(const std::string& attribute);
