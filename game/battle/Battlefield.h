#pragma once

class Army;

// Sets up what stands on the battlefield when a battle begins.
class Battlefield
{
public:
    // Headquarters, fences, arrow towers and gold fields of an army.
    static void Build(Army& army);
    // Where monsters without a base come from, and with it the line that they mustn't cross.
    static void ShowPortal(const char* portal, bool withLine);
};
