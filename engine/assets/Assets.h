#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/core/Math.h"

namespace engine {

class GpuTexture;
class Object;

// What a bundle holds. Users keep assets by shared pointer, so that nothing dangles when a bundle goes.
class Asset
{
public:
    explicit Asset(std::string name) : name(std::move(name)) {}
    virtual ~Asset() = default;

    const std::string name;
};

// A tree of objects that can be copied into the scene; see docs/content.md for its text form.
class Template : public Asset
{
public:
    // Throws with the line of anything wrong.
    Template(std::string name, const std::string& xml);
    ~Template() override;

    // Copies are named after the template, followed by "(Clone)".
    Object& instantiate(Object* parent = nullptr) const;
    // The children of the template's root, as a scene's own top objects.
    void instantiateScene() const;

private:
    struct Tree;
    std::unique_ptr<Tree> tree;
};

// A picture in memory. It goes to the GPU when it is first drawn, or earlier in a moment with time to spare.
class Texture : public Asset
{
public:
    Texture(std::string name, std::vector<unsigned char> png);
    ~Texture() override;

    static const std::vector<const Texture*>& all();

    const std::vector<unsigned char> png;
    // The renderer's copy.
    mutable std::shared_ptr<const GpuTexture> gpu;
};

// A part of a texture.
class Sprite : public Asset
{
public:
    using Asset::Asset;

    std::shared_ptr<const Texture> texture;
    // Where it lies in the texture, from 0 to 1, upper left corner first.
    Box2 uv;
    // In canvas units.
    vec2 size{0};
    // Left, top, right and bottom margins that keep their size when the sprite is stretched.
    vec4 border{0};
};

class TextAsset : public Asset
{
public:
    TextAsset(std::string name, std::string text) : Asset(std::move(name)), text(std::move(text)) {}

    const std::string text;
};

class SoundClip : public Asset
{
public:
    SoundClip(std::string name, std::vector<unsigned char> ogg, float seconds)
        : Asset(std::move(name)), ogg(std::move(ogg)), seconds(seconds)
    {
    }

    const std::vector<unsigned char> ogg;
    // Known without a sound device too.
    const float seconds;
};

} // namespace engine
