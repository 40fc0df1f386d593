/*
 * Uploads a whole DrawList in one go and then draws it batch by batch, each batch cut to its clip
 * and painted by the program that its paint selects. The constructor compiles those programs and
 * records the vertex layout, and copyGlyphs brings the glyph texture up to date before the first
 * batch needs it. Colours are premultiplied from the vertex program on, which the blend function
 * relies on. Blending stays on afterwards, while depth test, stencil test and culling stay off.
 */
#include "engine/render/GuiDrawer.h"

#include <cstddef>

#include <GLES3/gl3.h>

#include "engine/gui/text/GlyphPage.h"
#include "engine/render/gpu/GpuTexture.h"

namespace engine {

// Positions count downwards from the top, clip space upwards, so y is flipped: on a canvas 1000
// high, 0 becomes 1 and 1000 becomes -1. Vertex colours come with plain alpha and are
// premultiplied here.
static const char* const vertexProgram = R"(
layout(location = 0) in vec2 position;
layout(location = 1) in vec2 uv;
layout(location = 2) in vec4 colour;
uniform vec2 canvas;
out vec2 at;
out vec4 tint;

void main()
{
    gl_Position = vec4(position.x / canvas.x * 2.0 - 1.0, 1.0 - position.y / canvas.y * 2.0, 0.0, 1.0);
    at = uv;
    tint = vec4(colour.rgb * colour.a, colour.a);
}
)";

// Each paint has a program of its own. Without a GPU, every pixel would run through all branches of a shared
// one.
static Shader shaderOf(const std::string& paint)
{
    // In grey, the sum of the strongest and weakest channel counts double, so a pixel of 0.5
    // becomes 0.68, 0.645, 0.59, slightly warm. The limit to alpha keeps the result valid as a
    // premultiplied colour.
    const std::string head = R"(
in vec2 at;
in vec4 tint;
uniform sampler2D picture;
uniform sampler2D glyphs;
out vec4 result;

vec4 grey(vec4 pixel)
{
    float strongest = max(max(pixel.r, pixel.g), pixel.b);
    float weakest = min(min(pixel.r, pixel.g), pixel.b);
    return vec4(min((strongest + weakest) * vec3(0.68, 0.645, 0.59), pixel.a), pixel.a);
}
)";
    // The paint may be a vec4 or a single number. A number scales all four channels, which is
    // right for the coverage of a glyph because the tint is premultiplied.
    return Shader("interface", vertexProgram, head + "void main() { result = tint * " + paint + "; }");
}

// draw picks a program by the number of the paint, so this order has to follow the enum.
GuiDrawer::GuiDrawer()
    : shaders{shaderOf("1.0"), shaderOf("texture(picture, at)"), shaderOf("grey(texture(picture, at))"),
              shaderOf("texture(glyphs, at).r")}
{
    glGenVertexArrays(1, &layout);
    glGenBuffers(1, &vertices);
    glGenBuffers(1, &indices);
    glBindVertexArray(layout);
    glBindBuffer(GL_ARRAY_BUFFER, vertices);
    // This binding is stored in the vertex array, so draw gets the index buffer back by binding
    // the layout alone.
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, indices);

    using Vertex = DrawList::Vertex;
    const auto offset = [](size_t bytes) { return reinterpret_cast<const void*>(bytes); };
    glVertexAttribPointer(0, 2, GL_FLOAT, GL_FALSE, sizeof(Vertex), offset(offsetof(Vertex, position)));
    glVertexAttribPointer(1, 2, GL_FLOAT, GL_FALSE, sizeof(Vertex), offset(offsetof(Vertex, uv)));
    // Normalised: a byte of 255 reaches the program as 1.0.
    glVertexAttribPointer(2, 4, GL_UNSIGNED_BYTE, GL_TRUE, sizeof(Vertex), offset(offsetof(Vertex, colour)));
    for (int i = 0; i < 3; ++i)
        glEnableVertexAttribArray(i);
    glBindVertexArray(0);
}

