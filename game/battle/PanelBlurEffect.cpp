/*
 * Names the picture after the scenery, where night outranks the level: by day, scene id 2 loads
 * the bundle backdrop/XuHua_3 and shows its sprite XuHua_3sp. The image is enabled only after
 * that.
 */
#include "game/battle/PanelBlurEffect.h"

#include "engine/gui/Image.h"
#include "game/app/panels/ABManagerDepend.h"
#include "game/battle/field/SceneModeManager.h"

void PanelBlurEffect::RenderChange(Image& backdrop, int level)
{
    const bool isNight = SceneModeManager::Instance().IsNight();
    const std::string name =
        "XuHua_" + (isNight ? "night" : std::to_string(SceneModeManager::GetSceneId(level) + 1));

    ABManagerDepend& bundles = ABManagerDepend::Instance();
    const std::string keyPath = bundles.LoadAssetBundle("backdrop/" + name, false);
    backdrop.setSprite(bundles.GetResource<Sprite>(keyPath, name + "sp"));
    backdrop.setEnabled(true);
}
