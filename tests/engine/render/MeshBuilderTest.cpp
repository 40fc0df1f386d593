/*
 * Builds meshes from one-line descriptions and judges them by bounds, signed volume and number of
 * triangles, so no GL is needed. The volume does double work: it shows that a shape is filled as
 * expected and that its triangles face outwards. The number given to MeshBuilder sets how fine the
 * mesh is, 1 for the tests of shape and 0.5 for the coarse one.
 */
#include "tests/Common.h"

#include "engine/render/models/MeshBuilder.h"

namespace {

struct Shape
{
    const char* text;
    vec3 low;
    vec3 high;
};

const Palette colours{{"red", {1, 0, 0, 0}}, {"blue", {0, 0, 1, 0}}};

// Six times the room inside; negative when triangles show their back.
float volume(const MeshBuilder& mesh)
{
    // Each triangle forms a tetrahedron with the origin, and the triple product is six times its
    // signed volume. The parts outside a closed mesh cancel out, so the sum doesn't depend on
    // where the mesh stands.
    float sum = 0;
    for (size_t i = 0; i < mesh.indices.size(); i += 3) {
        const vec3 a = mesh.vertices[mesh.indices[i]].at, b = mesh.vertices[mesh.indices[i + 1]].at,
                   c = mesh.vertices[mesh.indices[i + 2]].at;
        sum += glm::dot(a, glm::cross(b, c));
    }
    return sum / 6;
}

} // namespace

TEST(MeshBuilder, ShapesAreClosedAndAsLargeAsToldAlsoInAMirror)
{
    // Ball and box are told their full widths, so "ball 2 4 6" reaches from -1 to 1 in x. Cone and
    // gem stand on y 0, while the first three and the capsule are centred.
    const Shape shapes[] = {
        {"ball 2 4 6", {-1, -2, -3}, {1, 2, 3}},
        {"box 2 4 6 .3", {-1, -2, -3}, {1, 2, 3}},
        {"cyl 1 .5 4 .1", {-1, -2, -1}, {1, 2, 1}},
        {"cone 1 3", {-1, 0, -1}, {1, 3, 1}},
        {"caps .5 4", {-0.5f, -2, -0.5f}, {0.5f, 2, 0.5f}},
        {"gem 1 4", {-1, 0, -1}, {1, 4, 1}},
        {"lathe 0,0 1,0 1,2,blue 0,2", {-1, 0, -1}, {1, 2, 1}},
    };
    for (const Shape& shape : shapes)
        for (const float side : {1.0f, -1.0f}) {
            MeshBuilder mesh(1);
            // Mirroring x turns the winding round, so the builder has to turn it back for the
            // volume to stay positive. The shapes are symmetrical, which keeps the expected bounds
            // the same.
            mesh.add(shape.text, "red", colours, glm::scale(mat4(1), {side, 1, 1}));
            vec3 low(99), high(-99);
            for (const MeshVertex& vertex : mesh.vertices) {
                low = glm::min(low, vertex.at);
                high = glm::max(high, vertex.at);
            }
            // Corners of round shapes needn't point along an axis.
            const vec3 size = shape.high - shape.low, slack = size * 0.08f;
            EXPECT_TRUE(glm::all(glm::lessThan(glm::abs(low - shape.low), slack))) << shape.text;
            EXPECT_TRUE(glm::all(glm::lessThan(glm::abs(high - shape.high), slack))) << shape.text;
            // Even a perfect cone fills just pi / 12, about 0.26, of its box, so 0.2 leaves a
            // little room for flat sides.
            EXPECT_GT(volume(mesh), 0.2f * size.x * size.y * size.z) << shape.text;
        }
}

TEST(MeshBuilder, ACoarseMeshLosesSlightBendsButNoColourAndNoThinRod)
{
    const auto triangles = [](const char* shape) {
        MeshBuilder mesh(0.5f);
        mesh.add(shape, "red", colours, mat4(1));
        EXPECT_GT(volume(mesh), 0) << shape;
        return mesh.indices.size() / 3;
    };
    const size_t straight = triangles("lathe 0,0 .3,0 .3,1 0,1");
    // A bend of .01 is dropped and one of .1 is kept. A point on the straight line stays if the
    // colour changes there.
    EXPECT_EQ(triangles("lathe 0,0 .3,0 .31,.5 .3,1 0,1"), straight);
    EXPECT_GT(triangles("lathe 0,0 .3,0 .4,.5 .3,1 0,1"), straight);
    EXPECT_GT(triangles("lathe 0,0 .3,0 .3,.5,blue .3,1 0,1"), straight);
    // The thin rod gets as many triangles as one eight times as thick, so it doesn't vanish.
    EXPECT_EQ(triangles("cyl .005 .005 1"), triangles("cyl .04 .04 1"));
}

TEST(MeshBuilder, NamesWhatItDoesNotKnow)
{
    // An unknown name throws wherever it stands: as the shape, as the colour passed in, or at a
    // point of a lathe.
    MeshBuilder mesh(1);
    EXPECT_THROW(mesh.add("blob 1 2 3", "red", colours, mat4(1)), std::runtime_error);
    EXPECT_THROW(mesh.add("ball 1 1 1", "green", colours, mat4(1)), std::runtime_error);
    EXPECT_THROW(mesh.add("lathe 0,0,green 1,1", "", colours, mat4(1)), std::runtime_error);
}
