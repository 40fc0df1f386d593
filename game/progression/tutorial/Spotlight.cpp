/*
 * Lays a tutorial button over a control of the game, follows it each frame and switches the
 * button's parts by the look asked for.
 */
#include "game/progression/tutorial/Spotlight.h"

#include "game/app/panels/UIBase.h"
#include "game/ui/InputArea.h"

void Follower::lateUpdate(float)
{
    if (leader)
        object().setWorldPosition(leader->worldPosition());
}

Spotlight::Spotlight(UIBase& panel, const std::string& path, const Object& control,
                     std::function<void()> tapped)
    : overlay(panel.resource->get(path)), speech(panel.resource->get(path + "Speech"))
{
    overlay.add<Follower>(control);
    InputArea::AttachGUIOnClick(panel, path, std::move(tapped));
}

void Spotlight::Show(Look look) const
{
    overlay.setActive(look != Look::Off);
    // Relies on the order of Look: Pointing and Teaching pass, Off and Unseen don't.
    overlay.get("TutorialTips").setActive(look >= Look::Pointing);
    overlay.get("Dark").setActive(look == Look::Teaching);
    speech.setActive(look == Look::Teaching);
}
