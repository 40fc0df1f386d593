#pragma once

// Kills in a row. The row is broken when nobody falls for a while.
class Combo
{
public:
    void Kill();
    void Run(float SecTime);

    int Kills() const { return kills; }
    // The longest row, also while it goes on.
    int Best() const { return mMaxCombCount; }
    // What is left of the time for the next kill: 1 at first and for a second of grace, then less.
    float Window() const;

private:
    int kills = 0;
    int mMaxCombCount = 0;
    float mCurComboTime = 0;
};
