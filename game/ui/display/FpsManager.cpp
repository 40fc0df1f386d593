/*
 * Chooses the render size across several starts. Until the test has run, start derives a design
 * size from the screen and applies a reduced form of it on 9 to 16 screens. SetFpsCanTest arms the
 * measurement, update fills a ring of eight samples, and StopFPSTest marks the test done and
 * stores the design size if the average was high enough. Later starts read the stored size.
 */
#include "game/ui/display/FpsManager.h"

#include <numeric>

#include "game/data/PlayerDate.h"

// 0 while the measurement is pending, 1 once it ran.
static const char* const testedKey = "FPSOverTest";
static const char* const widthKey = "ChangeWidth";
static const char* const heightKey = "ChangeHeight";

static constexpr int LimitLevel = 1;
// A battle's beginning is no measure.
static constexpr float LimitMinute = 3;
static constexpr double f_UpdateInterval = 0.5;
static constexpr float enoughFps = 24;
static constexpr float reduction = 0.8f;
// Of a stored size, in both directions.
static constexpr int fewestPixels = 100;
static constexpr int mostPixels = 8192;

static constexpr float commonShape = 9.0f / 16;

static float shape()
{
    return float(Screen::get().width()) / float(Screen::get().height());
}

static glm::ivec2 designSize()
{
    // 1080 by 1920 has exactly the common shape and gives 607 by 1080. 1080 by 2340 has about
    // 0.46, is raised to 0.54 and gives 584 by 1267.
    const float part = shape() == commonShape ? shape() : shape() + 0.08f;
    return {int(float(Screen::get().width()) * part), int(float(Screen::get().height()) * part)};
}

void FpsManager::start()
{
    Screen& screen = Screen::get();
    const Settings& settings = Settings::get();
    if (settings.getInt(testedKey) == 1) {
        const glm::ivec2 kept(settings.getInt(widthKey), settings.getInt(heightKey));
        // A pair with a side outside these limits leaves the render size alone.
        if (std::min(kept.x, kept.y) >= fewestPixels && std::max(kept.x, kept.y) <= mostPixels)
            screen.setRenderSize(kept.x, kept.y);
        return;
    }

    design = designSize();
    if (shape() == commonShape)
        ApplyReduced();
}

bool FpsManager::IspadResolution()
{
    // The larger of the ratio and its inverse treats upright and sideways screens alike: 1536 by
    // 2048 gives 1.333, which is in the range.
    const float longSide = std::max(shape(), 1 / shape());
    return longSide > 1.2833f && longSide < 1.3833f;
}

void FpsManager::JudgeFpsPid()
{
    if (!IspadResolution())
        return;
    design = designSize();
    Screen::get().setRenderSize(design.x, design.y);
}

void FpsManager::ApplyReduced() const
{
    const Screen& screen = Screen::get();
    // The design width is 0 until a size was worked out. 607 by 1080 is reduced to 485 by 864.
    if (design.x > 0 && design.x < screen.width() && design.y < screen.height())
        Screen::get().setRenderSize(int(float(design.x) * reduction), int(float(design.y) * reduction));
}

void FpsManager::SetFpsCanTest()
{
    Settings& settings = Settings::get();
    if (PlayerDate::mPlayLevel == LimitLevel) {
        CurrentTime = 0;
        // Only missing keys are written, so a finished test keeps its 1 when this level is played
        // again.
        for (const char* key : {testedKey, "ChangeFPS"})
            if (!settings.has(key))
                settings.set(key, 0);
        IsStartLevel = true;
    } else {
        IsStartLevel = settings.has(testedKey) && settings.getInt(testedKey) == 0;
    }
}

void FpsManager::update(float SecTime)
{
    if (!IsStartLevel)
        return;
    const Screen::Shown shown = Screen::get().shown();
    if (CurrentTime < LimitMinute) {
        CurrentTime += SecTime;
        // Moves along during the wait, so that the first sample does not include it.
        atLastSample = shown;
        return;
    }

    const double passed = shown.seconds - atLastSample.seconds;
    if (passed <= f_UpdateInterval)
        return;
    // Divided by the time that really passed: 18 pictures in 0.6 seconds count as 30.
    fps_Array[fpsIndex] = float(double(shown.pictures - atLastSample.pictures) / passed);
    fpsIndex = (fpsIndex + 1) % fps_Array.size();
    atLastSample = shown;
}

void FpsManager::StopFPSTest()
{
    Settings& settings = Settings::get();
    if (!settings.has(testedKey) || settings.getInt(testedKey) != 0)
        return;
    IsStartLevel = false;
    settings.set(testedKey, 1);
    ApplyReduced();

    // Slots not yet filled count as 0 and lower the average: four samples of 40 give 20, which is
    // below the limit.
    const float average = std::accumulate(fps_Array.begin(), fps_Array.end(), 0.0f) / float(fps_Array.size());
    if (average < enoughFps || settings.has(widthKey))
        return;
    settings.set(widthKey, design.x);
    settings.set(heightKey, design.y);
}
