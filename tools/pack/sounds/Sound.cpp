#include "tools/pack/sounds/Sound.h"

#include <cstdlib>
#include <sstream>
#include <vector>

#include "tools/pack/Files.h"
#include "tools/pack/Process.h"
#include "tools/pack/Words.h"
#include "tools/pack/sounds/Midi.h"

namespace {

using Command = std::vector<std::string>;

const char* const instruments = "/usr/share/sounds/sf2/FluidR3_GM.sf2";
constexpr int rate = 44100;

void append(Command& command, const Command& more)
{
    command.insert(command.end(), more.begin(), more.end());
}

// The loudest moment of everything is equally loud; effects may follow. What no small loudspeaker plays would
// only take room from the rest.
Sound finish(const WorkFolder& folder, const std::string& wave, const Command& effects)
{
    const std::string ogg = folder.file("finished.ogg"), raw = folder.file("finished.raw");
    Command command = {"sox", wave, "-C", "5", ogg, "highpass", "70", "gain", "-n", "-3"};
    append(command, effects);
    runProgram(command);

    // One byte a sample tells the length.
    runProgram({"sox", ogg, "-t", "u8", "-c", "1", raw});
    return {readFile(ogg), double(std::filesystem::file_size(raw)) / rate};
}

// With "/", sox lets only a sine fall. Any other wave stands still at its lowest, and all that is heard is a
// thud.
bool fallsSilent(const Command& layer)
{
    const size_t slash = layer.size() > 2 && layer[1] != "sine" ? layer[2].find('/') : std::string::npos;
    return slash != std::string::npos && std::atof(layer[2].c_str()) > std::atof(&layer[2][slash + 1]);
}

} // namespace

Sound Sound::synthesise(const Source& layers)
{
    const WorkFolder folder;
    Command mix = {"sox", "-m"}, effects;
    std::istringstream lines(layers.text);
    size_t offset = 0, count = 0;
    for (std::string line; std::getline(lines, line); offset += line.size() + 1) {
        Command words = wordsOf(line);
        if (words.empty() || words[0][0] == '#')
            continue;
        if (words[0] == "all") {
            effects.assign(words.begin() + 1, words.end());
            continue;
        }
        if (fallsSilent(words))
            layers.fault(offset, "this wave can only fall as FROM:TO");
        const std::string layer = folder.file(std::to_string(count++) + ".wav");
        // The same noise each time, or every build would have its own loudness.
        Command command = {"sox", "-R",  "-r",   std::to_string(rate), "-n", "-c", "1", "-b",
                           "32",  layer, "synth"};
        append(command, words);
        try {
            runProgram(command);
        } catch (const std::runtime_error& error) {
            layers.fault(offset, error.what());
        }
        append(mix, {"-v", "0.2", layer});
    }
    if (count == 0)
        layers.fault(0, "a sound needs a layer");

    std::string wave = folder.file("0.wav");
    if (count > 1) {
        wave = folder.file("mix.wav");
        append(mix, {"-b", "32", wave});
        runProgram(mix);
    }
    try {
        return finish(folder, wave, effects);
    } catch (const std::runtime_error& error) {
        layers.fault(0, error.what());
    }
}

Sound Sound::perform(const Source& tune)
{
    const WorkFolder folder;
    const std::string notes = folder.file("tune.abc"), midi = folder.file("tune.mid"),
                      wave = folder.file("tune.wav");
    writeFile(notes, tune.text);
    try {
        runProgram({"abc2midi", notes, "-o", midi});
        runProgram(
            {"fluidsynth", "-ni", "-r", std::to_string(rate), "-g", "0.5", "-F", wave, instruments, midi});
    } catch (const std::runtime_error& error) {
        tune.fault(0, error.what());
    }

    const double seconds = midiSeconds(readFile(midi));
    if (tune.text.find("%loops") == std::string::npos) {
        // The last note fades soon, since the next sound may follow at once.
        constexpr double rings = 0.8;
        // An orchestra is fuller than any effect that it is heard beside.
        return finish(
            folder, wave,
            {"fade", "t", "0", std::to_string(seconds + rings), std::to_string(rings), "gain", "-3"});
    }

    // What still rings at the end sounds on at the beginning, so that nobody hears the seam.
    const std::string end = std::to_string(seconds);
    const std::string tail = folder.file("tail.wav"), loop = folder.file("loop.wav");
    runProgram({"sox", wave, tail, "trim", end});
    runProgram({"sox", "-m", "-v", "1", wave, "-v", "1", tail, loop, "trim", "0", end});

    // Drums leave little room for the rest, so the loudest moments are held down a little. The first round
    // only sets that off: the second one begins as it ends.
    const std::string even = folder.file("even.wav");
    runProgram({"sox", loop, loop, even, "compand", "0.003,0.25", "3:-60,-60,-26,-20,-14,-14,0,-10", "-6",
                "-20", "0.003", "trim", end});
    return finish(folder, even, {});
}
