#pragma once

#include <map>
#include <string>

#include <nlohmann/json.hpp>

// What templates may say: elements.json names every element with its attributes and their kinds. A kind is
// "text", "number", "1|3 numbers", "colour", a list of words such as "left|right", or one that somebody else
// has to look up: "sprite", "sound", "key"… An exclamation mark behind it says that the attribute must be
// there.
class Vocabulary
{
public:
    explicit Vocabulary(nlohmann::json elements) : elements(std::move(elements)) {}

    // Where an element stands: below an object, or below a component that has elements of its own.
    using Place = const nlohmann::json*;
    Place top() const { return &elements; }

    // Nothing when that place has no such element.
    Place element(Place place, const std::string& name) const;

    // An object's element takes the attributes of all objects and of the components that it is short for.
    // Gives the kind of value, or an empty text for an unknown attribute.
    std::string attributeOfObject(const std::string& name, const std::string& attribute) const;
    std::string attribute(Place element, const std::string& attribute) const;
    bool isObject(const std::string& name) const;
    // The first attribute that an element must have and lacks.
    std::string missing(Place element, const std::map<std::string, std::string>& attributes) const;

    // What is wrong with a value; nothing when it is fine or of a kind that is looked up elsewhere.
    static std::string complaint(const std::string& kind, const std::string& value);

private:
    nlohmann::json elements;
};
