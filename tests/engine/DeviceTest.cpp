/*
 * Compiles a good and a faulty shader and checks that the error names the shader, its stage and
 * the line.
 */
#include "tests/Common.h"

#include "engine/render/Device.h"
#include "engine/render/Shader.h"

TEST(Device, NamesTheFaultOfAShader)
{
    Device::get();
    const std::string vertex = "void main()\n{\n    gl_Position = vec4(0);\n}\n";
    EXPECT_NO_THROW(Shader("fine", vertex, "out vec4 c; void main() { c = vec4(1); }"));
    try {
        Shader("broken", vertex, "out vec4 c;\nvoid main()\n{\n    c = vec3(1);\n}\n");
        FAIL();
    } catch (const std::runtime_error& e) {
        const std::string words = e.what();
        // The vec3 assigned to a vec4 is in the fourth line of the fragment source as written
        // above.
        EXPECT_NE(words.find("broken, fragment: 0:4"), std::string::npos) << words;
    }
}
