/*
 * Taps controls in forked copies of the process, so that whatever a tap does is gone with its
 * copy. One copy runs tryEach, which lets the game go quiet, collects the controls and forks
 * again: once for an untouched run, and once for each control that is new. Each run sends digests
 * of the screen and a count of clicks back through a pipe as JSON, and the differences become the
 * answer. In the calling process only the set of tried paths grows.
 */
#include "game/main/script/TapTrial.h"

#include <cstdio>
#include <functional>
#include <stdexcept>
#include <string_view>

#include <sys/wait.h>
#include <unistd.h>

#include "engine/Engine.h"
#include "engine/gui/Canvas.h"
#include "engine/gui/DrawList.h"
#include "engine/gui/controls/Button.h"
#include "engine/gui/touch/Pointer.h"
#include "engine/gui/touch/Sight.h"
#include "engine/platform/Input.h"
#include "game/main/script/ScriptEar.h"

using nlohmann::json;

namespace {

// Some buttons keep quiet for a second after the last click.
constexpr int quietTicks = 60;
constexpr int heldTicks = 4;
// An answer that comes later than this is none.
constexpr int patientTicks = 12;

size_t screenDigest()
{
    // Hashes the raw bytes of the vertices, so two digests are equal when the same geometry is
    // drawn. They are compared only between copies of one process.
    DrawList list;
    buildDrawList(Canvas::get().object(), list);
    const auto* const bytes = reinterpret_cast<const char*>(list.vertices.data());
    return std::hash<std::string_view>()({bytes, list.vertices.size() * sizeof(DrawList::Vertex)});
}

// Its middle; for a shade, whose middle is behind its window, a point at its edge.
std::optional<vec2> reach(const Object& control)
{
    const Button* const button = control.component<Button>();
    const std::optional<vec2> centre = sight::centre(control);
    if (!centre || (button && !button->isInteractable()))
        return {};
    const vec2 corner = Canvas::get().fromLocal(control, control.box().min);
    // The second point lies a twentieth of the way from the corner to the middle: with the corner
    // at 0,0 and the middle at 200,100 it is 10,5. A control that is covered at both points is
    // left out.
    for (const vec2 point : {*centre, glm::mix(corner, *centre, 0.05f)})
        if (Pointer::clickableAt(point) == &control)
            return point;
    return {};
}

void findControls(const Object& object, std::vector<std::pair<std::string, vec2>>& found)
{
    // An inactive object hides its whole branch, so its children aren't visited.
    if (!object.isActiveSelf())
        return;
    if (const std::optional<vec2> point = object.hasAnchors() ? reach(object) : std::nullopt)
        found.emplace_back(object.path(), *point);
    for (size_t i = 0; i < object.childCount(); ++i)
        findControls(object.child(i), found);
}

json inCopy(const std::function<json()>& work)
{
    int ends[2];
    const pid_t copy = pipe(ends) == 0 ? fork() : -1;
    if (copy < 0)
        throw std::runtime_error("the game can't be copied");
    if (copy == 0) {
        Settings::get().leaveFile();
        log::guarded("a copy of the game", [&] { dprintf(ends[1], "%s", work().dump().c_str()); });
        // Leaves without destructors, exit handlers or a flush of buffers that were copied from
        // the parent.
        _exit(0);
    }

    // The parent's own writing end must be closed, or read would never see the end of the pipe.
    close(ends[1]);
    std::string text;
    char piece[1024];
    // Reads to the end before waiting: a copy that blocks on a full pipe would otherwise never
    // exit.
    for (ssize_t size; (size = read(ends[0], piece, sizeof piece)) > 0;)
        text.append(piece, size_t(size));
    close(ends[0]);
    waitpid(copy, nullptr, 0);
    if (text.empty())
        throw std::runtime_error("a tap has ended the game");
    return json::parse(text);
}

// What lets a tap change nothing at all is no control for the player.
std::string faultOf(const json& touched, const json& untouched)
{
    if (touched == untouched)
        return "";
    const int clicks = touched["clicks"];
    // Each word brings its own blank, since it is put right behind the control's name, as in
    // "Button stiff silent".
    return std::string(touched["held"] == untouched["held"] ? " stiff" : "") + (clicks == 0  ? " silent"
                                                                                : clicks > 1 ? " stuttering"
                                                                                             : "");
}

} // namespace

json TapTrial::watch(std::optional<vec2> tap) const
{
    // Drops what was heard before, so that only the clicks of this run are counted.
    ear.take();
    if (tap)
        Input::get().pressPointer(*tap);
    for (int i = 0; i < heldTicks; ++i)
        step();
    // Taken while the finger is still down; after the release it couldn't tell whether the control
    // gives way.
    const size_t held = screenDigest();

    if (tap)
        Input::get().releasePointer();
    for (int i = 0; i < patientTicks; ++i)
        step();
    return {{"held", held}, {"after", screenDigest()}, {"clicks", std::ranges::count(ear.take(), "onclick")}};
}

json TapTrial::tryEach() const
{
    // Waited once, before any fork, so that all runs start from the same state and their digests
    // can be compared.
    for (int i = 0; i < quietTicks; ++i)
        step();
    std::vector<std::pair<std::string, vec2>> controls;
    findControls(Canvas::get().object(), controls);
    // Letters are drawn once here, and not in each copy.
    screenDigest();
    const json untouched = inCopy([this] { return watch({}); });

    // A control without a fault gets an empty text, which tells the caller that it was tried.
    json faults = json::object();
    for (const auto& [path, point] : controls)
        if (!tried.contains(path))
            faults[path] = faultOf(inCopy([this, at = point] { return watch(at); }), untouched);
    return faults;
}

std::string TapTrial::tryNewControls()
{
    const json faults = inCopy([this] { return tryEach(); });
    std::string answer;
    for (const auto& control : faults.items()) {
        const std::string& path = control.key();
        tried.insert(path);
        // Only the last part of the path is named; without a slash, npos + 1 is 0 and the whole
        // path stays.
        if (const std::string fault = control.value(); !fault.empty())
            answer += (answer.empty() ? "" : ", ") + path.substr(path.rfind('/') + 1) + fault;
    }
    return faults.empty() ? "nothing new" : answer.empty() ? "ok" : answer;
}
