/*
 * Counts a window as shown when its scale lies within 0.00001 of full size.
 */
#include "game/app/panels/UI_UIBase.h"

#include "game/app/panels/UIBase.h"

bool UI_UIBase::PanelIsShow() const
{
    const vec3 missing = ui_compoment.scale() - vec3(1);
    return glm::dot(missing, missing) < 1e-10f;
}

void UI_UIBase::PlayBtnSound()
{
    UIBase::PlayBtnSound();
}
