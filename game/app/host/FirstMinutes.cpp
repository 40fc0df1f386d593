/*
 * Adds up the time played over all runs in the settings and reports each milestone once. Count
 * gathers seconds in memory; Store writes them and decides when the next writing is due.
 */
#include "game/app/host/FirstMinutes.h"

#include "game/app/host/Analyze.h"

static const char* const totalKey = "LeFirstThreeMinutesOnlineTime";

struct Milestone
{
    float seconds;
    const char* event;
    const char* sentKey;
};
static constexpr Milestone milestones[] = {
    {60, "online_1min", "LeisSendFirstTimeMinutesEvent"},
    {180, "online_3min", "LeisSendThreeTimeMinutesEvent"},
};

void FirstMinutes::Count(float seconds)
{
    notStored += seconds;
    if (notStored >= untilStore)
        Store();
}

void FirstMinutes::Store()
{
    const float passed = std::exchange(notStored, 0.0f);

    Settings& settings = Settings::get();
    // The last milestone stands for all, so the table must stay in rising order.
    if (settings.getInt(std::end(milestones)[-1].sentKey) == 1)
        return;

    const float total = std::max(0.0f, settings.getFloat(totalKey)) + passed;
    settings.set(totalKey, total);
    untilStore = storeSeconds;
    for (const Milestone& milestone : milestones) {
        // Half a tick early counts as reached, so rounding in the sum can't delay the report by a
        // tick.
        const float left = milestone.seconds - float(Clock::tick) / 2 - total;
        if (left > 0) {
            untilStore = std::min(untilStore, left);
        } else if (settings.getInt(milestone.sentKey) != 1) {
            Analyze::Instance().adsEvent_1("category", "new_user_main", "sub_category", milestone.event);
            settings.set(milestone.sentKey, 1);
        }
    }
}
