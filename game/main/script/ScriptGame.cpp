/*
 * Reads commands from standard input and writes one answer line for each. A line goes from run to
 * answer, which finds the method in the table of command, and that refuses it in the wrong stage.
 * Whatever needs time to pass calls step, so no tick runs between two lines. Commands before the
 * start mostly fill options and entries, which start then hands to the settings and the game.
 * Touches go through hand, which gets its ticks from the same step.
 */
#include "game/main/script/ScriptGame.h"

#include <charconv>
#include <iostream>
#include <stdexcept>

#include "engine/gui/touch/Sight.h"
#include "engine/net/Network.h"
#include "engine/platform/Application.h"
#include "engine/platform/Input.h"
#include "engine/platform/System.h"
#include "game/app/GameState.h"
#include "game/app/ModeChoice.h"
#include "game/app/host/LocalHost.h"
#include "game/app/host/callFromHost.h"
#include "game/main/Game.h"
#include "game/main/script/ScriptDate.h"
#include "game/main/script/ScriptLine.h"
#include "game/main/script/ScriptViewer.h"
#include "game/progression/dormant/GUI_Activity.h"
#include "game/progression/dormant/GUI_RankPanel.h"
#include "game/progression/dormant/GUI_SkinPanel.h"
#include "game/progression/signin/GUI_SignInPanel.h"
#include "game/progression/tasks/GUI_TaskPanel.h"

// hand calls back into step, so its touches stop ticking at the game's end just as the commands
// do. English and a network that is on hold until a line says otherwise.
ScriptGame::ScriptGame(ScriptViewer& viewer) : viewer(viewer), hand([this] { step(); })
{
    options.assets = System::programFolder() + "assets/";
    System::get().setLanguage("en");
    Network::script(true);
}

// --- lines and answers

const ScriptGame::Command& ScriptGame::command(const std::string& name) const
{
    using enum Stage;
    // An empty stage lets a command come at any time; Drive relies on that for stage and clock.
    // The table is static, so the reference that is returned stays valid.
    static const std::map<std::string, Command> all = {
        {"seed", {&ScriptGame::seed, Waiting}},       {"language", {&ScriptGame::language, Waiting}},
        {"store", {&ScriptGame::store, Waiting}},     {"set", {&ScriptGame::set, Waiting}},
        {"start", {&ScriptGame::start, Waiting}},     {"date", {&ScriptGame::date, {}}},
        {"network", {&ScriptGame::network, {}}},      {"screen", {&ScriptGame::screen, {}}},
        {"video", {&ScriptGame::video, {}}},          {"host", {&ScriptGame::host, Running}},
        {"clock", {&ScriptGame::clock, {}}},          {"taught", {&ScriptGame::taught, Waiting}},
        {"stage", {&ScriptGame::stageName, {}}},      {"quit", {&ScriptGame::quit, {}}},
        {"obey", {&ScriptGame::obey, Running}},       {"wait", {&ScriptGame::wait, Running}},
        {"until", {&ScriptGame::until, Running}},     {"away", {&ScriptGame::away, Running}},
        {"tap", {&ScriptGame::tap, Running}},         {"press", {&ScriptGame::press, Running}},
        {"release", {&ScriptGame::release, Running}}, {"drag", {&ScriptGame::drag, Running}},
        {"back", {&ScriptGame::back, Running}},       {"type", {&ScriptGame::type, Running}},
        {"text", {&ScriptGame::text, Running}},       {"shown", {&ScriptGame::shown, Running}},
        {"get", {&ScriptGame::get, Running}},         {"state", {&ScriptGame::state, Running}},
        {"picture", {&ScriptGame::picture, Running}}, {"open", {&ScriptGame::open, Running}},
        {"reward", {&ScriptGame::reward, Running}},   {"sent", {&ScriptGame::sent, Running}},
        {"heard", {&ScriptGame::heard, Running}},     {"answers", {&ScriptGame::answers, Running}},
    };

    const auto found = all.find(name);
    if (found == all.end())
        throw std::runtime_error(name + " is unknown");
    const std::optional<Stage> needed = found->second.stage;
    if (!needed || needed == stage())
        return found->second;
    // No entry asks for Over, so a needed stage that isn't Waiting is Running here.
    throw std::runtime_error(needed == Waiting
                                 ? "the game runs already; " + name + " belongs before its start"
                             : stage() == Waiting ? name + " needs a start before it"
                                                  : "the game has ended");
}

