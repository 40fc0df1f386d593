#pragma once

#include <functional>
#include <string>

#include "game/app/host/SDKManager.h"

class Analyze;

// What the analytics learn about a place where the player may watch a video: each step, all with the same id
// from the tap on.
struct VideoOffer
{
    const char* main;
    const char* sub;
    const char* type;
    std::string name;
    // Where the id is stored.
    const char* idKey;
    std::function<std::string()> num = [] { return std::string("1"); };

    // The player sees the offer; he takes it.
    void Expose() const;
    void Click() const;
    // For SDKManager::SetAdHandlers. The offer has to live as long as the game.
    AdHandlers Handlers(std::function<void()> Succeed, std::function<void()> Close = {}) const;

private:
    using Event = void (Analyze::*)(const std::string&, const std::string&, const std::string&,
                                    const std::string&, const std::string&, const std::string&);
    void Report(Event event) const;
};
