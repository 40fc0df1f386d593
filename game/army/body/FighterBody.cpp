/*
 * Ties a pooled body to its fighter and wipes off the traces of his use when it goes back, so that
 * the next fighter finds it in its starting state.
 */
#include "game/army/body/FighterBody.h"

#include "engine/anim/Animator.h"
#include "engine/field/Agent.h"
#include "engine/render/models/ModelView.h"
#include "game/army/hits/AnimationEvent.h"
#include "game/army/hits/TriggerEnter.h"

void FighterBody::Bind(Fighter* fighter)
{
    object().get<AnimationEvent>("").setMessage(fighter);
    object().get<TriggerEnter>("").setMessage(fighter);
}

void FighterBody::onMessage(std::string_view message)
{
    if (message != "OnUnSpawn")
        return;
    Bind(nullptr);
    Object& body = object();
    body.get<Agent>("").setEnabled(false);
    Animator& animator = body.get<Animator>("");
    animator.setEnabled(true);
    animator.speed = 1;
    ModelView& model = body.get<ModelView>("mode");
    // Undoes what a death does to the model: its fade, its pale veil and its sinking.
    model.fade = 0;
    model.veil = Colour(0);
    model.object().setPosition(vec3(0));
    // Only "mode" stays active, so effects that were still showing go out and a hidden model comes
    // back.
    for (size_t i = 0; i < body.childCount(); ++i)
        body.child(i).setActive(body.child(i).name() == "mode");
}
