#pragma once

#include <string>
#include <vector>

#include "engine/core/Handle.h"

namespace engine {
class Object;
}

// Heroes of all armies stand on the road behind the hub; the marchers go round them.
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
        std::string clip;

        template <class Visit> void Members(Visit visit)
        {
            visit("army", army);
            visit("x", x);
            visit("z", z);
            visit("turn", turn);
            visit("size", size);
            visit("clip", clip);
        }
    };

private:
    struct Hero
    {
        Post post;
        std::string model;
        engine::Handle<engine::Object> figure;
    };

    void Station(Hero& hero);

    engine::Handle<engine::Object> camp;
    std::vector<Hero> heroes;
};
