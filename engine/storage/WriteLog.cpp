/*
 * Reads a store's write-ahead log and keeps the pages whose salt and checksum are right, up to the
 * last finished transaction. Unlike SQLite it goes on behind a broken frame.
 */
#include "engine/storage/WriteLog.h"

#include <array>
#include <cstdint>
#include <cstring>
#include <filesystem>
#include <fstream>
#include <iterator>
#include <string_view>

// The layout of the log is described at sqlite.org/fileformat2.html.

namespace engine {

namespace {

constexpr size_t logHeader = 32;
constexpr size_t frameHeader = 24;
constexpr size_t frameSize = frameHeader + WriteLog::pageSize;
// Keeps a broken page number from asking for more than 2^18 * 4096 bytes, one gibibyte.
constexpr size_t mostPages = 1 << 18;

using Sum = std::array<uint32_t, 2>;

uint32_t bigEndian(std::string_view bytes, size_t at)
{
    uint32_t number = 0;
    for (const char byte : bytes.substr(at, 4))
        number = number << 8 | uint8_t(byte);
    return number;
}

// Both kinds of header end with it.
Sum storedSum(std::string_view header)
{
    return {bigEndian(header, header.size() - 8), bigEndian(header, header.size() - 4)};
}

// Takes eight bytes a round, so the length must be a multiple of eight. The second sum uses the
// first one's new value.
Sum add(Sum sum, std::string_view bytes)
{
    for (size_t at = 0; at < bytes.size(); at += sizeof(Sum)) {
        Sum words;
        std::memcpy(words.data(), bytes.data() + at, sizeof words);
        sum[0] += words[0] + sum[1];
        sum[1] += words[1] + sum[0];
    }
    return sum;
}

} // namespace

WriteLog::WriteLog(const std::string& file)
{
    if (!std::filesystem::is_regular_file(file + "-wal"))
        return;
    std::ifstream stream(file + "-wal", std::ios::binary);
    const std::string whole{std::istreambuf_iterator<char>(stream), {}};
    const std::string_view log = whole;
    if (log.size() < logHeader + frameSize)
        return;

    // Each frame's sum goes on from the one before. Frames with another salt are left from an earlier round.
    Sum before = storedSum(log.substr(0, logHeader));
    bool isWhole = add({}, log.substr(0, logHeader - 8)) == before;
    // With a broken log header, the first frame has to tell the salt.
    const std::string_view salt = log.substr(isWhole ? 16 : logHeader + 8, 8);
    size_t finished = 0;
    for (size_t at = logHeader; at + frameSize <= log.size(); at += frameSize) {
        const std::string_view header = log.substr(at, frameHeader);
        const std::string_view page = log.substr(at + frameHeader, pageSize);
        const size_t number = bigEndian(header, 0);
        const bool isSound = header.substr(8, 8) == salt && number >= 1 && number <= mostPages &&
                             add(add(before, header.substr(0, 8)), page) == storedSum(header);
        // Taken even from a broken frame, so that the next one can be checked on its own.
        before = storedSum(header);
        isWhole = isWhole && isSound;
        if (!isSound)
            continue;
        pages.push_back({number - 1, std::string(page)});
        if (const bool endsTransaction = bigEndian(header, 4) != 0; endsTransaction) {
            finished = pages.size();
            // If the second of three frames is broken and the third ends a transaction, one and
            // three are kept and this is true. A broken last frame doesn't set it.
            isDamaged = !isWhole;
        }
    }
    pages.resize(finished);
}

} // namespace engine
