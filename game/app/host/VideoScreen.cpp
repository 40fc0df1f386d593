#include "game/app/host/VideoScreen.h"

#include <pugixml.hpp>

#include "engine/gui/Button.h"
#include "engine/gui/Text.h"

void VideoScreen::read(const pugi::xml_node& node)
{
    secondsLeft = node.attribute("seconds").as_float();
}

void VideoScreen::wake()
{
    countdown = &object().get<Text>("Countdown");
    object().get<Button>("Close").onClick([this] { Close(); });
    ShowTimeLeft();
}

void VideoScreen::update(float)
{
    const float passed = Clock::get().realDelta();
    if (!IsOver()) {
        secondsLeft -= passed;
        ShowTimeLeft();
    }
    if (closesAfter && (*closesAfter -= passed) <= 0)
        Close();
}

void VideoScreen::ShowTimeLeft()
{
    if (IsOver())
        countdown->setKey("video-watched");
    else
        countdown->setText(std::to_string(int(std::ceil(secondsLeft))));
}

void VideoScreen::Close()
{
    object().destroy();
    if (const auto tell = std::exchange(onClose, nullptr))
        tell(IsOver());
}
