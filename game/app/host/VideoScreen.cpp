/*
 * Counts down in real time and fills a bar, then tells onClose whether the time was up. The back
 * key, the button and closesAfter all end in Close.
 */
#include "game/app/host/VideoScreen.h"

#include "engine/assets/Attributes.h"
#include "engine/gui/Image.h"
#include "engine/gui/controls/Button.h"
#include "engine/gui/text/Text.h"
#include "engine/platform/Input.h"

void VideoScreen::read(const pugi::xml_node& node)
{
    length = secondsLeft = attribute::number(node, "seconds");
}

void VideoScreen::wake()
{
    bar = &object().get<Image>("Progress/value");
    countdown = &object().get<Text>("Progress/Text");
    object().get<Button>("Close").onClick([this] { Close(); });
    ShowTimeLeft();
}

void VideoScreen::update(float)
{
    if (Input::get().wasKeyPressed(Key::Back))
        return Close();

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
    // With 12 of 30 seconds left the bar stands at 0.6. The max keeps it from passing 1.
    bar->setFill(1 - std::max(0.0f, secondsLeft) / length);
    // Rounded up, so 0.2 seconds still show as "1".
    if (IsOver())
        countdown->setKey("video-watched");
    else
        countdown->setText(std::to_string(int(std::ceil(secondsLeft))));
}

void VideoScreen::Close()
{
    object().destroy();
    // Emptied before the call, so a second Close tells nobody.
    if (const auto tell = std::exchange(onClose, nullptr))
        tell(IsOver());
}
