#pragma once

class MenuWindow;
struct SkinInfo;

namespace engine {
class Object;
}

// The skin window's first tab: a strip of cards for each kind of heroes. The card in the middle is shown
// large, and worn if it is unlocked.
class SkinPage
{
public:
    SkinPage(MenuWindow& window, engine::Object& page);

    // 0 warrior, 1 archer, 2 mage. The first look at a kind stores what it wears.
    void ShowSmallSkinBtn(int kind);

private:
    void OnClickItem(int family);
    void ShowContent(const SkinInfo& skin) const;

    engine::Object& page;
};