ScriptGame::Stage ScriptGame::stage() const
{
    // hasQuit has to be looked at first: isStarted stays true after the end, and a quit is also
    // possible before any start.
    return Application::get().hasQuit() ? Stage::Over : isStarted ? Stage::Running : Stage::Waiting;
}

std::string ScriptGame::stageName(const ScriptLine&)
{
    return stage() == Stage::Over ? "over" : stage() == Stage::Running ? "running" : "waiting";
}

void ScriptGame::run()
{
    // The loop ends with the input and not with the quit command, so the stage can still be asked
    // for after the game is over.
    for (std::string text; std::getline(std::cin, text);) {
        std::string words = answer(text);
        // The reader takes each line break as the end of an answer. A break inside one would leave
        // its second half to be read as the answer to the next line.
        std::replace(words.begin(), words.end(), '\n', ' ');
        // endl also flushes. Without that the answer could stay in this process while the other
        // side waits for it.
        std::cout << words << std::endl;
    }
}

std::string ScriptGame::answer(const std::string& text)
{
    // The line is taken apart inside the try too, so a std::exception from there, from the lookup
    // or from the command becomes an error line and the loop goes on. GameProcess::ask knows a
    // failure by the same "error: ".
    try {
        const ScriptLine line(text);
        return (this->*command(line.command).answer)(line);
    } catch (const std::exception& e) {
        return std::string("error: ") + e.what();
    }
}

void ScriptGame::step()
{
    // The game can end in the middle of a wait or a drag. The steps that are left then do nothing,
    // and the command still comes to its answer.
    if (stage() != Stage::Over)
        viewer.tick();
}

// --- before the start

std::string ScriptGame::seed(const ScriptLine& line)
{
    const std::string digits = line.rest(0);
    uint64_t number = 0;
    const auto [end, error] = std::from_chars(digits.data(), digits.data() + digits.size(), number);
    // from_chars stops at the first character that doesn't fit, so the end is compared as well:
    // "12x" is refused, as are an empty text, a minus sign and a number beyond 64 bits.
    if (error != std::errc() || end != digits.data() + digits.size())
        throw std::runtime_error("write: seed, and a whole number");
    Random::game().seed(number);
    // The two generators start from different seeds: with seed 1, the game gets 1 and the
    // decoration 2. The largest number wraps round to 0 here, which is defined for unsigned
    // values.
    Random::decoration().seed(number + 1);
    return "ok";
}

std::string ScriptGame::language(const ScriptLine& line)
{
    const std::string letters = line.rest(0);
    if (letters != "zh" && letters != "en")
        throw std::runtime_error("write: language zh, or en");
    System::get().setLanguage(letters);
    return "ok";
}

std::string ScriptGame::store(const ScriptLine& line)
{
    line.need(1, "store FOLDER");
    options.store = line.words[0];
    return "ok";
}

std::string ScriptGame::set(const ScriptLine& line)
{
    line.need(2, "set KEY VALUE");
    // Only kept until start writes it. A later line for the same key replaces the earlier one.
    entries[line.words[0]] = line.rest(1);
    return "ok";
}

std::string ScriptGame::taught(const ScriptLine&)
{
    options.isTaught = true;
    return "ok";
}

