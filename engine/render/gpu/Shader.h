#pragma once

#include <map>
#include <string>

#include "engine/core/Math.h"

namespace engine {

// A vertex and a fragment program in GLSL ES 3.00, without the version and precision lines.
class Shader
{
public:
    // Throws with the name, the line and the compiler's words when a program is wrong.
    Shader(const std::string& name, const std::string& vertex, const std::string& fragment);
    ~Shader();
    Shader(const Shader&) = delete;
    Shader& operator=(const Shader&) = delete;

    // Draws with it from now on. Its values can only be set while it is in use.
    void use() const;

    void set(const char* uniform, int value);
    void set(const char* uniform, float value);
    void set(const char* uniform, vec2 value);
    void set(const char* uniform, vec3 value);
    void set(const char* uniform, const mat4& value);

private:
    int location(const char* uniform);

    unsigned program = 0;
    std::map<std::string, int, std::less<>> locations;
};

} // namespace engine
