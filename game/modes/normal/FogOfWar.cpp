/*
 * Lays rows of clouds over the field and, each tick, shrinks those near the explorers and lets the
 * others grow back. Run first notes where the explorers are, since Density measures from these
 * places, both for the clouds and for the tracked monsters. A monster's visibility follows the
 * density at his own place, not the size of the clouds, so it changes at once while they take time
 * to drift.
 */
#include "game/modes/normal/FogOfWar.h"

#include "engine/scene/Object.h"
#include "game/army/Army.h"
#include "game/army/Fighter.h"
#include "game/army/stage/Battle.h"
#include "game/army/stage/BattlePrefab.h"

namespace {

// Clouds lie in rows across the field, each row between those of the one before.
constexpr float firstRow = 33;
constexpr int rows = 27;
constexpr int columns = 5;
constexpr float rowStep = 2;
constexpr float columnStep = 2.4f;

// Nobody is shot at by somebody whom he can't see.
constexpr float clearRadius = 6.5f;
constexpr float thickRadius = 8.5f;
constexpr float hidingDensity = 0.6f;
// Of a cloud's size, each second.
constexpr float drift = 2;

constexpr int colours = 5;
constexpr int levelsPerColour = 5;

} // namespace

FogOfWar::FogOfWar(const Army& explorers, const Army& tracked) : explorers(explorers), tracked(tracked)
{
    // The colour changes every five levels and starts over after 25: levels 1 to 5 have colour 0,
    // and so have 26 to 30.
    const std::string look = std::to_string((explorers.battle.level.number - 1) / levelsPerColour % colours);
    Random& random = Random::decoration();
    for (int row = 0; row < rows; ++row) {
        const int count = columns + row % 2;
        for (int column = 0; column < count; ++column) {
            // Rows of five and six take turns, both centred on x = 0: from -4.8 to 4.8, then from
            // -6 to 6. That puts each cloud between two of the next row.
            const float x = columnStep * (float(column) - float(count - 1) / 2);
            const vec3 place(x, 0, firstRow + rowStep * float(row));
            Object& object = spawnPrefab("fogofwar" + look, place);
            object.setAngles({0, random.range(0.0f, 360.0f), 0});
            clouds.push_back({&object, place, random.range(0.9f, 1.2f)});
            object.setScale(clouds.back().size);
            object.get("mode").setActive(true);
        }
    }
}

float FogOfWar::Density(vec3 place) const
{
    // Starting at the thick radius makes the fog whole where no light is near, or when there are
    // none. Squares are compared, so one root is enough.
    float nearest = thickRadius * thickRadius;
    for (const vec3 light : lights)
        nearest = std::min(nearest, dot(light - place, light - place));
    return glm::smoothstep(clearRadius, thickRadius, std::sqrt(nearest));
}

void FogOfWar::Run(float SecTime)
{
    lights.clear();
    for (const auto& fighter : explorers.fighters)
        lights.push_back(fighter->GetPos());

    for (Cloud& cloud : clouds) {
        // A cloud goes from whole to nothing in half a second at the quickest. The last step is
        // just what remains, so a share ends at exactly 0 and the cloud is switched off.
        const float step = std::clamp(Density(cloud.place) - cloud.share, -drift * SecTime, drift * SecTime);
        if (step == 0)
            continue;
        cloud.share += step;
        cloud.object->setScale(cloud.size * cloud.share);
        cloud.object->get("mode").setActive(cloud.share > 0);
    }
    for (const auto& monster : tracked.fighters) {
        const vec3 place = monster->GetPos();
        // The density reaches 0.6 about 7.6 from the nearest explorer; monsters beyond that are
        // hidden. Before the first row there is no fog, so they are shown there at any distance.
        monster->Show("mode", place.z < firstRow || Density(place) < hidingDensity);
    }
}
