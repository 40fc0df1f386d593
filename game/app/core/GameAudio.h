#pragma once

#include <string>

#include "engine/core/Math.h"

// The game's sounds by their names, unless the player has muted them, and its music.
class GameAudio
{
public:
    // Long sounds take long to decode, and would be late when they are first heard.
    static void ReadAhead();

    // Heard everywhere the same: buttons, rewards.
    static void PlayAudio(const std::string& name);
    // The same, but it begins softly: banners.
    static void FadeIn(const std::string& name);
    // The same, but at full volume, and over and over for that long in game time.
    static void PlayAudioxunhuan(const std::string& name, float seconds);
    static void PlayCheer() { PlayAudioxunhuan("soure_shenglinahan", 1.35f); }
    static void PlayClick();
    // For buttons that are tapped in bursts: none within a second of the last click.
    static void PlaySingleClick();
    // Heard from a place of the battlefield.
    static void PlayAudio(const std::string& name, engine::vec3 position, float volume);
    // Part of the battlefield's noise, but heard wherever the player looks.
    static void PlayAtCamera(const std::string& name);

    // The main camera's music begins anew and swells up.
    static void PlayMusic(const std::string& name);
    // Pauses the main camera's music, and goes on with it.
    static void CamreaAudioContro(bool isMute);
};
