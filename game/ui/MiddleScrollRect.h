#pragma once

#include "engine/gui/controls/ScrollView.h"

// The surface behind everything else on which a finger moves the battle's camera. The camera reads the place
// of the content: y is 0 at the upper stop and grows to the travel at the lower one.
class MiddleScrollRect : public engine::ScrollView
{
public:
    // The main scene's; nothing before that scene.
    static MiddleScrollRect* Instance() { return instance.get(); }

    // Whether the content springs back from beyond its ends, or stops there at once.
    static void Change(bool isDrag);

    void read(const pugi::xml_node& node) override;
    void wake() override;

private:
    static inline engine::Handle<MiddleScrollRect> instance;

    float travel = 0;
};
