/*
 * Passes a tick, a screen size or a picture's file straight to the engine, and answers "ok" for
 * the picture.
 */
#include "game/main/script/ScriptViewer.h"

#include "engine/Engine.h"
#include "engine/platform/Screen.h"
#include "engine/render/Picture.h"

void ScriptViewer::tick()
{
    engine::step();
}

void ScriptViewer::setScreen(int width, int height)
{
    engine::Screen::get().setSize(width, height);
}

std::string ScriptViewer::picture(const std::string& file)
{
    engine::picture::save(file);
    return "ok";
}
