/*
 * Checks the attributes handed to a part or picture against the "needs" and "default-" attributes
 * of its root, then puts the given values and the missing defaults into one Values.
 */
#include "tools/pack/Parameters.h"

#include <sstream>
#include <stdexcept>

namespace {

const std::string defaultMark = "default-";

} // namespace

bool declaresParameters(const std::string& attribute)
{
    return attribute == "needs" || attribute.starts_with(defaultMark);
}

bool takesParameter(pugi::xml_node root, const std::string& name)
{
    // Blanks on both sides make whole words match: "key" is found in "icon key" but not in "icon
    // keys".
    const std::string needs = " " + std::string(root.attribute("needs").value()) + " ";
    return root.attribute((defaultMark + name).c_str()) || needs.find(" " + name + " ") != std::string::npos;
}

void takeParameters(pugi::xml_node root, const Attributes& given, Values& values)
{
    for (const auto& [name, value] : given) {
        if (!takesParameter(root, name))
            throw std::runtime_error("it takes no \"" + name + "\"");
        values.set(name, value);
    }

    std::istringstream needs(root.attribute("needs").value());
    for (std::string name; needs >> name;)
        if (!given.count(name))
            throw std::runtime_error("\"" + name + "\" is missing");

    for (const auto& attribute : root.attributes()) {
        const std::string name = attribute.name();
        if (name == "needs" || !declaresParameters(name))
            continue;
        const std::string parameter = name.substr(defaultMark.size());
        // The given values are set by now, so a default may be a sum of them and of defaults
        // listed before it.
        if (!given.count(parameter))
            values.set(parameter, values.fill(attribute.value()));
    }
}
