#pragma once

#include <string>
#include <vector>

#include "engine/core/Handle.h"

namespace engine {
class Object;
}

// One hero of each army stands in the camp behind the hub, beside the marchers' lane.
class HubCamp
{
public:
    HubCamp();

    // Each wears what his army has reached by now.
    void Show();
    void Hide();

    struct Post
    {
        int army = 0;
        float x = 0;
        float z = 0;
        float turn = 0;
        float size = 1;
    };

private:
    struct Hero
    {
        Post post;
        std::string model;
        engine::Handle<engine::Object> figure;
    };

    std::vector<Hero> heroes;
};
