#pragma once

#include <functional>
#include <map>
#include <memory>
#include <string>

#include "engine/scene/Component.h"

namespace engine {

// The components that templates can name. <image sprite="coin"/> inside an element gives that object a
// component; <Image name="Coin" sprite="coin"/> is a new object that has one.
class Elements
{
public:
    using Maker = std::function<std::unique_ptr<Component>()>;

    static Elements& get();

    template <class T> void add(const std::string& name)
    {
        makers[name] = [] { return std::make_unique<T>(); };
    }
    // Nothing for a name that no component has.
    const Maker* find(const std::string& name) const;

private:
    std::map<std::string, Maker> makers;
};

} // namespace engine
