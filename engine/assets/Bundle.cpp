/*
 * Loads a bundle's file whole, compares it with its checksum and turns the index entries into
 * assets. File owns the bytes and hands out views of them; Reader cuts out the bytes of an entry
 * and copies them into the asset; Bundle::read joins the two. Reader also remembers the textures
 * it has made, because sprites refer to them by name. Apart from that, the code holds the one
 * AssetSource of the process, with an empty source in its place until use is called.
 */
#include "engine/assets/Bundle.h"

#include <fstream>
#include <stdexcept>

#include <nlohmann/json.hpp>
#include <zlib.h>

#include "engine/core/Log.h"

namespace engine {

using nlohmann::json;

namespace {

std::string readFile(const std::string& name)
{
    // Opened at its end, so that tellg gives the size; seekg then goes back to the start for the
    // read.
    std::ifstream stream(name, std::ios::binary | std::ios::ate);
    if (!stream)
        throw std::runtime_error(name + " is missing");
    std::string bytes(size_t(stream.tellg()), '\0');
    stream.seekg(0);
    if (!stream.read(bytes.data(), std::streamsize(bytes.size())))
        throw std::runtime_error(name + " can't be read");
    return bytes;
}

// A bundle's file, once it is certain that no byte of it has changed.
class File
{
public:
    explicit File(const std::string& name) : bytes(readFile(name))
    {
        // The size has to be tested first, since number reads the head without a check of its own.
        // The sum covers all from the length field on, so a changed length is noticed too; the
        // mark before it is compared directly.
        if (bytes.size() < headSize || !bytes.starts_with(mark) || number(sumAt) != sumOf(from(lengthAt)))
            throw std::runtime_error(name + " is damaged");
    }

    // substr shortens a length that goes past the end of the file. data counts from the size of
    // this view and not from the stored length, so its start never lies behind the end.
    std::string_view index() const { return from(headSize).substr(0, number(lengthAt)); }
    std::string_view data() const { return from(headSize + index().size()); }

private:
    static constexpr std::string_view mark = "TMB2";
    static constexpr size_t sumAt = 4, lengthAt = 8, headSize = 12;

    static size_t sumOf(std::string_view part)
    {
        return crc32(0, reinterpret_cast<const Bytef*>(part.data()), uInt(part.size()));
    }
    std::string_view from(size_t place) const { return std::string_view(bytes).substr(place); }
    size_t number(size_t place) const
    {
        size_t result = 0;
        // Puts the bytes together with the lowest first, whatever the order of the machine: 2C 01
        // 00 00 gives 0x2C + (0x01 << 8) = 300. Without the cast to unsigned char, bytes from 0x80
        // on could turn negative and set all the higher bits.
        for (size_t i = 0; i < 4; ++i)
            result |= size_t(static_cast<unsigned char>(bytes[place + i])) << (8 * i);
        return result;
    }

    const std::string bytes;
};

vec4 readFour(const json& numbers)
{
    const auto four = numbers.get<std::array<float, 4>>();
    return {four[0], four[1], four[2], four[3]};
}

// Turns the entries of one bundle's index into assets.
class Reader
{
public:
    explicit Reader(std::string_view data) : data(data) {}

    std::shared_ptr<const Asset> read(const json& entry)
    {
        const std::string name = entry.at("name");
        const std::string type = entry.at("type");
        // Sprites have to leave before bytesOf: they have no bytes of their own, and their "size"
        // is a pair of floats instead of a count.
        if (type == "sprite")
            return readSprite(name, entry);

        const std::string_view content = bytesOf(entry);
        if (type == "template")
            return std::make_shared<Template>(name, std::string(content));
        if (type == "text")
            return std::make_shared<TextAsset>(name, std::string(content));

        std::vector<unsigned char> bytes(content.begin(), content.end());
        if (type == "sound")
            return std::make_shared<SoundClip>(name, std::move(bytes), entry.at("seconds").get<float>());
        // Also kept by name, for the sprites that come later in the index.
        if (type == "texture")
            return textures[name] = std::make_shared<Texture>(name, std::move(bytes));
        throw std::runtime_error("nothing is known of the type " + type);
    }

private:
    std::string_view bytesOf(const json& entry) const
    {
        const size_t at = entry.at("at");
        const size_t size = entry.at("size");
        // The subtraction can't wrap around, because at is tested first; at + size could overflow
        // for huge values and pass. With 100 bytes, at 90 and size 20 fail, as only 10 are left.
        if (at > data.size() || size > data.size() - at)
            throw std::runtime_error("the file ends too early");
        return data.substr(at, size);
    }

    std::shared_ptr<const Asset> readSprite(const std::string& name, const json& entry) const
    {
        auto sprite = std::make_shared<Sprite>(name);
        const vec4 uv = readFour(entry.at("uv"));
        const auto size = entry.at("size").get<std::array<float, 2>>();
        // at throws for a texture that hasn't been made, so a sprite fails when its texture stands
        // behind it or was faulty itself.
        sprite->texture = textures.at(entry.at("texture"));
        sprite->uv = {vec2(uv.x, uv.y), vec2(uv.z, uv.w)};
        sprite->size = {size[0], size[1]};
        if (entry.contains("border"))
            sprite->border = readFour(entry["border"]);
        return sprite;
    }

    // Only a view: the File that it looks into has to outlive the Reader.
    const std::string_view data;
    std::map<std::string, std::shared_ptr<const Texture>> textures;
};

// A game without assets yet.
struct NoAssets : AssetSource
{
    std::shared_ptr<const Sprite> sprite(const std::string&) override { return nullptr; }
    std::shared_ptr<const SoundClip> sound(const std::string&) override { return nullptr; }
    std::shared_ptr<const TextAsset> file(const std::string&, const std::string&) override { return nullptr; }
    std::string text(const std::string& key) override { return key; }
};

// Not owned. Null until the first call of use.
AssetSource* source = nullptr;

} // namespace

Bundle Bundle::read(const std::string& name)
{
    const File file(name);

    Bundle bundle;
    Reader reader(file.data());
    // Each entry is guarded by itself, and one that throws never reaches push_back. The parsing of
    // the index is outside the guard, so a broken index ends the whole read.
    for (const json& entry : json::parse(file.index()))
        log::guarded(name.c_str(), [&] { bundle.assets.push_back(reader.read(entry)); });
    return bundle;
}

void Bundle::check(const std::string& name)
{
    // The constructor does all the tests; the bytes are dropped again at once.
    const File file(name);
}

AssetSource& AssetSource::get()
{
    static NoAssets none;
    return source ? *source : none;
}

void AssetSource::use(AssetSource& newSource)
{
    // Keeps the address alone, so the source has to live for as long as anyone calls get.
    source = &newSource;
}

} // namespace engine
