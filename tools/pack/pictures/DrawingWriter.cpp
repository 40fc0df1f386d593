/*
 * Turns a drawing into one finished SVG text: the values are filled in and each part gives way to
 * the drawing it names. draw and drawPart call each other, so a drawing used as a part can have
 * parts of its own.
 */
#include "tools/pack/pictures/DrawingWriter.h"

#include <set>
#include <sstream>

namespace {

// Where a part stands in a drawing, and which piece of it shows. All else are the part's parameters.
const std::set<std::string> place = {"x", "y", "width", "height", "viewBox", "preserveAspectRatio"};

std::vector<pugi::xml_node> partsBelow(pugi::xml_node node)
{
    std::vector<pugi::xml_node> parts;
    for (const auto& found : node.select_nodes(".//part"))
        parts.push_back(found.node());
    return parts;
}

} // namespace

std::string DrawingWriter::write(const XmlFile& drawing, const Attributes& parameters) const
{
    pugi::xml_document result;
    draw(drawing, parameters, result);
    std::ostringstream text;
    result.save(text, "", pugi::format_raw | pugi::format_no_declaration);
    return text.str();
}

void DrawingWriter::draw(const XmlFile& drawing, const Attributes& parameters,
                         pugi::xml_document& result) const
{
    Values values(palette);
    takeParameters(drawing.root(), parameters, values);
    try {
        // Placeholders are filled in the plain text before it is parsed, so the tree below holds
        // final values only.
        result.load_string(values.fill(drawing.source.text).c_str());
        for (const pugi::xml_node part : partsBelow(result))
            drawPart(part);
    } catch (const std::runtime_error& error) {
        drawing.fault(drawing.root(), error.what());
    }
}

void DrawingWriter::drawPart(pugi::xml_node part) const
{
    Attributes parameters;
    for (const auto& attribute : part.attributes())
        if (attribute.name() != std::string("of") && !place.count(attribute.name()))
            parameters[attribute.name()] = attribute.value();

    // Each part is drawn in a document of its own and then copied over, since its nodes end with
    // that document.
    pugi::xml_document drawn;
    draw(findPart(std::string(part.attribute("of").value()) + ".svg"), parameters, drawn);
    pugi::xml_node root = part.parent().insert_copy_before(drawn.document_element(), part);
    // What the part says about its place wins over the drawn root: width="40" replaces the root's
    // width, while a viewBox that the part leaves out stays the root's.
    for (const std::string& name : place) {
        if (const auto given = part.attribute(name.c_str())) {
            root.remove_attribute(name.c_str());
            root.append_attribute(name.c_str()).set_value(given.value());
        }
    }
    part.parent().remove_child(part);
}
