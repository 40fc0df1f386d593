/*
 * Turns the XML of a template into a tree of elements once, and builds objects from that tree as
 * often as asked. Places, children and the makers of components are settled while reading the
 * text, whereas components read their own attributes from the kept document at each copy. The
 * topmost object of a copy is switched on only when everything below it is filled, so the order is
 * read, build, fill, activate.
 */
#include <stdexcept>

#include <pugixml.hpp>

#include "engine/assets/Assets.h"
#include "engine/assets/Attributes.h"
#include "engine/assets/Elements.h"
#include "engine/platform/Screen.h"
#include "engine/scene/Object.h"

namespace engine {

namespace {

// The node is only a handle into the document of the tree, so a part is of no use once that
// document is gone.
struct Part
{
    pugi::xml_node xml;
    const Elements::Maker* make;
};

// A rectangle as it was drawn.
struct Frame
{
    vec2 corner;
    vec2 size;
    float anchor;
};

struct Element
{
    std::string name;
    std::string tag;
    bool active = true;

    // Kept apart from the place itself, since "at" with zeros pins an element where a missing "at"
    // may let it stretch over its parent.
    bool hasPlace = false;
    vec3 at{0};
    quat turn{1, 0, 0, 0};
    vec3 scale{1};
    std::optional<Frame> frame;
    vec2 pivot{0.5f};

    std::vector<Part> parts;
    std::vector<Element> children;
};

// The first letter decides: inside an object, <Image> becomes a child of its own, while <image>
// becomes a component of that object.
bool isObject(const pugi::xml_node& xml)
{
    return xml.name()[0] >= 'A' && xml.name()[0] <= 'Z';
}

// <Image> is an object with an <image>; a <Button> has a picture, too.
std::vector<std::string> impliedParts(const pugi::xml_node& xml)
{
    std::string name = xml.name();
    if (name == "Object")
        return {};
    name[0] = char(name[0] - 'A' + 'a');
    if (name == "button")
        return {"image", name};
    return {name};
}

// "2" is single and "2 2 1" is not. A missing attribute reads as an empty text, which counts as
// single, too.
bool isSingle(const pugi::xml_node& xml, const char* name)
{
    return !std::strchr(xml.attribute(name).value(), ' ');
}

vec3 readScale(const pugi::xml_node& xml)
{
    return isSingle(xml, "scale") ? vec3(attribute::number(xml, "scale", 1))
                                  : attribute::triple(xml, "scale");
}

// A single number is the third angle, with the other two at zero.
quat readTurn(const pugi::xml_node& xml)
{
    return fromAngles(isSingle(xml, "turn") ? vec3(0, 0, attribute::number(xml, "turn"))
                                            : attribute::triple(xml, "turn"));
}

std::optional<Frame> readFrame(const pugi::xml_node& xml)
{
    if (!attribute::has(xml, "box"))
        return {};
    const vec4 box = attribute::four(xml, "box");
    // The share of the parent's height, counted from below, at which the box is held.
    const float anchor =
        attribute::choice(xml, "anchor", {{"top", 1.0f}, {"centre", 0.5f}, {"bottom", 0.0f}}, 0.5f);
    return Frame{{box.x, box.y}, {box.z, box.w}, anchor};
}

bool fillsScreen(const Object& object)
{
    return object.hasAnchors() && object.size() == Screen::get().canvasSize();
}

// Only what fills the screen has another size on another phone.
vec2 drawnSize(const Object& object)
{
    return fillsScreen(object) ? vec2(Screen::canvasWidth, Screen::designHeight) : object.size();
}

// Boxes count down from the upper left corner, anchors up from the lower left. In a parent drawn
// 100 by 200, the box 10 20 30 40 has its lower left at (10, 140) and its middle at (25, 160).
// Held at the top, (50, 200), it gets the offset (-25, -40).
void hang(Object& object, const Frame& frame, vec2 pivot)
{
    const Object& parent = *object.parent();
    const vec2 drawn = drawnSize(parent);
    const vec2 anchor(0.5f, frame.anchor);
    const vec2 lowerLeft(frame.corner.x, drawn.y - frame.corner.y - frame.size.y);
    const bool clearsNotch = frame.anchor == 1 && fillsScreen(parent);
    object.setAnchors({anchor, anchor, pivot, frame.size, clearsNotch},
                      lowerLeft + frame.size * pivot - drawn * anchor);
}

void place(Object& object, const Element& element)
{
    // A box wins over "at". With neither, an element stretches over a parent that has anchors.
    if (element.frame)
        hang(object, *element.frame, element.pivot);
    else if (element.hasPlace || !object.parent()->hasAnchors())
        object.setPosition(element.at);
    else
        object.setAnchors({.min = vec2(0), .max = vec2(1), .pivot = element.pivot}, vec2(0));

    object.setRotation(element.turn);
    object.setScale(element.scale);
}

} // namespace

struct Template::Tree
{
    Tree(const std::string& name, const std::string& text);

