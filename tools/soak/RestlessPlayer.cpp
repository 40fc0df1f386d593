/*
 * Turns random numbers into input for the game, one act for each call of Act. Act picks a kind of
 * act by weight, and the act works through the scripted hand or directly on input, application,
 * network and clock, then returns a line that describes it. Taps are also counted in reach, which
 * later steers the choice towards buttons touched less. All choices come from one seeded
 * generator, so the order of the draws matters for repeating a run.
 */
#include "tools/soak/RestlessPlayer.h"

#include "engine/gui/controls/Button.h"
#include "engine/gui/touch/PointerRelay.h"
#include "engine/gui/touch/Sight.h"
#include "engine/net/Network.h"
#include "engine/platform/Application.h"
#include "engine/platform/Input.h"
#include "engine/platform/Screen.h"
#include "game/Common.h"
#include "game/app/host/LocalHost.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/merge/NewCompositeManager.h"

// The one button that he leaves alone: the game would be over.
static constexpr std::string_view lastButton = "Exit_Game/BG/Btn_Exit";

static const std::string board = "GUI_CompoundPanel:CompositeBG";

static std::string pointOf(vec2 point)
{
    return std::to_string(int(point.x)) + "," + std::to_string(int(point.y));
}

// It is open, and no window stands over it.
static bool isBoardInReach()
{
    // The buy button answers for the whole board: a touch at its centre must land on the button
    // itself, not on something above it.
    const Object* const button = ScriptHand::find(board + "/Btn_spawn");
    const auto centre = button ? sight::centre(*button) : std::nullopt;
    return centre && sight::touched(*centre) == button;
}

vec2 RestlessPlayer::AnyPoint()
{
    // Drawn in a statement of its own, because C++ leaves the order of evaluating arguments open,
    // and x and y could swap their draws.
    const float x = chance.range(0.0f, 1.0f);
    return vec2(x, chance.range(0.0f, 1.0f)) * Screen::get().canvasSize();
}

std::string RestlessPlayer::Act()
{
    // Of 0 to 99, 60 go to the cards, 20 to buttons, 12 to drags, 3 to back, 4 to going away and 1
    // to the device. With the board out of reach, the first 60 fall through to the buttons.
    const int dice = chance.range(0, 100);
    if (dice < 60 && isBoardInReach())
        return PlayCards();
    if (dice < 80)
        return TapButton();
    if (dice < 92)
        return Drag();
    if (dice < 95)
        return GoBack();
    return dice < 99 ? GoAway() : ChangeDevice();
}

std::string RestlessPlayer::TapButton()
{
    std::vector<std::pair<std::string, vec2>> seen;
    // Mostly he is curious, and looks only at what nothing covers.
    const bool isCurious = chance.range(0, 4) > 0;
    for (const PointerRelay* relay : World::get().root().componentsBelow<PointerRelay>()) {
        const Object& object = relay->object();
        const Button* const button = object.component<Button>();
        // A relay without a Button counts as well; a Button that is not interactable gets no
        // centre and is passed over.
        const auto centre = !button || button->isInteractable() ? sight::centre(object) : std::nullopt;
        // Slots are for dragging, and so many that he would hardly tap anything else.
        if (!centre || object.name().starts_with("Slot") || object.path().ends_with(lastButton))
            continue;
        if (!isCurious || sight::touched(*centre) == &object)
            seen.emplace_back(object.path(), *centre);
    }
    if (seen.empty())
        return "tap " + hand.tap(pointOf(AnyPoint()));

    // Succeed stands here twice, so it comes up half the time and the others a quarter each.
    static constexpr LocalHost::Ending endings[] = {LocalHost::Ending::Succeed, LocalHost::Ending::Succeed,
                                                    LocalHost::Ending::Close, LocalHost::Ending::Fail};
    LocalHost::Instance().SetNextVideo(endings[chance.range(0, int(std::size(endings)))]);
    const auto any = [&] { return seen[size_t(chance.range(0, int(seen.size())))]; };
    // Two draws that may hit the same button. The curious player takes the one touched less, and a
    // tie keeps the first.
    const auto one = any(), other = any();
    const auto& [path, centre] = isCurious && reach.Times(other.first) < reach.Times(one.first) ? other : one;
    reach.Touched(hand.tap(pointOf(centre)));
    return "tap " + path;
}

std::string RestlessPlayer::Drag()
{
    const std::string from = pointOf(AnyPoint());
    const std::string to = pointOf(AnyPoint());
    return "drag " + from + " " + to + ": " + hand.drag(from, to, chance.range(0.1f, 1.0f));
}

// He buys, or carries a card to its twin, to any slot or to the bin.
std::string RestlessPlayer::PlayCards()
{
    const auto slot = [](int number) { return board + "/CompositeBoard/Slot" + std::to_string(number); };
    // 0 to 3 buys, 4 to 6 carries a card to its twin, 7 and 8 go to a random slot, and 9 goes to
    // the bin.
    const int dice = chance.range(0, 10);
    if (dice < 4)
        return "tap " + hand.tap(board + "/Btn_spawn");

    const int first = chance.range(0, NewCompositeManager::MAX_GRID_COUNT);
    // Drawn even when a pair is wanted, as the fallback for when FirstPair finds none.
    NewCompositeManager::Pair slots{first, chance.range(0, NewCompositeManager::MAX_GRID_COUNT)};
    if (dice < 7)
        slots = NewCompositeManager::FirstPair().value_or(slots);
    const std::string to = dice == 9 ? board + "/RecycleBin" : slot(slots.second);
    // By points, since the board may go while he drags.
    const auto start = ScriptHand::place(ScriptHand::get(slot(slots.first)));
    const auto goal = ScriptHand::place(ScriptHand::get(to));
    if (!start || !goal)
        return Drag();
    return "drag to " + to + ": " + hand.drag(pointOf(*start), pointOf(*goal), chance.range(0.05f, 0.6f));
}

std::string RestlessPlayer::GoBack()
{
    Input::get().pressKey(Key::Back);
    // This is the step given to the constructor, not the engine's, so Soak also notices a battle
    // that starts in this tick.
    step();
    return "back";
}

std::string RestlessPlayer::GoAway()
{
    Application::get().pause(true);
    step();
    Clock::get().pass(chance.range(1.0f, 3600.0f));
    Application::get().pause(false);
    step();
    return "away";
}

// Its network, its language or its date.
std::string RestlessPlayer::ChangeDevice()
{
    const int dice = chance.range(0, 4);
    if (dice < 2) {
        const bool isOnline = chance.range(0, 4) > 0;
        Network::script(isOnline);
        return isOnline ? "network on" : "network off";
    }
    if (dice == 2) {
        LocalizationManager::Instance().OnclickChinaEnglish(UseLanguage(chance.range(0, 2)));
        return "language";
    }
    constexpr int64_t hour = 3600000;
    // From 30 hours back to 79 ahead, so the date can also run backwards: -30 takes off 108000000
    // ms.
    const int hours = chance.range(-30, 80);
    const int64_t then = Clock::get().deviceMilliseconds() + hours * hour;
    Clock::get().script(then, Clock::get().zoneMinutes(then));
    return "date " + std::to_string(hours) + " h";
}
