#include "tools/pack/BundleFile.h"

void BundleFile::add(nlohmann::json entry, const std::string& bytes)
{
    entry["at"] = data.size();
    entry["size"] = bytes.size();
    data += bytes;
    add(std::move(entry));
}

std::string BundleFile::bytes() const
{
    const std::string names = index.dump();
    std::string result = "TMB1";
    for (int shift = 0; shift < 32; shift += 8)
        result += char(names.size() >> shift & 0xff);
    return result + names + data;
}
