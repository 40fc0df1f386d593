#pragma once

class Army;
class Fighter;
class ModeLogicBase;

// The steps of those who march. One of each army is heard, a bomber and the ape-man, or it would be a storm.
class BattleSounds
{
public:
    // Each tick.
    void Run(const ModeLogicBase& battle);

private:
    // Once its first marcher has turned back, an army is heard running home until all of it stands.
    struct March
    {
        bool is_beakAudio = false;

        const Fighter* First(const Army& army);
    };

    // The variants are numbered from 1; a sound without any has none.
    void Step(const Fighter* fighter, const char* name, int variants, float volume);

    March player;
    March enemy;
    // All share it, so that the steps come the faster the more are heard.
    float addTime = 0;
};