GuiDrawer::~GuiDrawer()
{
    glDeleteVertexArrays(1, &layout);
    glDeleteBuffers(1, &vertices);
    glDeleteBuffers(1, &indices);
    glDeleteTextures(1, &glyphs);
}

void GuiDrawer::copyGlyphs(const GlyphPage& page)
{
    // Unit 1 is the one that draw gives to the glyphs sampler. The texture stays bound there, also
    // when no row has changed.
    glActiveTexture(GL_TEXTURE1);
    if (!glyphs) {
        glGenTextures(1, &glyphs);
        glBindTexture(GL_TEXTURE_2D, glyphs);
        glTexStorage2D(GL_TEXTURE_2D, 1, GL_R8, GlyphPage::width, GlyphPage::height);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
    }
    glBindTexture(GL_TEXTURE_2D, glyphs);
    const int first = page.firstChanged();
    // The last row is exclusive: 10 and 14 stand for the four rows 10 to 13.
    const int rows = page.lastChanged() - first;
    if (rows <= 0)
        return;
    // Rows of one byte per pixel are packed; the default alignment of 4 would misread any width
    // that 4 doesn't divide.
    glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
    glTexSubImage2D(GL_TEXTURE_2D, 0, 0, first, GlyphPage::width, rows, GL_RED, GL_UNSIGNED_BYTE,
                    page.row(first));
    page.markCopied();
}

void GuiDrawer::draw(const DrawList& list, vec2 canvas, glm::ivec2 corner, glm::ivec2 size)
{
    if (list.indices.empty())
        return;
    if (list.glyphs)
        copyGlyphs(*list.glyphs);

    glBindVertexArray(layout);
    glBindBuffer(GL_ARRAY_BUFFER, vertices);
    glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(list.vertices.size() * sizeof list.vertices[0]),
                 list.vertices.data(), GL_STREAM_DRAW);
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, GLsizeiptr(list.indices.size() * sizeof list.indices[0]),
                 list.indices.data(), GL_STREAM_DRAW);

    glViewport(corner.x, corner.y, size.x, size.y);
    glDisable(GL_DEPTH_TEST);
    glDisable(GL_STENCIL_TEST);
    glDisable(GL_CULL_FACE);
    glEnable(GL_BLEND);
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    glEnable(GL_SCISSOR_TEST);
    for (Shader& shader : shaders) {
        shader.use();
        shader.set("canvas", canvas);
        shader.set("picture", 0);
        shader.set("glyphs", 1);
    }

    const vec2 scale = vec2(size) / canvas;
    for (const DrawList::Batch& batch : list.batches) {
        // Rounded outwards, so that no partly covered pixel is lost: at a scale of 0.5, a clip
        // from 101 to 203 becomes 50 to 102. As high is never below low, the scissor gets no
        // negative size, which OpenGL would refuse.
        const glm::ivec2 low =
            glm::clamp(glm::ivec2(glm::floor(batch.clip.min * scale)), glm::ivec2(0), size);
        const glm::ivec2 high = glm::clamp(glm::ivec2(glm::ceil(batch.clip.max * scale)), low, size);
        // The scissor counts from below: in a place 800 high, a clip from 100 to 300 begins at
        // 500.
        glScissor(corner.x + low.x, corner.y + size.y - high.y, high.x - low.x, high.y - low.y);
        shaders[size_t(batch.paint)].use();
        if (batch.texture)
            GpuTexture::of(*batch.texture, scale.x).bind(0);
        glDrawElements(GL_TRIANGLES, GLsizei(batch.indexCount), GL_UNSIGNED_INT,
                       reinterpret_cast<const void*>(batch.firstIndex * sizeof list.indices[0]));
    }
    glDisable(GL_SCISSOR_TEST);
    glBindVertexArray(0);
}

} // namespace engine
