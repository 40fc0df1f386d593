/*
 * Counts touches by control path, then groups the paths into windows to tell which of those with a
 * button were missed.
 */
#include "tools/soak/Reach.h"

#include <cstdio>
#include <set>

#include "engine/gui/controls/Button.h"
#include "game/Common.h"

// A panel and that part of it which has the control: "Canvas/UI/GUI_CompoundPanel(Clone)/Root_Set".
static std::string windowOf(const std::string& path)
{
    // With "/Btn" added to the path above, the cut falls just before "/Btn"; "GUI_A/Btn" is cut to
    // "GUI_A". A path without "GUI_" stays whole.
    const size_t panel = path.find('/', path.find("GUI_"));
    const size_t part = panel == std::string::npos ? panel : path.find('/', panel + 1);
    return path.substr(0, part == std::string::npos ? panel : part);
}

void Reach::Touched(const std::string& path)
{
    ++touches[path];
}

int Reach::Times(const std::string& path) const
{
    const auto found = touches.find(path);
    return found == touches.end() ? 0 : found->second;
}

void Reach::Report() const
{
    std::set<std::string> all, touched, missed;
    for (const Button* button : World::get().root().componentsBelow<Button>())
        all.insert(windowOf(button->object().path()));
    for (const auto& [path, times] : touches)
        touched.insert(windowOf(path));
    std::ranges::set_difference(all, touched, std::inserter(missed, missed.end()));

    // A touched window may have left the tree since, so touched.size() could be too high for this
    // count.
    std::printf("He touched %zu of %zu windows.\n", all.size() - missed.size(), all.size());
    for (const std::string& window : missed)
        std::printf("Never: %s\n", window.c_str());
}
