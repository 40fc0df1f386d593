#pragma once

#include <string>

#include <nlohmann/json.hpp>

// A bundle that is being filled. Its form is described in engine/assets/Bundle.h.
class BundleFile
{
public:
    // The entry names the asset and its type; where its bytes lie is added here.
    void add(nlohmann::json entry, const std::string& bytes);
    // An asset without bytes of its own.
    void add(nlohmann::json entry) { index.push_back(std::move(entry)); }
    std::string bytes() const;

private:
    nlohmann::json index = nlohmann::json::array();
    std::string data;
};
