#pragma once

#include "engine/assets/Assets.h"
#include "engine/gui/Image.h"
#include "engine/gui/text/Text.h"
#include "game/ui/movements/AnimationControl.h"
#include "tests/game/GameTest.h"

// The main scene with a few objects on its canvas.
class UiTest : public GameTest
{
protected:
    void SetUp() override
    {
        GameTest::SetUp();
        Start();
    }

    // The elements of a template, as children of one object.
    static Object& Show(const std::string& elements)
    {
        return Template("probe", "<Object>" + elements + "</Object>")
            .instantiate(&World::get().root().get("Canvas/UI"));
    }
    static AnimationControl& Control() { return *AnimationControl::Instance(); }

    std::function<void()> Tell(const std::string& word)
    {
        return [this, word] { story += word + " "; };
    }

    std::string story;
};
