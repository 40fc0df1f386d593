/*
 * Shared helpers for the game: time and chance, short tweens for labels and items, and two small
 * calculations. The curves read from the scene's node shape the sideways flight of numbers. The
 * flights first put a label on the canvas, then read its position back and tween from there, and
 * hand the tweens to the caller.
 */
#include "game/app/core/Utils.h"

#include "engine/anim/GuiTweens.h"
#include "engine/assets/Attributes.h"
#include "engine/gui/text/Text.h"
#include "game/app/core/Global.h"

void Utils::read(const pugi::xml_node& node)
{
    FlutterTxtCurveX = attribute::curve(node, "flutter-x");
    FlutterTxtCurveY = attribute::curve(node, "flutter-y");
    compositePlacaeCurve = attribute::curve(node, "card-place");
}

// --- time and chance

int64_t Utils::GetNowTimeStampMilliseconds()
{
    return Clock::get().deviceMilliseconds();
}

int64_t Utils::GetNowTimeStampSeconds()
{
    // Rounds to the nearest second, not down: 1600 ms give 2.
    return std::llrint(double(GetNowTimeStampMilliseconds()) / 1000);
}

std::string Utils::GetTimeStr(int seconds)
{
    return std::to_string(seconds / 3600) + ":" + std::to_string(seconds / 60 % 60) + ":" +
           std::to_string(seconds % 60);
}

float Utils::GetRandomFloat(float start, float end)
{
    return Random::game().range(start, end);
}

int Utils::GetRandomInt(int start, int end)
{
    // The range for whole numbers leaves out its upper end, so 1 to 3 is asked for as range(1, 4).
    return Random::game().range(start, end + 1);
}

void Utils::SetTimeScale(int timer)
{
    Clock::get().setScale(float(timer));
    // The hook has to run after the scale is set; before it, any speed that it chose would be
    // overwritten with 1.
    if (timer == 1)
        TimeGoesOn();
}

// --- floating texts

Utils::Flight Utils::FlutterTxt(Text& label, vec3 position, std::function<void()> finish)
{
    // Decoration has its own generator, so a floating text uses up no numbers of the one for the
    // game's rules.
    Random& random = Random::decoration();
    const vec2 from = Global::ShowPos2DUI(position);
    const float side = random.range(0, 2) == 0 ? -1.0f : 1.0f;
    const float seconds = random.range(0.3f, 0.6f);

    Object& object = label.object();
    object.setAnchoredPosition(from);
    // Read back after the anchored position is set, because the tweens below work on position().
    const vec3 start = object.position();
    // With side -1 and a start at 100 it ends between 68 and 82. Both tweens last equally long, so
    // finish, which hangs on this one alone, comes when the whole flight is over.
    const TweenHandle aside = tween::positionX(object, start.x + side * random.range(18.0f, 32.0f), seconds)
                                  .ease(FlutterTxtCurveX)
                                  .then(std::move(finish));
    return {aside,
            tween::positionY(object, start.y + random.range(58.0f, 72.0f), seconds).ease(FlutterTxtCurveY)};
}

Utils::Flight Utils::FlutterCoin(Text& label, vec3 position, std::function<void()> finish)
{
    Object& object = label.object();
    object.setAnchoredPosition(Global::ShowPos2DUI(position));
    // The fade waits 0.2 s and takes 0.5 s, so it ends together with this rise of 0.7 s, which
    // calls finish.
    const TweenHandle up = tween::positionY(object, object.position().y + 50, 0.7f).then(std::move(finish));
    return {up, tween::alpha(label, 0, 0.5f).delay(0.2f)};
}

void Utils::FlutterTxtNormal(const std::string& str, Text& showTxt, Colour color, vec3 pos)
{
    Object& object = showTxt.object();
    object.setActive(true);
    object.setPosition(pos);
    showTxt.setText(str);
    // The fade is over after 0.75 s, just before the rise ends at 0.8 s and puts the colour back.
    // The label is held by reference until then.
    tween::alpha(showTxt, 0, 0.35f).delay(0.4f);
    tween::positionY(object, pos.y + 65, 0.8f).then([&showTxt, color] {
        showTxt.setColour(color);
        showTxt.object().setActive(false);
    });
}

// --- others

void Utils::UpCoinsItemAnim(Object& item)
{
    // It gets flatter and wider at once, then returns in half that time; only the height springs
    // past its size.
    tween::scaleY(item, 0.7f, 0.2f).then([&item] { tween::scaleY(item, 1, 0.1f).ease(Ease::OutBack); });
    tween::scaleX(item, 1.1f, 0.2f).then([&item] { tween::scaleX(item, 1, 0.1f); });
}

int Utils::GetMaxValueInAry(std::span<const int> numbers)
{
    const auto largest = std::ranges::max_element(numbers);
    // The check for the end comes first, since an empty span has nothing to read. {0, 5, 5} gives
    // 1, {-3, -1} gives 0.
    return largest != numbers.end() && *largest > 0 ? int(largest - numbers.begin()) : 0;
}

bool Utils::MyIsRectTransformOverlap(const Object& a, const Object& b)
{
    const auto centre = [](const Object& object) {
        // Both objects need a parent. Positions count as the centres of the boxes.
        return vec2(object.parent()->position() + object.position());
    };
    const vec2 distance = glm::abs(centre(a) - centre(b));
    const vec2 reach = (a.size() + b.size()) * 0.5f;
    // Widths of 100 and 60 reach 80: centres 79 apart overlap, 80 apart only touch, which doesn't
    // count. Both axes have to overlap.
    return distance.x < reach.x && distance.y < reach.y;
}
