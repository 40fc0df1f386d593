/*
 * Turns a template into the XML that the game reads, with repeats, conditions and parts worked
 * out. A walk from the root goes through element and elementOnce to part, object or component,
 * which write to the output tree and call element again for what lies below. A Scope travels along
 * with the file being read, the values for its placeholders and the elements that a part's user
 * added. References to other objects gather in targets, which all steps share, and finish checks
 * them once the tree is complete. Faults are reported at the source node, not at the output.
 */
#include "tools/pack/templates/TemplateWriter.h"

#include <cctype>
#include <set>
#include <sstream>

#include "tools/pack/templates/ClipCheck.h"

namespace {

// Attributes that say how a template is put together. The game never sees them.
const std::set<std::string> structure = {"part", "slot", "if", "repeat"};

// A capital first letter marks an object, anything else a component. Text and comments have an
// empty name, so they aren't objects either.
bool isObject(pugi::xml_node node)
{
    return std::isupper(static_cast<unsigned char>(node.name()[0]));
}

bool isSlot(pugi::xml_node node)
{
    return node.attribute("slot").as_bool();
}

std::string valueOr(const Attributes& attributes, const std::string& name, const std::string& fallback)
{
    const auto found = attributes.find(name);
    return found == attributes.end() ? fallback : found->second;
}

// Below an element with a box, ${width} and ${height} are its size.
Values sized(Values values, const Attributes& attributes)
{
    // A box is "x y width height": "10 20 300 80" sets the width to 300 and the height to 80.
    // Without four entries the size from further up stays.
    std::istringstream box(valueOr(attributes, "box", ""));
    std::string x, y, width, height;
    if (box >> x >> y >> width >> height) {
        values.set("width", width);
        values.set("height", height);
    }
    return values;
}

std::ostringstream& operator<<(std::ostringstream& out, const pugi::xml_document& document)
{
    document.save(out, "", pugi::format_default | pugi::format_no_declaration);
    return out;
}

// The object at a path as the game finds it, "[2]" being the third of its name.
pugi::xml_node findObject(pugi::xml_node from, const std::string& path)
{
    // An empty path has no steps and gives the object itself, which is how a key without "of"
    // means its own object.
    std::istringstream steps(path);
    for (std::string step; from && std::getline(steps, step, '/');) {
        const size_t bracket = step.find('[');
        size_t skip = bracket == std::string::npos ? 0 : std::stoul(step.substr(bracket + 1));
        const std::string name = step.substr(0, bracket);
        // skip counts down only at children with the right name, because && stops before it at the
        // others. For "Row[2]" it is 2, 1 and then 0 at the third Row.
        from = from.find_child([&](pugi::xml_node child) {
            return isObject(child) && name == child.attribute("name").value() && skip-- == 0;
        });
    }
    return from;
}

pugi::xml_node ownerOf(pugi::xml_node component)
{
    // An object is its own owner, as the climb begins at the node itself. Anything else needs an
    // object above it for the climb to end.
    while (!isObject(component))
        component = component.parent();
    return component;
}

bool canFade(pugi::xml_node object)
{
    const std::set<std::string> visible = {"Image", "Button", "Text", "Group", "image", "text", "group"};
    // Either the object is visible itself or one of its direct components is. Objects below it
    // don't count.
    return visible.contains(object.name()) || object.find_child([&](pugi::xml_node child) {
        return !isObject(child) && visible.contains(child.name());
    });
}

} // namespace

// Decides where an element that a part's user added goes. Components belong to the root alone.
// Objects go to a slot, or to the root if there is no slot below it.
bool TemplateWriter::Scope::takes(pugi::xml_node node, pugi::xml_node addition) const
{
    const bool isRoot = node == file.root();
    if (!isObject(addition))
        return isRoot;
    return isSlot(node) || (isRoot && !node.find_node(isSlot));
}

Values TemplateWriter::wholeScreen() const
{
    // The size that holds until a box further down gives another.
    Values values(palette);
    values.set("width", "1080");
    values.set("height", "1920");
    return values;
}

std::string TemplateWriter::write(const XmlFile& file)
{
    pugi::xml_document written;
    Scope scope{file, wholeScreen(), {}};
    element(file.root(), scope, written, vocabulary.top());
    return finish(written);
}

std::string TemplateWriter::write(const std::string& part, const Attributes& parameters)
{
    pugi::xml_document written;
    Scope scope{findPart(part), wholeScreen(), {}};
    takeParameters(scope.file.root(), parameters, scope.values);
    partRoot(scope, written, vocabulary.top(), {});
    return finish(written);
}

