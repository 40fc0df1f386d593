#pragma once

#include <string>

namespace engine {
class Object;
}

// Colours a text. Dark letters go without their outline, in which they would drown.
void showReadably(Object& label, Colour colour);
// A copy of the template "single/prefab/NAME" at the end of a list.
engine::Object& addRow(engine::Object& list, const std::string& name);