std::string ScriptGame::start(const ScriptLine&)
{
    // The order matters. The store is opened first, so that the entries of the script go over what
    // it holds, and all of it is in place before the game starts. An empty value removes its key.
    Settings& settings = Settings::get();
    settings.open(options.store);
    for (const auto& [key, value] : entries)
        value.empty() ? settings.remove(key) : settings.set(key, value);
    settings.commit();

    Game::Start(options);
    // Set only after Game::Start has returned, so a start that throws leaves the stage at Waiting.
    // The step gives the game its first tick before the answer.
    isStarted = true;
    step();
    return "ok";
}

// --- the device

std::string ScriptGame::date(const ScriptLine& line)
{
    line.need(1, "date 2026-03-02T12:00:00+08:00");
    const ScriptDate date = ScriptDate::parse(line.words[0]);
    Clock::get().script(date.utcMilliseconds, date.zoneMinutes);
    return "ok";
}

std::string ScriptGame::clock(const ScriptLine&)
{
    // The answer has the form that date accepts, so Drive can put "date " before it and hand it to
    // the next process. Parts of a second are lost on the way.
    const int64_t now = Clock::get().deviceMilliseconds();
    return ScriptDate{now, Clock::get().zoneMinutes(now)}.text();
}

std::string ScriptGame::network(const ScriptLine& line)
{
    const std::string way = line.rest(0);
    if (way != "on" && way != "off")
        throw std::runtime_error("write: network on, or off");
    Network::script(way == "on");
    return "ok";
}

std::string ScriptGame::screen(const ScriptLine& line)
{
    line.need(2, "screen WIDTH HEIGHT");
    // Fractions are cut off before the check, so a width of 0.9 becomes 0 and is refused.
    const auto width = int(line.number(0));
    const auto height = int(line.number(1));
    if (width < 1 || height < 1)
        throw std::runtime_error("a screen has at least one pixel");
    viewer.setScreen(width, height);
    return "ok";
}

std::string ScriptGame::video(const ScriptLine& line)
{
    static const std::map<std::string, LocalHost::Ending> endings = {{"succeed", LocalHost::Ending::Succeed},
                                                                     {"close", LocalHost::Ending::Close},
                                                                     {"fail", LocalHost::Ending::Fail},
                                                                     {"silent", LocalHost::Ending::Silence}};
    const auto ending = endings.find(line.rest(0));
    if (ending == endings.end())
        throw std::runtime_error("write: video succeed, close, fail or silent");
    LocalHost::Instance().SetNextVideo(ending->second);
    return "ok";
}

// As the application around the game would call it.
std::string ScriptGame::host(const ScriptLine& line)
{
    line.need(1, "host NAME [TEXT]");
    callFromHost(line.words[0], line.words.size() > 1 ? line.rest(1) : "");
    // One tick runs after the call, so the next line already meets a game that has had time to act
    // on it.
    step();
    return "ok";
}

// --- time and touches

std::string ScriptGame::wait(const ScriptLine& line)
{
    line.need(1, "wait SECONDS");
    // Rounded to the nearest number of ticks. If a tick were 0.05 seconds, 0.12 would make 2 of
    // them, and less than half a tick makes none.
    const auto ticks = std::lround(line.number(0) / Clock::tick);
    for (long i = 0; i < ticks; ++i)
        step();
    return "ok";
}

// What until waits for: an object that shows, or "NAME>=VALUE".
static std::function<bool()> condition(const std::string& text)
{
    const size_t sign = text.find(">=");
    if (sign == std::string::npos)
        return [text] { return ScriptHand::isShown(text); };

    // "coins>=50" is split into the name coins and the value 50. The number is checked here,
    // before any tick is spent on waiting, and "50x" is refused because strtod stops at the x.
    char* end = nullptr;
    const double value = std::strtod(text.c_str() + sign + 2, &end);
    if (*end)
        throw std::runtime_error("write: until NAME>=VALUE SECONDS");
    // Name and value are held as copies, since the function is called after this one has returned.
    // A number that the state doesn't have counts as not reached yet, for it may still appear.
    return [value, name = text.substr(0, sign)] {
        const std::optional<double> now = GameState::get().number(name);
        return now && *now >= value;
    };
}