std::string TemplateWriter::finish(const pugi::xml_document& written)
{
    // The list is emptied before the checks, so a fault in one of them leaves no targets behind
    // for the next write.
    const auto open = std::move(targets);
    targets.clear();
    for (const Target& target : open) {
        const pugi::xml_node found = findObject(target.from, target.path);
        if (!found)
            target.file.fault(target.node, "there is no object \"" + target.path + "\" below this one");
        if (target.fades && !canFade(found))
            target.file.fault(target.node,
                              "\"" + target.path + "\" can't fade without a <group>, a picture or a text");
    }

    std::ostringstream out;
    out << written;
    return out.str();
}

void TemplateWriter::element(pugi::xml_node node, const Scope& scope, pugi::xml_node to,
                             Vocabulary::Place place, const Attributes& given)
{
    if (node.type() != pugi::node_element)
        return;
    // The count is read as it stands in the file, before values are filled in, so it has to be a
    // plain number. With repeat="3" the index is 0, 1 and 2; with 0 nothing is written.
    const auto repeat = node.attribute("repeat");
    if (!repeat) {
        elementOnce(node, scope, to, place, given);
        return;
    }

    // A copy, so that the index is known only to this element and what is below it.
    Scope each = scope;
    for (int i = 0; i < repeat.as_int(); ++i) {
        each.values.set("index", std::to_string(i));
        elementOnce(node, each, to, place, given);
    }
}

void TemplateWriter::elementOnce(pugi::xml_node node, const Scope& scope, pugi::xml_node to,
                                 Vocabulary::Place place, const Attributes& given)
{
    Attributes attributes = attributesOf(node, scope);
    // An element without "if" is written. An "if" that is "no", or empty once filled in, drops the
    // element with all below it.
    if (const std::string wanted = valueOr(attributes, "if", "yes"); wanted.empty() || wanted == "no")
        return;
    // What the user of a part gives wins over what the part's root says itself.
    for (const auto& [name, value] : given)
        attributes[name] = value;

    if (node.name() == std::string("Use"))
        part(node, scope, to, place, attributes);
    else if (isObject(node))
        object(node, scope, to, attributes);
    else
        component(node, scope, to, place, attributes);
}

Attributes TemplateWriter::attributesOf(pugi::xml_node node, const Scope& scope) const
{
    Attributes attributes;
    try {
        for (const auto& attribute : node.attributes()) {
            const std::string name = attribute.name();
            // An attribute that declares parameters is never filled in. It counts as empty and is
            // left out with the other empty ones.
            std::string value = declaresParameters(name) ? "" : scope.values.fill(attribute.value());
            // A part hands on what its user may leave out; only "if" asks for it.
            if (!value.empty() || name == "if")
                attributes[name] = std::move(value);
        }
    } catch (const std::runtime_error& error) {
        scope.file.fault(node, error.what());
    }
    return attributes;
}

void TemplateWriter::object(pugi::xml_node node, const Scope& scope, pugi::xml_node to,
                            const Attributes& attributes)
{
    const std::string element = node.name();
    if (!vocabulary.isObject(element))
        scope.file.fault(node, "there is no element <" + element + ">");

    pugi::xml_node written = to.append_child(element.c_str());
    for (const auto& [name, value] : attributes)
        writeAttribute(node, scope, written, name, value, vocabulary.attributeOfObject(element, name));

    // Only what is below the object sees the size of its box; its own attributes were filled in
    // with the size around it.
    const Scope inside{scope.file, sized(scope.values, attributes), scope.added};
    for (pugi::xml_node child : node.children())
        this->element(child, inside, written, vocabulary.top());

    // Additions come after the object's own children. Every slot that takes an addition writes it
    // again.
    for (const Added& addition : scope.added) {
        if (!scope.takes(node, addition.node))
            continue;
        // An addition keeps the values and the file of the template that wrote it, so its
        // placeholders and faults belong there. Only the size is that of its new place.
        Scope user = *addition.scope;
        user.values.set("width", inside.values.fill("${width}"));
        user.values.set("height", inside.values.fill("${height}"));
        this->element(addition.node, user, written, vocabulary.top());
    }
}

