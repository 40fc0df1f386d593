/*
 * Compiles and links a pair of shaders into a program and sets its uniforms by name. Failure at
 * either stage throws with the driver's message, so a finished object holds a linked program.
 * Values go to the program in use, so use() must come before set().
 */
#include "engine/render/gpu/Shader.h"

#include <stdexcept>

#include <GLES3/gl3.h>
#include <glm/gtc/type_ptr.hpp>

namespace engine {

static GLuint compile(GLenum kind, const std::string& name, const std::string& source)
{
    // The version has to be the very first line, so sources must not bring their own. The #line
    // makes the driver count from the first line of the source in its messages.
    const std::string head = "#version 300 es\nprecision highp float;\nprecision highp int;\n#line 1\n";
    const char* parts[] = {head.c_str(), source.c_str()};
    const GLuint shader = glCreateShader(kind);
    glShaderSource(shader, 2, parts, nullptr);
    glCompileShader(shader);

    GLint fine = 0;
    glGetShaderiv(shader, GL_COMPILE_STATUS, &fine);
    if (fine)
        return shader;

    char words[2000] = "";
    glGetShaderInfoLog(shader, sizeof words, nullptr, words);
    glDeleteShader(shader);
    throw std::runtime_error("shader " + name + (kind == GL_VERTEX_SHADER ? ", vertex: " : ", fragment: ") +
                             words);
}

Shader::Shader(const std::string& name, const std::string& vertex, const std::string& fragment)
{
    const GLuint first = compile(GL_VERTEX_SHADER, name, vertex);
    const GLuint second = compile(GL_FRAGMENT_SHADER, name, fragment);
    program = glCreateProgram();
    glAttachShader(program, first);
    glAttachShader(program, second);
    glLinkProgram(program);
    // An attached shader is just marked here and lives on until its program is deleted.
    glDeleteShader(first);
    glDeleteShader(second);

    GLint fine = 0;
    glGetProgramiv(program, GL_LINK_STATUS, &fine);
    if (fine)
        return;

    char words[2000] = "";
    glGetProgramInfoLog(program, sizeof words, nullptr, words);
    // A constructor that throws gets no destructor call, so the program is deleted by hand.
    glDeleteProgram(program);
    throw std::runtime_error("shader " + name + ": " + words);
}

Shader::~Shader()
{
    glDeleteProgram(program);
}

void Shader::use() const
{
    glUseProgram(program);
}

int Shader::location(const char* uniform)
{
    const auto known = locations.find(uniform);
    if (known != locations.end())
        return known->second;
    // Asks the driver once per name. For an unknown uniform it keeps -1, which OpenGL ignores when
    // a value is set.
    return locations[uniform] = glGetUniformLocation(program, uniform);
}

void Shader::set(const char* uniform, int value)
{
    glUniform1i(location(uniform), value);
}

void Shader::set(const char* uniform, float value)
{
    glUniform1f(location(uniform), value);
}

void Shader::set(const char* uniform, vec2 value)
{
    glUniform2fv(location(uniform), 1, glm::value_ptr(value));
}

void Shader::set(const char* uniform, vec3 value)
{
    glUniform3fv(location(uniform), 1, glm::value_ptr(value));
}

void Shader::set(const char* uniform, const mat4& value)
{
    // Not transposed, as glm and OpenGL both store columns one after the other.
    glUniformMatrix4fv(location(uniform), 1, GL_FALSE, glm::value_ptr(value));
}

} // namespace engine
