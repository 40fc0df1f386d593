/*
 * Joins the assets' bytes into one block and puts an index before it that tells where each lies.
 */
#include "tools/pack/BundleFile.h"

#include <zlib.h>

void BundleFile::add(nlohmann::json entry, const std::string& bytes)
{
    // Must be taken before the bytes are appended, as it is their offset from the start of data.
    entry["at"] = data.size();
    entry["size"] = bytes.size();
    data += bytes;
    add(std::move(entry));
}

// Four bytes, the lowest first.
static std::string written(size_t number)
{
    std::string result;
    for (int shift = 0; shift < 32; shift += 8)
        result += char(number >> shift & 0xff);
    return result;
}

std::string BundleFile::bytes() const
{
    const std::string names = index.dump();
    const std::string content = written(names.size()) + names + data;
    const auto sum = crc32(0, reinterpret_cast<const Bytef*>(content.data()), uInt(content.size()));
    return "TMB2" + written(sum) + content;
}
