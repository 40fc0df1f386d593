/*
 * Checks the times of a clip's keys and events against its length and gives the first complaint,
 * worded to follow the clip's name.
 */
#include "tools/pack/templates/ClipCheck.h"

#include <sstream>

namespace {

bool areKeys(const std::string& at, double length)
{
    std::istringstream keys(at);
    // Starts below 0 so that a first key at 0 counts as later. An empty list leaves it at -1 and
    // is refused at the end.
    double last = -1;
    for (std::string key; std::getline(keys, key, ',');) {
        std::istringstream numbers(key);
        double time = 0, value = 0;
        // A key is exactly two numbers: "0.2 1" passes, while "0.2" and "0.2 1 3" don't.
        if (!(numbers >> time >> value) || !(numbers >> std::ws).eof() || time <= last || time > length)
            return false;
        last = time;
    }
    return last >= 0;
}

} // namespace

std::string clipComplaint(pugi::xml_node clip)
{
    const double length = clip.attribute("length").as_double();
    if (length <= 0)
        return "has no length";
    for (const pugi::xml_node key : clip.children("key"))
        if (!areKeys(key.attribute("at").value(), length))
            return std::string("has keys at \"") + key.attribute("at").value() +
                   "\"; they look like \"0 0.8, 0.2 1\", each later than the last and none after the clip's "
                   "end";
    for (const pugi::xml_node event : clip.children("event"))
        if (event.attribute("at").as_double() < 0 || event.attribute("at").as_double() > length)
            return std::string("ends before it calls \"") + event.attribute("call").value() + "\"";
    return "";
}
