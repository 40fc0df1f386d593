#pragma once

#include <array>
#include <string>

// A level for each kind of the board, stored as "5|7|2|9". A missing or damaged entry changes nothing.
void loadLevelList(const std::string& key, std::array<int, 4>& levels);
void saveLevelList(const std::string& key, const std::array<int, 4>& levels);