void TemplateWriter::component(pugi::xml_node node, const Scope& scope, pugi::xml_node to,
                               Vocabulary::Place place, const Attributes& attributes)
{
    const std::string element = node.name();
    const Vocabulary::Place known = vocabulary.element(place, element);
    if (!known)
        scope.file.fault(node, "there is no element <" + element + "> here");
    // Empty attributes are gone by now, so a needed one that was filled with nothing counts as
    // missing.
    if (const std::string missing = vocabulary.missing(known, attributes); !missing.empty())
        scope.file.fault(node, "<" + element + "> needs \"" + missing + "\"");

    pugi::xml_node written = to.append_child(element.c_str());
    for (const auto& [name, value] : attributes)
        writeAttribute(node, scope, written, name, value, vocabulary.attribute(known, name));
    // Components below are looked up inside this one, whereas children of an object begin again at
    // the top of the vocabulary.
    for (pugi::xml_node child : node.children())
        this->element(child, scope, written, known);

    // Fading needs something visible, but the object may not be written yet, so finish looks at it
    // later.
    if (element == "key" && valueOr(attributes, "what", "") == "alpha")
        targets.push_back({ownerOf(written), valueOr(attributes, "of", ""), scope.file, node, true});
    // Model and look are looked up as one text: of="lamp" with look="red" asks for "lamp red".
    if (element == "model")
        if (const std::string complaint =
                lookUp("look", attributes.at("of") + " " + valueOr(attributes, "look", ""));
            !complaint.empty())
            scope.file.fault(node, complaint);
    // The written clip is checked, not the source node, since its keys and events have their
    // values filled in. So this must come after the children.
    if (element == "clip")
        if (const std::string complaint = clipComplaint(written); !complaint.empty())
            scope.file.fault(node, "clip \"" + attributes.at("name") + "\" " + complaint);
}

void TemplateWriter::part(pugi::xml_node use, const Scope& scope, pugi::xml_node to, Vocabulary::Place place,
                          const Attributes& attributes)
{
    // What every object takes goes to the part's root, all else are its parameters.
    Attributes own, parameters;
    for (const auto& [name, value] : attributes)
        if (!structure.count(name))
            (vocabulary.attributeOfObject("Object", name).empty() ? parameters : own)[name] = value;

    Scope inner = open(use, scope, valueOr(attributes, "part", ""), sized(scope.values, own), parameters);
    // The children keep a pointer to the user's scope, not to the part's. That scope belongs to a
    // caller and so outlives inner.
    for (pugi::xml_node child : use.children())
        if (child.type() == pugi::node_element)
            inner.added.push_back({child, &scope});
    // Additions from further out that belong at this element are handed on into the part, still
    // with their own scope.
    for (const Added& addition : scope.added)
        if (scope.takes(use, addition.node))
            inner.added.push_back(addition);

    partRoot(inner, to, place, own);
}

TemplateWriter::Scope TemplateWriter::open(pugi::xml_node use, const Scope& scope, const std::string& part,
                                           const Values& around, const Attributes& parameters)
{
    try {
        // A part starts afresh from the palette. It sees the size around it and its parameters,
        // but no other value of its user, such as an index.
        Scope inner{findPart(part), Values(palette), {}};
        for (const char* side : {"width", "height"})
            inner.values.set(side, around.fill("${" + std::string(side) + "}"));
        takeParameters(inner.file.root(), parameters, inner.values);
        return inner;
    } catch (const std::runtime_error& error) {
        scope.file.fault(use, "part \"" + part + "\": " + error.what());
    }
}

void TemplateWriter::partRoot(const Scope& inner, pugi::xml_node to, Vocabulary::Place place,
                              const Attributes& given)
{
    const pugi::xml_node root = inner.file.root();
    // A <Part> only holds its children together. It isn't written itself, and they go straight to
    // where the part is used.
    if (root.name() != std::string("Part")) {
        element(root, inner, to, place, given);
        return;
    }
    if (!inner.added.empty())
        inner.added[0].scope->file.fault(inner.added[0].node, "this part has no place for more");
    for (pugi::xml_node child : root.children())
        element(child, inner, to, place);
}

void TemplateWriter::writeAttribute(pugi::xml_node node, const Scope& scope, pugi::xml_node to,
                                    const std::string& name, const std::string& value, std::string kind)
{
    if (structure.count(name))
        return;
    const std::string element = node.name();
    if (kind.empty())
        scope.file.fault(node, "<" + element + "> has no attribute \"" + name + "\"");

    // First the form of the value is checked. Only a well-formed one is looked up.
    std::string complaint = Vocabulary::complaint(kind, value);
    if (complaint.empty())
        complaint = lookUp(kind, value);
    if (!complaint.empty())
        scope.file.fault(node, name + "=\"" + value + "\" " + complaint);

    // The path may lead to an object that is written later, so it is only noted here and followed
    // in finish.
    if (kind == "object")
        targets.push_back({ownerOf(to), value, scope.file, node});
    to.append_attribute(name.c_str()).set_value(value.c_str());
}
