/*
 * Helpers for the looks of lists and labels: one picks a text style by the colour's brightness,
 * the other adds rows from templates.
 */
#include "game/progression/looks.h"

#include <stdexcept>

#include "engine/gui/text/Text.h"
#include "game/app/panels/ABManagerDepend.h"

void showReadably(Object& label, Colour colour)
{
    constexpr float darkestOutlined = 0.35f;
    // Pure red gives 0.3 and goes plain; pure green gives 0.59 and keeps the outline.
    const float brightness = glm::dot(vec3(colour), vec3(0.3f, 0.59f, 0.11f));
    Text& text = label.get<Text>("");
    // Read before the style changes and set again after it, so the label keeps its size.
    const float size = text.size();
    text.setStyle(brightness < darkestOutlined ? "plain" : "body");
    text.setSize(size);
    text.setColour(colour);
}

Object& addRow(Object& list, const std::string& name)
{
    ABManagerDepend& bundles = ABManagerDepend::Instance();
    const auto row = bundles.GetResource<Template>(bundles.LoadAssetBundle("prefab/" + name, false), name);
    if (!row)
        throw std::runtime_error("there is no row " + name);
    return row->instantiate(&list);
}
