#pragma once

class Army;
class Fighter;

// Whom a fighter goes for. An army spreads over its foes and their fences: the nearest is best, unless many
// others are after it already.
class TargetChoice
{
public:
    explicit TargetChoice(Fighter& fighter);

    struct Orders
    {
        bool isOnAttack;
        // May leave its place for a foe.
        bool mayChase;
        float sight;
        // Foes behind this line are left alone.
        float lastPrey;
    };
    // Each tick. Not everything is looked at every time.
    void Run(float SecTime, const Orders& orders);

    // Also one whom it has to leave alone.
    bool SeesFoe() const { return seesFoe; }

private:
    void ChooseFoe(const Orders& orders);
    void ChooseCart();
    void ChooseFence();
    void ChooseTower(bool isOnAttack);

    Fighter& fighter;
    Army& army;
    float sinceFoe = 0;
    float sinceFence = 0;
    bool seesFoe = false;
};
