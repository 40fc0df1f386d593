#include "game/main/script/Drive.h"

#include <algorithm>
#include <stdexcept>

#include <unistd.h>

#include "game/main/script/GameProcess.h"
#include "game/main/script/ScriptLine.h"

// What a script finds that says nothing else, so that two runs of it are equal.
static constexpr const char* firstDate = "date 2026-01-05T12:00:00+08:00";

Drive::Drive(bool inWindow) : inWindow(inWindow)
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

bool Drive::isForDevice(const ScriptLine& line) const
{
    static const char* const commands[] = {"seed", "language", "store", "date", "network"};
    return std::find(std::begin(commands), std::end(commands), line.command) != std::end(commands);
}

std::string Drive::play(const ScriptLine& line)
{
    if (line.command == "start")
        return start();
    if (line.command == "quit" || line.command == "kill") {
        if (!game)
            throw std::runtime_error("the game is not running");
        end(line.command == "quit");
        return "ok";
    }
    if (game)
        return game->ask(line.text);

    line.need(1, "COMMAND VALUE, then start");
    if (line.command == "set") {
        entries.push_back(line.text);
    } else if (isForDevice(line)) {
        std::erase_if(device, [&](const auto& known) { return known.first == line.command; });
        device.emplace_back(line.command, line.text);
    } else {
        throw std::runtime_error(line.command + " is unknown, or needs a start before it");
    }
    return "ok";
}

std::string Drive::start()
{
    if (game)
        throw std::runtime_error("the game is running already");
    game = std::make_unique<GameProcess>(inWindow ? "--game-in-window" : "--game");
    for (const auto& [command, text] : device)
        game->ask(text);
    for (const std::string& entry : entries)
        game->ask(entry);
    entries.clear();
    return game->ask("start");
}

void Drive::end(bool orderly)
{
    // The device's clock goes on from here.
    const std::string date = game->ask("clock");
    for (auto& [command, text] : device)
        if (command == "date")
            text = "date " + date;

    if (orderly) {
        game->ask("quit");
        game->join();
    } else {
        game->kill();
    }
    game.reset();
}
