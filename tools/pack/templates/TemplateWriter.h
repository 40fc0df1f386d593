#pragma once

#include <functional>
#include <string>
#include <vector>

#include "tools/pack/Parameters.h"
#include "tools/pack/XmlFile.h"
#include "tools/pack/templates/Vocabulary.h"

// Writes templates out as the game reads them: parts in their places, all values filled in, and every
// element and attribute checked.
class TemplateWriter
{
public:
    // Throws when there is no such part.
    using FindPart = std::function<const XmlFile&(const std::string& name)>;
    // Says what is wrong with a value that names something outside the template: a sprite, a text, a sound.
    using LookUp = std::function<std::string(const std::string& kind, const std::string& value)>;

    TemplateWriter(const Vocabulary& vocabulary, const nlohmann::json& palette, FindPart findPart,
                   LookUp lookUp)
        : vocabulary(vocabulary), palette(palette), findPart(std::move(findPart)), lookUp(std::move(lookUp))
    {
    }

    std::string write(const XmlFile& file);
    // A template that is one part with these parameters.
    std::string write(const std::string& part, const Attributes& parameters);

private:
    struct Scope;
    // An element that the user of a part adds to it.
    struct Added
    {
        pugi::xml_node node;
        const Scope* scope;
    };
    // A file that is being written out, and what its values mean there.
    struct Scope
    {
        const XmlFile& file;
        Values values;
        std::vector<Added> added;

        bool takes(pugi::xml_node node, pugi::xml_node addition) const;
    };
    // An object that a clip moves or lets fade. It can only be looked for when the whole tree stands.
    struct Target
    {
        pugi::xml_node from;
        std::string path;
        const XmlFile& file;
        pugi::xml_node node;
        bool fades = false;
    };

    // What the root of an asset has around it.
    Values wholeScreen() const;
    std::string finish(const pugi::xml_document& written);

    void element(pugi::xml_node node, const Scope& scope, pugi::xml_node to, Vocabulary::Place place,
                 const Attributes& given = {});
    void elementOnce(pugi::xml_node node, const Scope& scope, pugi::xml_node to, Vocabulary::Place place,
                     const Attributes& given);
    void object(pugi::xml_node node, const Scope& scope, pugi::xml_node to, const Attributes& attributes);
    void component(pugi::xml_node node, const Scope& scope, pugi::xml_node to, Vocabulary::Place place,
                   const Attributes& attributes);
    void part(pugi::xml_node use, const Scope& scope, pugi::xml_node to, Vocabulary::Place place,
              const Attributes& attributes);
    Scope open(pugi::xml_node use, const Scope& scope, const std::string& part, const Values& around,
               const Attributes& parameters);
    void partRoot(const Scope& inner, pugi::xml_node to, Vocabulary::Place place, const Attributes& given);

    Attributes attributesOf(pugi::xml_node node, const Scope& scope) const;
    void writeAttribute(pugi::xml_node node, const Scope& scope, pugi::xml_node to, const std::string& name,
                        const std::string& value, std::string kind);

    const Vocabulary& vocabulary;
    const nlohmann::json& palette;
    FindPart findPart;
    LookUp lookUp;
    std::vector<Target> targets;
};
