#pragma once

// How a window of the hub comes and goes.
enum class PanelAnimType
{
    Panel_CenterScale,
    Panel_LeftInLeftOut,
    Panel_DownInRightOut,
    Panel_UpInRightOut,
};
