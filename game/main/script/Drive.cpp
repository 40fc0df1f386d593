#include "game/main/script/Drive.h"

#include <algorithm>
#include <cstdint>
#include <stdexcept>
#include <utility>

#include <nlohmann/json.hpp>
#include <unistd.h>

#include "game/main/script/GameProcess.h"
#include "game/main/script/ScriptLine.h"

// What a script finds that says nothing else, so that two runs of it are equal.
static constexpr const char* firstDate = "date 2026-01-05T12:00:00+08:00";

Drive::Drive(std::string gameArgument) : gameArgument(std::move(gameArgument))
{
    std::string folder = (std::filesystem::temp_directory_path() / "tinkermarch-XXXXXX").string();
    if (!mkdtemp(folder.data()))
        throw std::runtime_error("no temporary folder can be made");
    ownStore = folder;
    device = {{"seed", "seed 1"}, {"date", firstDate}, {"store", "store \"" + folder + "\""}};
}

Drive::~Drive()
{
    game.reset();
    std::error_code ignored;
    std::filesystem::remove_all(ownStore, ignored);
}

std::string Drive::play(const ScriptLine& line)
{
    if (!game)
        prepare();

    const std::string& command = line.command;
    if (command == "quit" || command == "kill") {
        if (game->ask("stage") != "running")
            throw std::runtime_error("the game is not running");
        command == "quit" ? release()->quit() : release()->kill();
        return "ok";
    }
    if (command == "gained")
        return gained(line);
    // The player may have left by himself.
    if (command == "start" && game->ask("stage") == "over") {
        release()->quit();
        prepare();
    }
    const std::string answer = game->ask(line.text);
    remember(line);
    // What a player chose in an earlier run would count before the device's language.
    if (command == "language")
        game->ask("set UseLanguage \"\"");
    return answer;
}

void Drive::prepare()
{
    game = std::make_unique<GameProcess>(gameArgument);
    for (const auto& [command, text] : device)
        game->ask(text);
}

void Drive::remember(const ScriptLine& line)
{
    static const char* const commands[] = {"seed",    "language", "store", "date",
                                           "network", "screen",   "taught"};
    if (std::find(std::begin(commands), std::end(commands), line.command) == std::end(commands))
        return;
    std::erase_if(device, [&](const auto& known) { return known.first == line.command; });
    device.emplace_back(line.command, line.text);
}

std::unique_ptr<GameProcess> Drive::release()
{
    // The device's clock goes on from here.
    remember(ScriptLine("date " + game->ask("clock")));
    return std::move(game);
}

// The coins that have come since it was last asked, also in earlier runs. It rounds down to whole units,
// since the cards earn a little all the time.
std::string Drive::gained(const ScriptLine& line)
{
    line.need(1, "gained UNIT");
    if (game->ask("stage") != "running")
        throw std::runtime_error("the game is not running");
    const double now = std::stod(nlohmann::json::parse(game->ask("state")).at("player").value("coins", "0"));
    const auto gain = int64_t(now - std::exchange(coins, now));
    return std::to_string(gain - gain % std::max<int64_t>(int64_t(line.number(0)), 1));
}
