/*
 * Gathers the settings that can still be read from a broken SQLite file, without following the
 * links of its trees. Pages loads the file and lays the log's pages over it; readCells then takes
 * each page by itself, Reader walks through the bytes of a cell, and readRecord turns them into
 * values. The constructor sorts these records into entries and lost. Reading past an end throws
 * std::out_of_range, which costs one cell or, in a page's header, the rest of that page.
 */
#include "engine/storage/Salvage.h"

#include <bit>
#include <filesystem>
#include <fstream>
#include <iterator>
#include <optional>
#include <stdexcept>
#include <string_view>
#include <vector>

#include "engine/storage/WriteLog.h"

// The layout of pages, cells and records is described at sqlite.org/fileformat2.html.

namespace engine {

namespace {

constexpr size_t pageSize = WriteLog::pageSize;

enum PageKind
{
    IndexBranch = 2,
    IndexLeaf = 10,
    TableLeaf = 13
};

// Empty if there is no file, so that a log left without its file can still be read.
std::string load(const std::string& file)
{
    if (!std::filesystem::is_regular_file(file))
        return {};
    std::ifstream stream(file, std::ios::binary);
    return {std::istreambuf_iterator<char>(stream), {}};
}

// Reads big-endian numbers and throws at the end of its bytes.
struct Reader
{
    std::string_view bytes;

    std::string_view take(size_t count)
    {
        if (count > bytes.size())
            throw std::out_of_range("cut off");
        const std::string_view taken = bytes.substr(0, count);
        bytes.remove_prefix(count);
        return taken;
    }

    uint64_t number(size_t count)
    {
        uint64_t result = 0;
        for (const char byte : take(count))
            result = result << 8 | uint8_t(byte);
        return result;
    }

    // Seven bits a byte; the ninth byte gives all its bits.
    uint64_t varint()
    {
        uint64_t result = 0;
        for (int i = 0; i < 8; ++i) {
            const uint64_t byte = number(1);
            // The high bit says that more follows: 0x81 0x00 gives 1 << 7 | 0 = 128.
            result = result << 7 | (byte & 0x7F);
            if (byte < 0x80)
                return result;
        }
        return result << 8 | number(1);
    }
};

std::optional<Value> readValue(uint64_t kind, Reader& body)
{
    constexpr size_t widths[] = {0, 1, 2, 3, 4, 6, 8};
    if (kind >= 1 && kind <= 6) {
        const size_t spare = 64 - 8 * widths[kind];
        // Shifting up and back down spreads the sign: the single byte 0xFF becomes -1, not 255.
        return int64_t(body.number(widths[kind]) << spare) >> spare;
    }
    if (kind == 7)
        return std::bit_cast<double>(body.number(8));
    if (kind == 8 || kind == 9)
        return int64_t(kind - 8);
    // Kind 23 is a text of (23 - 13) / 2 = 5 bytes. Null and blobs give nothing, and readRecord
    // then drops the whole record.
    if (kind >= 13 && kind % 2 == 1)
        return std::string(body.take((kind - 13) / 2));
    return {};
}

std::vector<Value> readRecord(const std::string& record)
{
    Reader start{record};
    Reader body{record};
    // The header's length includes the varint that states it, so that one is skipped again before
    // the kinds.
    Reader header{body.take(start.varint())};
    header.varint();

    std::vector<Value> values;
    while (!header.bytes.empty()) {
        if (auto value = readValue(header.varint(), body))
            values.push_back(std::move(*value));
        else
            return {};
    }
    return values;
}

class Pages
{
public:
    explicit Pages(const std::string& file) : bytes(load(file))
    {
        // The oldest come first, so the latest copy of a page wins. A gap that growing leaves is
        // filled with zeros, a kind that readCells passes over.
        for (const auto& [index, content] : WriteLog(file).pages) {
            if (bytes.size() < (index + 1) * pageSize)
                bytes.resize((index + 1) * pageSize);
            bytes.replace(index * pageSize, pageSize, content);
        }
    }

    // Rounded up, so that a cut-off last page is read as far as it goes.
    size_t count() const { return (bytes.size() + pageSize - 1) / pageSize; }

