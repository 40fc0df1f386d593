/*
 * Walks through the packed files below PathURL, loads the bundles and copies each template in them
 * onto the canvas, so that content which throws when it is instantiated shows up here.
 */
#include "tests/game/GameTest.h"

#include <filesystem>

#include "engine/assets/Bundle.h"
#include "engine/gui/Canvas.h"
#include "game/app/panels/ABManagerDepend.h"

using TemplateContentTest = GameTest;

// Every panel, figure and effect, whether a test plays with it or not.
TEST_F(TemplateContentTest, EveryTemplateCanBeCopied)
{
    Start();
    ABManagerDepend& bundles = ABManagerDepend::Instance();
    const std::filesystem::path folder = ABManagerDepend::PathURL;
    int copied = 0;
    for (const auto& file : std::filesystem::recursive_directory_iterator(folder)) {
        const std::string keyPath = file.path().lexically_relative(folder);
        const bool isMul = keyPath.starts_with("multi/");
        const bool isSingle = keyPath.starts_with("single/") && !keyPath.starts_with("single/scene");
        if (!file.is_regular_file() || (!isMul && !isSingle))
            continue;

        bundles.LoadAssetBundleWithKeyPath(keyPath);
        // The first folder is cut from the path, so multi/gui_x becomes gui_x, and isMul tells
        // which folder it was.
        for (const auto& [name, asset] :
             *bundles.GetAllResources(keyPath.substr(keyPath.find('/') + 1), isMul))
            if (const auto* found = dynamic_cast<const Template*>(asset.get())) {
                SCOPED_TRACE(keyPath);
                EXPECT_NO_THROW(found->instantiate(&Canvas::get().object()).destroy());
                step();
                ++copied;
            }
    }
    // Without this a wrong or empty folder would pass, as the loop would have nothing to check.
    EXPECT_GT(copied, 5);
}
