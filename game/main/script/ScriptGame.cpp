#include "game/main/script/ScriptGame.h"

#include <iostream>
#include <stdexcept>

#include "engine/Engine.h"
#include "engine/gui/Sight.h"
#include "engine/net/Network.h"
#include "engine/platform/Application.h"
#include "engine/platform/Input.h"
#include "engine/platform/System.h"
#include "engine/render/Picture.h"
#include "engine/render/Window.h"
#include "game/app/GameState.h"
#include "game/app/host/LocalHost.h"
#include "game/main/Game.h"
#include "game/main/script/ScriptDate.h"
#include "game/main/script/ScriptLine.h"

ScriptGame::ScriptGame(bool inWindow) : hand([this] { step(); })
{
    options.assets = System::programFolder() + "assets/";
    if (inWindow)
        window = std::make_unique<Window>("Tinkermarch");
}

ScriptGame::~ScriptGame() = default;

const std::map<std::string, ScriptGame::Command>& ScriptGame::commands()
{
    static const std::map<std::string, Command> all = {
        {"seed", &ScriptGame::seed},   {"language", &ScriptGame::language},
        {"store", &ScriptGame::store}, {"set", &ScriptGame::set},
        {"start", &ScriptGame::start}, {"date", &ScriptGame::date},
        {"clock", &ScriptGame::clock}, {"network", &ScriptGame::network},
        {"video", &ScriptGame::video}, {"away", &ScriptGame::away},
        {"quit", &ScriptGame::quit},   {"wait", &ScriptGame::wait},
        {"until", &ScriptGame::until}, {"tap", &ScriptGame::tap},
        {"press", &ScriptGame::press}, {"release", &ScriptGame::release},
        {"drag", &ScriptGame::drag},   {"back", &ScriptGame::back},
        {"type", &ScriptGame::type},   {"text", &ScriptGame::text},
        {"shown", &ScriptGame::shown}, {"get", &ScriptGame::get},
        {"state", &ScriptGame::state}, {"picture", &ScriptGame::picture},
    };
    return all;
}

void ScriptGame::run()
{
    std::string text;
    while (!Application::get().hasQuit() && std::getline(std::cin, text))
        std::cout << answer(text) << std::endl;
}

std::string ScriptGame::answer(const std::string& text)
{
    try {
        const ScriptLine line(text);
        if (line.isEmpty())
            return "ok";
        const auto command = commands().find(line.command);
        if (command == commands().end())
            throw std::runtime_error(line.command + " is unknown");
        return (this->*command->second)(line);
    } catch (const std::exception& e) {
        return std::string("error: ") + e.what();
    }
}

void ScriptGame::step()
{
    if (window)
        window->showTick();
    else
        engine::step();
}

// --- before the start

std::string ScriptGame::seed(const ScriptLine& line)
{
    const auto number = uint64_t(line.number(0));
    Random::game().seed(number);
    Random::decoration().seed(number + 1);
    return "ok";
}

std::string ScriptGame::language(const ScriptLine& line)
{
    line.need(1, "language zh, or en");
    System::get().setLanguage(line.words[0]);
    // The player's own choice would count before that of the device.
    Settings::get().remove("UseLanguage");
    Settings::get().commit();
    return "ok";
}

std::string ScriptGame::store(const ScriptLine& line)
{
    line.need(1, "store FOLDER");
    options.store = line.words[0];
    Settings::get().open(options.store);
    return "ok";
}

// As the kind of value that the text looks like.
static void store(const std::string& key, const std::string& value)
{
    char* end = nullptr;
    const long whole = std::strtol(value.c_str(), &end, 10);
    if (!*end)
        return Settings::get().set(key, int(whole));
    const float decimal = std::strtof(value.c_str(), &end);
    if (!*end)
        return Settings::get().set(key, decimal);
    Settings::get().set(key, value);
}

std::string ScriptGame::set(const ScriptLine& line)
{
    line.need(2, "set KEY VALUE");
    ::store(line.words[0], line.rest(1));
    Settings::get().commit();
    return "ok";
}

std::string ScriptGame::start(const ScriptLine&)
{
    Game::Start(options);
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
    const int64_t now = Clock::get().deviceMilliseconds();
    return ScriptDate{now, Clock::get().zoneMinutes(now)}.text();
}

std::string ScriptGame::network(const ScriptLine& line)
{
    line.need(1, "network on, or off");
    Network::script(line.words[0] != "off");
    return "ok";
}

std::string ScriptGame::video(const ScriptLine& line)
{
    static const std::map<std::string, LocalHost::Ending> endings = {{"succeed", LocalHost::Ending::Succeed},
                                                                     {"close", LocalHost::Ending::Close},
                                                                     {"fail", LocalHost::Ending::Fail}};
    const auto ending = endings.find(line.rest(0));
    if (ending == endings.end())
        throw std::runtime_error("write: video succeed, close or fail");
    LocalHost::Instance().SetNextVideo(ending->second);
    return "ok";
}

std::string ScriptGame::away(const ScriptLine& line)
{
    line.need(1, "away SECONDS");
    Application::get().pause(true);
    step();
    Clock::get().pass(line.number(0));
    Application::get().pause(false);
    step();
    return "ok";
}

std::string ScriptGame::quit(const ScriptLine&)
{
    Application::get().quit();
    while (!Application::get().hasQuit())
        step();
    return "ok";
}

// --- time and touches

std::string ScriptGame::wait(const ScriptLine& line)
{
    line.need(1, "wait SECONDS");
    const auto ticks = std::lround(line.number(0) / Clock::tick);
    for (long i = 0; i < ticks; ++i)
        step();
    return "ok";
}

// What until waits for: an object that shows, or "NAME>=VALUE".
static std::function<bool()> condition(const std::string& text)
{
    const size_t sign = text.find(">=");
    if (sign != std::string::npos) {
        const std::string name = text.substr(0, sign);
        const double value = std::stod(text.substr(sign + 2));
        return [=] { return GameState::get().number(name).value_or(value - 1) >= value; };
    }
    return [text] {
        const Object* object = ScriptHand::find(text);
        return object && ScriptHand::place(*object);
    };
}

std::string ScriptGame::until(const ScriptLine& line)
{
    line.need(2, "until PATH SECONDS, or until NAME>=VALUE SECONDS");
    const std::function<bool()> isTrue = condition(line.words[0]);
    const auto ticks = std::lround(line.number(1) / Clock::tick);
    for (long i = 0; i <= ticks; ++i) {
        if (isTrue()) {
            char time[32];
            std::snprintf(time, sizeof time, "%.2f", double(i) * Clock::tick);
            return time;
        }
        step();
    }
    throw std::runtime_error(line.words[0] + " did not come in " + line.words[1] + " seconds");
}

std::string ScriptGame::tap(const ScriptLine& line)
{
    line.need(1, "tap PATH");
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
    return hand.drag(line.words[0], line.words[1], line.words.size() > 2 ? line.number(2) : 0.3f);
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

// --- looks

std::string ScriptGame::text(const ScriptLine& line)
{
    line.need(1, "text PATH");
    return sight::text(ScriptHand::get(line.words[0]));
}

std::string ScriptGame::shown(const ScriptLine& line)
{
    line.need(1, "shown PATH");
    const Object* object = ScriptHand::find(line.words[0]);
    return object && ScriptHand::place(*object) ? "yes" : "no";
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

std::string ScriptGame::state(const ScriptLine&)
{
    return GameState::get().all().dump();
}

std::string ScriptGame::picture(const ScriptLine& line)
{
    line.need(1, "picture FILE.png");
    picture::save(line.words[0]);
    return "ok";
}