    std::string_view page(size_t index) const
    {
        if (index >= count())
            throw std::out_of_range("no such page");
        return std::string_view(bytes).substr(index * pageSize, pageSize);
    }

    // A cell's record; a long one goes on in pages of its own.
    std::string record(Reader& cell, uint64_t size, size_t mostInCell) const
    {
        // A broken size must not ask for endless memory. The bound also ends a chain of pages that
        // runs in a circle.
        if (size > bytes.size())
            throw std::out_of_range("longer than the file");
        size_t inCell = size;
        if (size > mostInCell) {
            constexpr size_t least = (pageSize - 12) * 32 / 255 - 23;
            // Of 5000 bytes in a table, 489 + 4511 % 4092 = 908 stay in the cell and 4092 fill one
            // more page. For 4500 the sum is 4500, over the limit of 4061, so just 489 stay.
            inCell = least + (size - least) % (pageSize - 4);
            if (inCell > mostInCell)
                inCell = least;
        }

        std::string record;
        record += cell.take(inCell);
        uint64_t next = inCell < size ? cell.number(4) : 0;
        while (record.size() < size) {
            // Page numbers start at 1. The 0 that ends a chain wraps round to a huge index, which
            // page() refuses.
            Reader more{page(size_t(next - 1))};
            next = more.number(4);
            record += more.take(std::min(size_t(size) - record.size(), pageSize - 4));
        }
        return record;
    }

private:
    std::string bytes;
};

// Calls take with the record of every cell that can be read.
template <class Take> void readCells(const Pages& pages, size_t index, Take take)
{
    const std::string_view page = pages.page(index);
    Reader header{page};
    // The first page begins with the file's own header. Cell places count from the page's start
    // even there, so each cell gets a fresh Reader.
    header.take(index == 0 ? 100 : 0);
    const uint64_t kind = header.number(1);
    if (kind != TableLeaf && kind != IndexLeaf && kind != IndexBranch)
        return;
    header.take(2);
    const uint64_t count = header.number(2);
    header.take(kind == IndexBranch ? 7 : 3);

    for (uint64_t i = 0; i < count; ++i) {
        // Read outside the try: once the list of places itself is cut off, the page has no further
        // cells to offer.
        const size_t place = header.number(2);
        try {
            Reader cell{page};
            cell.take(place);
            if (kind == IndexBranch)
                cell.take(4);
            const uint64_t size = cell.varint();
            if (kind == TableLeaf)
                cell.varint();
            const size_t mostInCell = kind == TableLeaf ? pageSize - 35 : (pageSize - 12) * 64 / 255 - 23;
            take(kind == TableLeaf, readRecord(pages.record(cell, size, mostInCell)));
        } catch (const std::out_of_range&) {
            // The next cell may be sound.
        }
    }
}

} // namespace

Salvage::Salvage(const std::string& file)
{
    // Rows of a file that something else made have no checksum.
    std::map<std::string, Value> unchecked;

    const auto takeRecord = [&](bool isRow, const std::vector<Value>& record) {
        const auto* key = record.empty() ? nullptr : std::get_if<std::string>(&record[0]);
        if (!key || record.size() > 3)
            return;
        // The checksum covers key and value, so a row with either one changed fails here and its
        // key, as far as it is readable, goes to lost.
        if (isRow && record.size() == 3 && record[2] == Value(checksum(*key, record[1])))
            entries[*key] = record[1];
        else if (isRow && record.size() == 2)
            unchecked[*key] = record[1];
        else
            lost.insert(*key);
    };

    const Pages pages(file);
    for (size_t i = 0; i < pages.count(); ++i) {
        try {
            readCells(pages, i, takeRecord);
        } catch (const std::out_of_range&) {
            // The next page may be sound.
        }
    }
    if (entries.empty())
        entries = std::move(unchecked);
    // Index records put their keys into lost even when the row is sound, so what was found has to
    // be taken out at the end.
    for (const auto& [key, value] : entries)
        lost.erase(key);
}

} // namespace engine
