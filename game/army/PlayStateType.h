#pragma once

// What a fighter is doing.
enum class PlayStateType
{
    // Strikes at its target.
    attack,
    // Stands ready: waits until it may strike again, or for a foe to come nearer.
    graud,
    // Stands in its place.
    sit,
    death,
    // On its way to a target or to its place.
    charge,
    win,
    // Flung away by a blast.
    blowUp,
    // Knocked back by a strike.
    beatBack,
    // Runs a foe down. Bosses do their idle show in it.
    crash,
    // Its special attack.
    runAttack,
    // Its headquarters is falling.
    failed,
    // For a while: stunned, fleeing home in fear, or unable to cast.
    vertigo,
    runAway,
    silent,
};
