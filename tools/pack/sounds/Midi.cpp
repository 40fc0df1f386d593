#include "tools/pack/sounds/Midi.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>

namespace {

// Walks through the events of all tracks. Only their times and the tempo count.
class Reader
{
public:
    explicit Reader(const std::string& midi) : midi(midi) {}

    double seconds()
    {
        at = 12;
        const double beat = number(2);
        double last = 0;
        while (at + 8 <= midi.size()) {
            at += 4;
            const size_t end = number(4) + at;
            last = std::max(last, double(track(end)));
        }
        return std::round(last / beat) * microsecondsPerBeat / 1e6;
    }

private:
    unsigned byte()
    {
        if (at >= midi.size())
            throw std::runtime_error("the tune ends too early");
        return static_cast<unsigned char>(midi[at++]);
    }

    size_t number(int bytes)
    {
        size_t result = 0;
        for (int i = 0; i < bytes; ++i)
            result = result << 8 | byte();
        return result;
    }

    // Seven bits a byte; the last one has the highest bit clear.
    size_t shortNumber()
    {
        size_t result = 0;
        for (unsigned next = 128; next & 128;) {
            next = byte();
            result = result << 7 | (next & 127);
        }
        return result;
    }

    size_t track(size_t end)
    {
        size_t time = 0;
        unsigned kind = 0;
        while (at < end) {
            time += shortNumber();
            if (static_cast<unsigned char>(midi[at]) & 128)
                kind = byte();
            skipEvent(kind);
        }
        return time;
    }

    void skipEvent(unsigned kind)
    {
        const bool isTempo = kind == 0xFF && byte() == 0x51;
        if (kind >= 0xF0) {
            const size_t length = shortNumber();
            if (isTempo)
                microsecondsPerBeat = double(number(3));
            else
                at += length;
            return;
        }
        // Changes of the instrument and of the pressure have one byte, all others two.
        at += kind >= 0xC0 && kind < 0xE0 ? 1 : 2;
    }

    const std::string& midi;
    size_t at = 0;
    double microsecondsPerBeat = 500000;
};

} // namespace

double midiSeconds(const std::string& midi)
{
    return Reader(midi).seconds();
}
