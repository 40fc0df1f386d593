#pragma once

#include <string>
#include <vector>

// What differs between builds of the game: content/resources/build.json.
struct BuildSettings
{
    // A page whose text holds the seconds since 1970 behind its first "=".
    std::string timePage;
    // Sites that are asked for the date instead, which every answer of the web carries.
    std::vector<std::string> timeHosts;
    std::string analyticsKey;
    std::string channel;
    std::string crashReportId;
    // Of scrambled files; with another one they can no longer be read.
    std::string scramblerKey;
    // Opened in the player's browser. Without one he sees the page that comes with the game.
    std::string privacyPage;
    std::string storePage;
    // The number of the players' chat group.
    std::string groupNumber;
    // The endless mode opens above this level.
    int EndlessLevel = 0;

    static BuildSettings Read();
};
