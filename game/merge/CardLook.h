#pragma once

#include <string>

#include "game/data/troops/BoardCard.h"

namespace engine {
class Image;
class Text;
} // namespace engine

// How cards are drawn, wherever they are shown.
class CardLook
{
public:
    // The card of the board, and the smaller ones of the shop's rows and buffs.
    static void ShowPicture(engine::Image& image, BoardCard card);
    static void ShowShopPicture(engine::Image& image, BoardCard card);
    static void ShowBuffPicture(engine::Image& image, BoardCard card);
    // The level on a badge of the kind's colour.
    static void ShowLevel(engine::Image& badge, engine::Text& number, BoardCard card);
    // When a kind that is still locked opens.
    static std::string LockText(int kind);
};
