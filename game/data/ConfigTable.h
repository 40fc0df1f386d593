#pragma once

#include <string>
#include <vector>

#include "game/app/saving/StorageExtension.h"

// A file of content/multi/config; empty, with an error in the log, when there is none.
std::string ConfigText(const std::string& name);
// A list of one of its tables.
Json ConfigList(const std::string& table, const std::string& list);

// The same as records.
template <class Record> std::vector<Record> ConfigTable(const std::string& table, const std::string& list)
{
    return ConfigList(table, list).get<std::vector<Record>>();
}
