/*
 * Gives scene tests a way to let ticks pass; the step after clearing completes the cleanup.
 */
#pragma once

#include "engine/Engine.h"

// Leaves an empty scene behind.
class SceneTest : public testing::Test
{
protected:
    void TearDown() override
    {
        World::get().clearScene();
        step();
    }

    static void run(int ticks)
    {
        for (int i = 0; i < ticks; ++i)
            step();
    }
};