std::string ScriptGame::until(const ScriptLine& line)
{
    line.need(2, "until PATH SECONDS, or until NAME>=VALUE SECONDS");
    const std::function<bool()> isTrue = condition(line.words[0]);
    const auto ticks = std::lround(line.number(1) / Clock::tick);
    // The test comes before the step, and once more after the last tick asked for. With 3 ticks it
    // runs after 0, 1, 2 and 3 steps, so what is true already answers 0.00 without a tick.
    for (long i = 0; i <= ticks; ++i) {
        if (isTrue()) {
            char time[32];
            std::snprintf(time, sizeof time, "%.2f", double(i) * Clock::tick);
            return time;
        }
        step();
    }
    // Only now is a missing number told apart from one that stayed too small; during the wait both
    // just count as not yet.
    const size_t sign = line.words[0].find(">=");
    if (sign != std::string::npos && !GameState::get().number(line.words[0].substr(0, sign)))
        throw std::runtime_error("the state has no number " + line.words[0].substr(0, sign));
    throw std::runtime_error(line.words[0] + " did not come in " + line.words[1] + " seconds");
}

std::string ScriptGame::tap(const ScriptLine& line)
{
    // Either the path alone or all three words: a number of times without the seconds between is
    // refused.
    line.need(line.words.size() > 1 ? 3 : 1, "tap PATH [TIMES SECONDS_BETWEEN]");
    const int times = line.words.size() > 1 ? int(line.number(1)) : 1;
    // The last tap stands outside the loop, so no wait follows it and its answer is the one
    // returned. "tap PATH 3 1" taps and waits twice, then taps once more. A count below 2 still
    // taps once.
    for (int i = 1; i < times; ++i) {
        hand.tap(line.words[0]);
        wait(ScriptLine("wait " + line.words[2]));
    }
    return hand.tap(line.words[0]);
}

std::string ScriptGame::press(const ScriptLine& line)
{
    line.need(1, "press PATH");
    return hand.press(line.words[0]);
}

std::string ScriptGame::release(const ScriptLine&)
{
    return hand.release();
}

std::string ScriptGame::drag(const ScriptLine& line)
{
    line.need(2, "drag FROM TO [SECONDS]");
    return hand.drag(line.words[0], line.words[1], line.words.size() > 2 ? line.number(2) : 0.3);
}

std::string ScriptGame::obey(const ScriptLine& line)
{
    static constexpr int mostTouches = 50;

    line.need(1, "obey SECONDS [GOAL]");
    // Without a goal this is an empty function, which tests as false, and the first touch is the
    // whole command.
    const std::function<bool()> isThere = line.words.size() > 1 ? condition(line.words[1]) : nullptr;
    for (int touches = 0; touches < mostTouches; ++touches) {
        const std::optional<std::string> touched = hand.obey(line.number(0), isThere);
        // hand.obey also comes back empty when the goal has come, so the goal is tested before an
        // empty result counts as a failure. The seconds count anew for each touch.
        if (isThere && isThere())
            return "ok";
        if (!touched)
            throw std::runtime_error("no glove came in " + line.words[0] + " seconds");
        if (!isThere)
            return *touched;
    }
    throw std::runtime_error("the gloves don't lead to " + line.words[1]);
}

std::string ScriptGame::back(const ScriptLine&)
{
    Input::get().pressKey(Key::Back);
    step();
    return "ok";
}

std::string ScriptGame::type(const ScriptLine& line)
{
    line.need(2, "type PATH TEXT");
    return hand.type(line.words[0], line.rest(1));
}

std::string ScriptGame::away(const ScriptLine& line)
{
    line.need(1, "away SECONDS");
    // However long the absence, just two steps run, one after the pause and one after the return.
    // The time between goes to the clock in one piece, where wait would go through it tick by
    // tick.
    Application::get().pause(true);
    step();
    Clock::get().pass(line.number(0));
    Application::get().pause(false);
    step();
    return "ok";
}

