#pragma once

#include <string>

#include "engine/core/Math.h"

// The game's sounds by their names, unless the player has muted them, and its music.
class GameAudio
{
public:
    // Heard everywhere the same: buttons, rewards.
    static void PlayAudio(const std::string& name);
    // Heard from a place of the battlefield.
    static void PlayAudio(const std::string& name, engine::vec3 position, float volume);

    // The main camera's music changes and swells up. Nothing happens to one that is already playing.
    static void PlayMusic(const std::string& name);
    // Pauses the main camera's music, and goes on with it.
    static void CamreaAudioContro(bool isMute);
};
