/*
 * Text styles and the two edge colours come from one JSON resource, which is read when first
 * needed and then kept. Every lookup goes through loaded(), which falls back to defaults as long
 * as the resource isn't there. References to found styles stay valid, since the kept set isn't
 * replaced.
 */
#include "engine/gui/text/TextStyle.h"

#include <nlohmann/json.hpp>

#include "engine/assets/Bundle.h"
#include "engine/core/Log.h"
#include "engine/gui/text/edgeColour.h"

namespace engine {

using nlohmann::json;

namespace {

struct Styles
{
    // These colours hold until the resource has been read.
    Colour ink{0, 0, 0, 1};
    Colour paper = white;
    std::map<std::string, TextStyle> all;
};

Colour readColour(const json& text)
{
    Colour colour = white;
    if (!parseColour(text.get<std::string>(), colour))
        throw std::runtime_error("\"" + text.get<std::string>() + "\" is no colour");
    return colour;
}

TextStyle readStyle(const json& entry)
{
    TextStyle style;
    // The size is required and throws when missing; outline, drop and digits may be left out.
    style.size = entry.at("size");
    style.outline = entry.value("outline", 0.0f);
    style.drop = entry.value("drop", 0.0f);
    for (const json& row : entry.value("digits", json::array()))
        style.digits.push_back({row.at("letters"), row.at("read"), readColour(row.at("colour"))});
    return style;
}

Styles read(const std::string& text)
{
    Styles styles;
    log::guarded("text styles", [&] {
        const json file = json::parse(text);
        styles.ink = readColour(file.at("ink"));
        styles.paper = readColour(file.at("paper"));
        for (const auto& [name, entry] : file.at("styles").items())
            styles.all[name] = readStyle(entry);
    });
    return styles;
}

const Styles& loaded()
{
    static std::optional<Styles> styles;
    if (styles)
        return *styles;
    // Before the game has offered its assets, nothing is kept.
    if (const auto file = AssetSource::get().file("resources", "styles"))
        return styles.emplace(read(file->text));
    // Not stored in styles, so the next call tries the resource again.
    static const Styles none;
    return none;
}

} // namespace

const TextStyle::Digits* TextStyle::digitsOf(const std::string& text) const
{
    // Only the first byte of the text is compared, and the first row that has it wins: with the
    // letters "abc", "b7" matches.
    for (const Digits& row : digits)
        if (!text.empty() && row.letters.find(text[0]) != std::string::npos)
            return &row;
    return nullptr;
}

const TextStyle& TextStyle::find(const std::string& name)
{
    static const TextStyle plain;
    const Styles& styles = loaded();
    // Without any styles a name is no error, as the resource may not be there yet.
    if (name.empty() || styles.all.empty())
        return plain;
    const auto found = styles.all.find(name);
    if (found != styles.all.end())
        return found->second;
    log::error("there is no text style \"" + name + "\"");
    return plain;
}

Colour TextStyle::ink()
{
    return loaded().ink;
}

Colour edgeColour(const Colour& letters)
{
    static constexpr vec3 brightness{0.3f, 0.59f, 0.11f};
    static constexpr float dark = 0.35f;
    // Full red weighs 0.3 and gets paper; full green weighs 0.59 and gets ink. Alpha plays no
    // part.
    return dot(vec3(letters), brightness) < dark ? loaded().paper : loaded().ink;
}

} // namespace engine
