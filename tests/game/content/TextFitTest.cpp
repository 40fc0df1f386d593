/*
 * Checks that the words of the panels fit into their boxes in Chinese and in English. For each
 * language the templates of the gui_ bundles are copied onto the canvas, and each text below a
 * copy is laid out and measured against the size of its object. The language is switched before
 * the copies are made and measured.
 */
#include <filesystem>

#include "engine/gui/Canvas.h"
#include "engine/gui/text/Text.h"
#include "game/app/panels/ABManagerDepend.h"
#include "game/app/panels/LocalizationManager.h"
#include "tests/game/GameTest.h"

// Rounding, and what a line has around its letters.
static constexpr float slack = 4;

static void expectWordsFit(const Object& panel)
{
    for (const Text* text : panel.componentsBelow<Text>()) {
        const vec2 place = text->object().size();
        // The layout is given the size of the box and may still come out larger; that excess is
        // what gets measured.
        const TextLayout layout(parseRichText(text->text()), text->size(), {.size = place});
        const bool fits = layout.size.x <= place.x + slack && layout.size.y <= place.y + slack;
        // An empty text passes whatever its layout measures.
        EXPECT_TRUE(text->text().empty() || fits) << text->object().path() << ": " << text->text()
                                                  << " needs " << layout.size.x << " x " << layout.size.y;
    }
}

TEST_F(GameTest, WordsOfAllPanelsFitInBothLanguages)
{
    Start();
    ABManagerDepend& bundles = ABManagerDepend::Instance();
    for (const UseLanguage language : {UseLanguage::Chinese, UseLanguage::English}) {
        LocalizationManager::Instance().OnclickChinaEnglish(language);
        for (const auto& file : std::filesystem::directory_iterator(ABManagerDepend::PathURL + "multi")) {
            const std::string name = file.path().filename();
            if (!name.starts_with("gui_"))
                continue;
            bundles.LoadAssetBundle(name, true);
            for (const auto& [asset, resource] : *bundles.GetAllResources(name, true))
                if (const auto* panel = dynamic_cast<const Template*>(resource.get())) {
                    Object& copy = panel->instantiate(&Canvas::get().object());
                    expectWordsFit(copy);
                    copy.destroy();
                }
        }
    }
}
