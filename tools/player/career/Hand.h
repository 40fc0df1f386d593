#pragma once

#include <functional>
#include <string>

#include "game/main/script/ScriptHand.h"

class Diary;
struct Options;

// Touches only what a person could: what shows, with nothing over it. It also answers the windows that get in
// its way.
class Hand
{
public:
    // step runs one tick of the game.
    Hand(const Options& options, Diary& diary, const std::function<void()>& step);

    static bool Sees(const std::string& path) { return ScriptHand::isShown(path); }
    static bool Reaches(const std::string& path);

    // Whether it was in reach.
    bool TryTap(const std::string& path);
    // The same for a button that asks for a video, which he sees to its end; unless he watches none.
    bool TryVideo(const std::string& path);
    void Drag(const std::string& from, const std::string& to);
    // Does what a glove shows, if one comes soon.
    void Obey();
    void Wait(float seconds);

    // Answers windows until it is so. Throws when that never happens: the game has a dead end.
    void Await(const std::string& what, const std::function<bool()>& isSo);
    void AwaitReach(const std::string& path);
    // As soon as he can, and then he looks at what it has done.
    void Press(const std::string& path);
    // As often as it takes to have the goal in reach: a window that opens under the finger takes the tap.
    void PressFor(const std::string& path, const std::string& goal);

private:
    bool AnswerWindow();
    void Tell(const std::string& deed) const;

    const Options& options;
    Diary& diary;
    std::function<void()> step;
    ScriptHand finger;
};
