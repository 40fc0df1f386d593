#pragma once

class Army;
class BattleTerms;

// Sets up what stands on the battlefield when a battle begins.
class Battlefield
{
public:
    // Headquarters, fences, arrow towers and gold fields of an army. New fences replace the old ones.
    static void CreateEnemyCrystal(Army& army, const BattleTerms& terms);
    static void CreateEnemyFence(Army& army, const BattleTerms& terms);
    static void BuildTowers(Army& army);
    static void BuildFields(Army& army);
    // In place of the fields at home: two rows of them along the road. Each army works those in its half.
    static void OnlineMineStart(Army& player, Army& enemy);

    // Where monsters without a base come from, and with it the line that they mustn't cross.
    static void ShowPortal(const char* portal, bool withLine);
};
