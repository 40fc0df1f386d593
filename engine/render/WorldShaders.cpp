/*
 * Holds the GLSL for lit solids and for flat coloured triangles, and feeds both programs from a
 * WorldView. The use methods pick a program and set what holds for the whole view; setSurface adds
 * what differs between kinds of solid. It starts from the shade that useSolid stores, so it must
 * come after it.
 */
#include "engine/render/WorldShaders.h"

namespace engine {

// Normals go through the same three rows as positions, which keeps them square to the surface only
// while the scale is even on all axes. The tint's alpha says how far it replaces the colour; the
// colour's own alpha stays, as it carries shine and glow.
static const char* const solidVertex = R"(
layout(location = 0) in vec3 at;
layout(location = 1) in vec3 normal;
layout(location = 2) in vec4 colour;
layout(location = 3) in vec4 row0;
layout(location = 4) in vec4 row1;
layout(location = 5) in vec4 row2;
layout(location = 6) in vec4 tint;
uniform mat4 toClip;
out vec3 place;
out vec3 facing;
out vec4 paint;

void main()
{
    vec4 local = vec4(at, 1);
    place = vec3(dot(row0, local), dot(row1, local), dot(row2, local));
    facing = vec3(dot(row0.xyz, normal), dot(row1.xyz, normal), dot(row2.xyz, normal));
    paint = vec4(mix(colour.rgb, tint.rgb, tint.a), colour.a);
    gl_Position = toClip * vec4(place, 1);
}
)";

// A paint alpha of 0.5 gives full shine and no glow, 0.75 half of each, and 1 only glow. Haze
// starts at a distance of 32 and is full at 120, but full glow takes just 0.4 of it, so glowing
// things stay clearer far away.
static const char* const solidFragment = R"(
in vec3 place;
in vec3 facing;
in vec4 paint;
uniform vec3 eye;
uniform vec3 light;
uniform vec3 sun;
uniform vec3 shade;
uniform vec3 haze;
uniform float mostHaze;
uniform float feet;
uniform float rimLight;
out vec4 colour;

void main()
{
    vec3 toEye = eye - place;
    float distance = length(toEye);
    toEye /= distance;
    vec3 n = normalize(facing);

    // Half-light with a soft edge gives two clear tones, as on a toy.
    float lit = smoothstep(0.28, 0.82, dot(n, light) * 0.5 + 0.5);
    vec3 c = paint.rgb * mix(shade, sun, lit);
    c *= mix(feet, 1.0, smoothstep(0.0, 0.45, place.y));

    // The alpha of the paint: up to a half it shines, above that it also glows.
    float shine = paint.a > 0.5 ? 2.0 - 2.0 * paint.a : 2.0 * paint.a;
    float glow = max(0.0, 2.0 * paint.a - 1.0);
    float mirrored = dot(n, normalize(light + toEye));
    c += shine * (0.42 * smoothstep(0.86, 0.97, mirrored) + 0.10 * smoothstep(0.55, 0.9, mirrored));

    // A pale rim separates heads in a crowd.
    float rim = 1.0 - max(dot(n, toEye), 0.0);
    c += vec3(0.55, 0.52, 0.45) * (rimLight * rim * rim * rim * (0.35 + 0.65 * max(n.y, 0.0)));
    c = mix(c, paint.rgb * 1.06, glow);

    float far = mostHaze * smoothstep(32.0, 120.0, distance);
    colour = vec4(mix(c, haze, far * (1.0 - 0.6 * glow)), 1);
}
)";

// Haze is worked out at the corners and blended between them, so a large triangle needs enough
// corners to fade evenly.
static const char* const flatVertex = R"(
layout(location = 0) in vec3 at;
layout(location = 2) in vec4 paint;
uniform mat4 toClip;
uniform vec3 sun;
uniform vec3 eye;
uniform vec3 haze;
uniform float mostHaze;
out vec4 seen;

void main()
{
    seen = vec4(mix(paint.rgb * sun, haze, mostHaze * smoothstep(32.0, 120.0, length(eye - at))), paint.a);
    gl_Position = toClip * vec4(at, 1);
}
)";

static const char* const flatFragment = R"(
in vec4 seen;
out vec4 colour;

void main()
{
    colour = seen;
}
)";

WorldShaders& WorldShaders::get()
{
    // Like the device never torn down.
    static WorldShaders* shaders = new WorldShaders;
    return *shaders;
}

WorldShaders::WorldShaders()
    : solid("solid", solidVertex, solidFragment), flat("flat", flatVertex, flatFragment)
{
}

void WorldShaders::useSolid(const WorldView& view)
{
    solid.use();
    solid.set("toClip", view.toClip);
    solid.set("eye", view.eye);
    solid.set("light", WorldLight::direction());
    solid.set("sun", view.light.sun);
    solid.set("haze", view.light.haze);
    solid.set("mostHaze", view.light.mostHaze);
    shade = view.light.shade;
}

void WorldShaders::setSurface(Surface surface)
{
    // Soft shade is pulled towards white: a red of 0.66 becomes 0.66 * 0.58 + 0.42, about 0.80.
    // Feet of 1 switch off the darkening near the ground.
    solid.set("shade", surface.soft ? shade * 0.58f + 0.42f : shade);
    solid.set("feet", surface.grounded ? 0.8f : 1.0f);
    solid.set("rimLight", surface.soft ? 0.42f : 0.55f);
}

void WorldShaders::useFlat(const WorldView& view)
{
    flat.use();
    flat.set("toClip", view.toClip);
    flat.set("eye", view.eye);
    flat.set("sun", vec3(1));
    flat.set("haze", view.light.haze);
    flat.set("mostHaze", view.light.mostHaze);
}

void WorldShaders::useSunlit(const WorldView& view)
{
    // Has to come first, since it sets the sun to white and would undo the next line.
    useFlat(view);
    flat.set("sun", view.light.sun);
}

} // namespace engine
