#pragma once

#include <memory>

#include "engine/assets/Model.h"
#include "engine/core/Clock.h"
#include "engine/scene/Component.h"

namespace engine {

class Animator;

// Shows a model at the place of its object, in the pose of the nearest animator from there upwards.
class ModelView : public Component
{
public:
    ModelView();
    ~ModelView() override;

    // Without a name it wears the first look. Throws for one that the model lacks.
    void show(std::shared_ptr<const Model> model, std::string_view look = {});
    // A figure that is missing wears nothing.
    void wear(std::string_view look);
    // Nothing when the figure is damaged.
    const std::shared_ptr<const Model>& model() const { return shown; }
    int look() const { return worn; }
    // Those of its look.
    const Palette& colours() const;

    // From 0 to 1 it falls apart into bricks until nothing is left.
    float fade = 0;
    // It turns pale for a moment, as somebody who was hit; 1 is white. Blow upon blow it flickers.
    void flash(float paleness);
    // Covers its own colours as far as the alpha says, whenever no flash does.
    Colour veil{0};
    Colour tint() const;

    // For drawing: the same for all joints. Goes softly from one clip to the next and lets figures that
    // stand or walk together do so out of step.
    std::vector<mat4> drawnPlaces();

    void read(const pugi::xml_node& node) override;

    static const std::vector<ModelView*>& all();

private:
    const Animator* animator() const;

    std::shared_ptr<const Model> shown;
    int worn = 0;

    const float outOfStep;
    double flashed = -1;
    float paleness = 0;
    const Clip* drawnClip = nullptr;
    double clipStart = 0;
    double lastDrawn = -1;
    Pose drawnPose;
    Pose poseBefore;
};

} // namespace engine
