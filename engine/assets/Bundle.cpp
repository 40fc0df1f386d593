#include "engine/assets/Bundle.h"

#include <fstream>
#include <stdexcept>

#include <nlohmann/json.hpp>

#include "engine/core/Log.h"

namespace engine {

using nlohmann::json;

namespace {

// A bundle's file, read as far as its index.
class File
{
public:
    explicit File(const std::string& name) : name(name), stream(name, std::ios::binary | std::ios::ate)
    {
        constexpr std::string_view mark = "TMB1";
        if (!stream)
            throw std::runtime_error(name + " is missing");
        left = size_t(stream.tellg());
        stream.seekg(0);
        if (left < mark.size() + 4 || take(mark.size()) != mark)
            throw std::runtime_error(name + " is no bundle");

        size_t indexSize = 0;
        for (size_t i = 0; i < 4; ++i)
            indexSize |= size_t(static_cast<unsigned char>(take(1)[0])) << (8 * i);
        if (indexSize <= left)
            index = json::parse(take(indexSize), nullptr, false);
        if (!index.is_array())
            throw std::runtime_error(name + " is damaged");
    }

    std::string take(size_t count)
    {
        std::string bytes(count, '\0');
        if (!stream.read(bytes.data(), std::streamsize(count)))
            throw std::runtime_error(name + " can't be read");
        left -= count;
        return bytes;
    }

    json index;
    size_t left = 0;

private:
    const std::string name;
    std::ifstream stream;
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
        if (type == "texture")
            return textures[name] = std::make_shared<Texture>(name, std::move(bytes));
        throw std::runtime_error("nothing is known of the type " + type);
    }

private:
    std::string_view bytesOf(const json& entry) const
    {
        const size_t at = entry.at("at");
        const size_t size = entry.at("size");
        if (at > data.size() || size > data.size() - at)
            throw std::runtime_error("the file ends too early");
        return data.substr(at, size);
    }

    std::shared_ptr<const Asset> readSprite(const std::string& name, const json& entry) const
    {
        auto sprite = std::make_shared<Sprite>(name);
        const vec4 uv = readFour(entry.at("uv"));
        const auto size = entry.at("size").get<std::array<float, 2>>();
        sprite->texture = textures.at(entry.at("texture"));
        sprite->uv = {vec2(uv.x, uv.y), vec2(uv.z, uv.w)};
        sprite->size = {size[0], size[1]};
        if (entry.contains("border"))
            sprite->border = readFour(entry["border"]);
        return sprite;
    }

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

AssetSource* source = nullptr;

} // namespace

Bundle Bundle::read(const std::string& name)
{
    File file(name);
    const std::string bytes = file.take(file.left);

    Bundle bundle;
    Reader reader(bytes);
    for (const json& entry : file.index)
        log::guarded(name.c_str(), [&] { bundle.assets.push_back(reader.read(entry)); });
    return bundle;
}

void Bundle::check(const std::string& name)
{
    const File file(name);
    for (const json& entry : file.index)
        if (entry.contains("at") && entry["at"].get<size_t>() + entry.at("size").get<size_t>() > file.left)
            throw std::runtime_error(name + " is cut short");
}

AssetSource& AssetSource::get()
{
    static NoAssets none;
    return source ? *source : none;
}

void AssetSource::use(AssetSource& newSource)
{
    source = &newSource;
}

} // namespace engine