    Element read(const pugi::xml_node& xml) const;
    Part readPart(const pugi::xml_node& xml, const std::string& component) const;
    // The object stays switched off, so that nothing wakes before everything has read its attributes.
    Object& build(const Element& element, const std::string& objectName, Object* parent) const;
    void fill(Object& object, const Element& element) const;

    [[noreturn]] void fail(ptrdiff_t offset, const std::string& what) const;
    // Does something for an element; what it throws gets the template's name and the line.
    template <class Work> void blaming(const pugi::xml_node& xml, Work work) const;

    const std::string name;
    std::vector<ptrdiff_t> lineEnds;
    // Components read their attributes from it whenever the template is copied.
    pugi::xml_document document;
    Element root;
};

Template::Tree::Tree(const std::string& name, const std::string& text) : name(name)
{
    // Collected before parsing, because a text that can't be parsed already needs its line for the
    // message.
    for (size_t i = 0; i < text.size(); ++i)
        if (text[i] == '\n')
            lineEnds.push_back(ptrdiff_t(i));

    const pugi::xml_parse_result result = document.load_buffer(text.data(), text.size());
    if (!result)
        fail(result.offset, result.description());
    root = read(document.document_element());
}

void Template::Tree::fail(ptrdiff_t offset, const std::string& what) const
{
    const auto line = std::lower_bound(lineEnds.begin(), lineEnds.end(), offset) - lineEnds.begin() + 1;
    throw std::runtime_error(name + ", line " + std::to_string(line) + ": " + what);
}

template <class Work> void Template::Tree::blaming(const pugi::xml_node& xml, Work work) const
{
    try {
        work();
    } catch (const std::exception& e) {
        fail(xml.offset_debug(), e.what());
    }
}

Element Template::Tree::read(const pugi::xml_node& xml) const
{
    Element element;
    // Parts and children are read outside of this, since their errors carry name and line already
    // and would get them twice.
    blaming(xml, [&] {
        element.name = attribute::text(xml, "name", xml.name());
        element.tag = attribute::text(xml, "tag");
        element.active = attribute::flag(xml, "active", true);
        element.hasPlace = attribute::has(xml, "at");
        element.at = attribute::triple(xml, "at");
        element.turn = readTurn(xml);
        element.scale = readScale(xml);
        element.frame = readFrame(xml);
        element.pivot = attribute::pair(xml, "pivot", vec2(0.5f));
    });

    // Implied components come before the written ones and read their attributes from the object's
    // own element.
    for (const std::string& component : impliedParts(xml))
        element.parts.push_back(readPart(xml, component));
    for (const pugi::xml_node& child : xml.children()) {
        if (child.type() != pugi::node_element)
            continue;
        if (isObject(child))
            element.children.push_back(read(child));
        else
            element.parts.push_back(readPart(child, child.name()));
    }
    return element;
}

Part Template::Tree::readPart(const pugi::xml_node& xml, const std::string& component) const
{
    // Looked up while the template loads, so a misspelt component fails here and not at the first
    // copy.
    const Elements::Maker* make = Elements::get().find(component);
    if (!make)
        fail(xml.offset_debug(), "there is no component \"" + component + "\"");
    return {xml, make};
}

Object& Template::Tree::build(const Element& element, const std::string& objectName, Object* parent) const
{
    Object& object = Object::create(objectName, parent);
    object.setActive(false);
    // A bad attribute must not leave a half-filled object behind.
    try {
        fill(object, element);
    } catch (...) {
        object.destroy();
        throw;
    }
    return object;
}

void Template::Tree::fill(Object& object, const Element& element) const
{
    object.tag = element.tag;
    place(object, element);

    // Components are attached and read one by one in the order of the text, before the children
    // exist, so none can count on a later one or on a child while it reads.
    for (const Part& part : element.parts) {
        Component& component = object.attach((*part.make)());
        blaming(part.xml, [&] { component.read(part.xml); });
    }
    for (const Element& child : element.children) {
        Object& below = Object::create(child.name, &object);
        // This may be set at once, as the topmost object of the copy is still switched off.
        below.setActive(child.active);
        fill(below, child);
    }
}

Template::Template(std::string name, const std::string& xml) : Asset(std::move(name))
{
    // The parameter has been moved from, so the name has to come from the member.
    tree = std::make_unique<Tree>(this->name, xml);
}

// Defined down here because deleting the tree needs its complete type.
Template::~Template() = default;

Object& Template::instantiate(Object* parent) const
{
    Object& object = tree->build(tree->root, name + "(Clone)", parent);
    object.setActive(tree->root.active);
    return object;
}

void Template::instantiateScene() const
{
    // The root element only holds the scene together and gets no object. Those to be switched on
    // are collected and activated in one go after the last is built, so that an object which wakes
    // finds the others in place.
    std::vector<Object*> active;
    for (const Element& element : tree->root.children) {
        Object& object = tree->build(element, element.name, nullptr);
        if (element.active)
            active.push_back(&object);
    }
    Object::activate(active);
}

} // namespace engine
