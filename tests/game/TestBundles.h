#pragma once

#include <map>
#include <string>

// Bundles of templates, as the packer would write them, in a folder that goes with the test.
class TestBundles
{
public:
    struct Needs
    {
        // The template's name and its text.
        std::string name;
        std::string xml;
        // Key paths of other bundles.
        std::vector<std::string> bundles{};
    };

    // By key path.
    explicit TestBundles(const std::map<std::string, Needs>& bundles);
    ~TestBundles();

    const std::string folder;
};