template <class Window> static auto opener()
{
    // Name and function come from the same type, so another window needs only one more entry in
    // the table of open.
    return std::pair(Window::ownName, &MenuWindow::Open<Window>);
}

// Chooses the crossbow range for the next start, which no control does.
std::string ScriptGame::reward(const ScriptLine&)
{
    ModeChoice::CurModeType = ModeType::rewardType;
    return "ok";
}

// Also those that no button leads to. The rest of the line is handed to the window as it stands.
std::string ScriptGame::open(const ScriptLine& line)
{
    static const std::map<std::string, void (*)(const UIBase::Paras&)> windows = {
        opener<GUI_TaskPanel>(), opener<GUI_SignInPanel>(), opener<GUI_SkinPanel>(), opener<GUI_Activity>(),
        opener<GUI_RankPanel>()};

    line.need(1, "open PANEL [TEXT]");
    const auto window = windows.find(line.words[0]);
    if (window == windows.end())
        throw std::runtime_error(line.words[0] + " is no window that a script can open");
    window->second(line.words.size() > 1 ? UIBase::Paras{line.rest(1)} : UIBase::Paras());
    step();
    return "ok";
}

std::string ScriptGame::quit(const ScriptLine&)
{
    Application::get().quit();
    // The end may need some ticks after it was asked for. "ok" therefore means that the stage is
    // over already.
    while (!Application::get().hasQuit())
        step();
    return "ok";
}

// --- looks

std::string ScriptGame::text(const ScriptLine& line)
{
    line.need(1, "text PATH");
    return sight::text(ScriptHand::get(line.words[0]));
}

std::string ScriptGame::shown(const ScriptLine& line)
{
    line.need(1, "shown PATH");
    // A missing object is "no" here, while text fails on it. A panel name that isn't known is an
    // error in both.
    return ScriptHand::isShown(line.words[0]) ? "yes" : "no";
}

std::string ScriptGame::get(const ScriptLine& line)
{
    line.need(1, "get KEY");
    const Settings& settings = Settings::get();
    const std::string& key = line.words[0];
    if (!settings.has(key))
        return "nothing";
    return settings.getText(key);
}

// Of the events that the host has got since the last such question, those that begin with one of the words.
std::string ScriptGame::sent(const ScriptLine& line)
{
    std::string all;
    for (const LocalHost::Event& event : LocalHost::Instance().Events()) {
        std::string told = event.name;
        // An event buy with the values a, nothing and 3 is told as "buy:a:3". The words of the
        // line are compared with this whole text, so "buy:a" can be asked for too.
        for (const std::string& value : event.values)
            told += value.empty() ? "" : ":" + value;
        const auto isAskedFor = [&told](const std::string& word) { return told.starts_with(word); };
        if (line.words.empty() || std::ranges::any_of(line.words, isAskedFor))
            all += (all.empty() ? "" : " ") + told;
    }
    // Forgets them all, also those that the words have just left out.
    LocalHost::Instance().ForgetEvents();
    return all.empty() ? "nothing" : all;
}

std::string ScriptGame::state(const ScriptLine&)
{
    // dump without an indent writes everything on one line, as an answer must be. Drive::gained
    // reads the coins of the player from it.
    return GameState::get().all().dump();
}

std::string ScriptGame::picture(const ScriptLine& line)
{
    line.need(1, "picture FILE.png");
    return viewer.picture(line.words[0]);
}

// The sounds since the last such line; with words, only those whose names begin with one of them.
std::string ScriptGame::heard(const ScriptLine& line)
{
    std::string names;
    // take empties the ear, so names that don't fit the words are gone for the next line as well.
    for (const std::string& name : ear.take())
        if (line.words.empty() ||
            std::ranges::any_of(line.words, [&](const std::string& word) { return name.starts_with(word); }))
            names += (names.empty() ? "" : " ") + name;
    return names.empty() ? "nothing" : names;
}

std::string ScriptGame::answers(const ScriptLine&)
{
    return trial.tryNewControls();
}
