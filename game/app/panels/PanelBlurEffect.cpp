/*
 * Puts the picture of a level's scenery on a backdrop: with mPlayLevel 6 and isSucceed it asks for
 * level 5, and scenery 2 gives "XuHua_3".
 */
#include "game/app/panels/PanelBlurEffect.h"

#include "engine/assets/Bundle.h"
#include "engine/gui/Image.h"
#include "game/app/Hooks.h"
#include "game/data/PlayerDate.h"

void PanelBlurEffect::RenderChange(Image& backdrop, bool isSucceed)
{
    const int level = PlayerDate::mPlayLevel - (isSucceed ? 1 : 0);
    const int scenery = Hooks::get().battle.GetSceneId(level);
    backdrop.setEnabled(true);
    backdrop.setSprite(AssetSource::get().sprite("XuHua_" + std::to_string(scenery + 1)));
}
