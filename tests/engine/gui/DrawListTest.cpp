/*
 * Lays out small scenes from markup, lets buildDrawList turn the canvas into vertices, indices and
 * batches, and checks those numbers without drawing a pixel. The fixture keeps one list that
 * draw() fills anew, so a test can change the scene, draw again and compare. An uncut picture
 * takes four vertices, the first at its upper left corner and the third at its lower right one.
 */
#include "tests/engine/gui/CanvasTest.h"

#include "engine/gui/DrawList.h"

class DrawLists : public CanvasTest
{
protected:
    void draw() { buildDrawList(Canvas::get().object(), list); }

    vec2 place(size_t vertex) const { return glm::round(list.vertices[vertex].position); }
    vec2 corner(size_t index) const { return list.vertices[list.indices[index]].position; }
    // Adds up half the cross product of two sides of each triangle. The absolute value makes the
    // winding irrelevant, but triangles that overlap would count twice.
    float area() const
    {
        float sum = 0;
        for (size_t i = 0; i < list.indices.size(); i += 3) {
            const vec2 a = corner(i + 1) - corner(i);
            const vec2 b = corner(i + 2) - corner(i);
            sum += std::abs(a.x * b.y - a.y * b.x) / 2;
        }
        return sum;
    }

    DrawList list;
};

TEST_F(DrawLists, ShowWhatCanBeSeenFromBackToFront)
{
    // Two pictures survive. The others are inactive, scaled to nothing on at least one axis, fully
    // clear by colour or group, or to the right of the 1080 units of the canvas.
    show(R"(
        <Image name="Back" colour="#FF0000" box="100 100 200 100"/>
        <Image active="no"/> <Image scale="0"/> <Image scale="1 0 1"/> <Image colour="#FFFFFF00"/>
        <Image box="2000 100 200 100"/>
        <Object><group alpha="0"/><Image/></Object>
        <Object scale="2" box="400 400 200 200"><group alpha="0.5"/><Image colour="#00FF0080" box="0 0 200 100"/></Object>)");
    draw();
    ASSERT_EQ(list.vertices.size(), 8u);
    EXPECT_EQ(place(0), vec2(100, 100));
    EXPECT_EQ(list.vertices[0].colour, 0xFF0000FFu);
    // Scale works from the centre: the box from 400 to 600 has its centre at 500 and doubles to
    // 300 to 700, so the picture of 200 x 100 in it covers 400 x 200.
    EXPECT_EQ(place(4), vec2(300, 300));
    EXPECT_EQ(place(6), vec2(700, 500));
    // Markup gives red first and alpha last, the vertex holds alpha in its highest byte. The group
    // halves 0x80 to 0x40.
    EXPECT_EQ(list.vertices[4].colour, 0x4000FF00u);
    EXPECT_EQ(list.batches.size(), 1u);

    at("Back").toFront();
    draw();
    EXPECT_EQ(list.vertices[4].colour, 0xFF0000FFu);
}

TEST_F(DrawLists, CutPicturesToTheirFill)
{
    for (const char* way : {"right", "up", "clock"})
        for (const char* part : {"0", "0.1", "0.25", "0.5", "0.8", "1"}) {
            show("<Image box=\"100 100 200 200\" fill=\"" + std::string(part) + "\" fill-way=\"" + way +
                 "\"/>");
            draw();
            // Equal parts of a square's angle are equal parts of its area only at its corners and sides.
            const bool isExact = way != std::string("clock") || std::fmod(std::atof(part), 0.25) == 0;
            // An angle of 36 degrees from the middle of a side covers 100 * 100 * tan(36) / 2,
            // about 3633 and not 4000, hence the wide margin for the clock.
            EXPECT_NEAR(area(), 40000 * std::atof(part), isExact ? 1 : 1000) << way << " " << part;
            World::get().clearScene();
            step();
        }
}

TEST_F(DrawLists, ClipWhatScrolls)
{
    // The outer window ends at y 600. The first picture spans 500 to 700 and is cut by the clip,
    // the second starts at 700 and gets no indices. The inner window would reach x 900, but its
    // clip is also held by the outer one's 600.
    show(R"(
        <Object box="100 100 500 500"><scroll/>
            <Object name="Content" box="0 0 500 2000">
                <Image box="0 400 500 200"/>
                <Image box="0 600 500 200"/>
                <Object box="0 0 800 100"><scroll way="horizontal"/><Image name="Content"/></Object>
            </Object>
        </Object>
        <Image box="0 0 10 10"/>)");
    draw();
    ASSERT_EQ(list.batches.size(), 3u);
    EXPECT_EQ(list.batches[0].clip.max, vec2(600, 600));
    EXPECT_EQ(list.batches[0].indexCount, 6u);
    EXPECT_EQ(list.batches[1].clip.max, vec2(600, 200));
    // After the windows the clip must return to the whole canvas.
    EXPECT_EQ(list.batches[2].clip.max, vec2(1080, 1920));
}

TEST_F(DrawLists, PushTheFaceOfAButtonDown)
{
    show(R"(<Button name="Go" box="100 100 400 140"><Image box="0 0 50 50"/></Button>)");
    press(centre("Go"));
    wait(0.1f);
    draw();
    EXPECT_EQ(place(0), vec2(100, 106));
    // The last four vertices belong to the picture inside the button, which is drawn after the
    // face.
    EXPECT_EQ(place(list.vertices.size() - 4), vec2(100, 106)) << "what stands on it moves with it";
    release();
    wait(0.2f);
    draw();
    EXPECT_EQ(place(0), vec2(100, 100));
}
