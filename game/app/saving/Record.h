#pragma once

#include "game/app/saving/StorageExtension.h"

// A record lists its members once, and can then be read from JSON and written as JSON, in that order:
//
//     template <class Visit> void Members(Visit visit)
//     {
//         visit("ID", ID);
//         visit("Price", Price);
//     }
//
// Members that the JSON doesn't have stay as they are.
template <class T>
concept Record = requires(T record)
{
    record.Members([](const char*, auto&) {});
};

template <Record T> void from_json(const Json& json, T& record)
{
    record.Members([&](const char* name, auto& member) {
        if (const auto value = json.find(name); value != json.end())
            value->get_to(member);
    });
}

template <Record T> void to_json(Json& json, T record)
{
    json = Json::object();
    record.Members([&](const char* name, const auto& member) { json[name] = member; });
}
