/*
 * Moves bursts between two lists for each type: StartFly takes an idle one or creates it and puts
 * it among the running, and update returns it once its Run reports the end.
 */
#include "game/ui/flights/UI_Animation_FlyCoins.h"

#include "engine/assets/Attributes.h"

void UI_Animation_FlyCoins::read(const pugi::xml_node& node)
{
    curves.burst = attribute::curve(node, "burst");
    curves.flight = attribute::curve(node, "flight");
}

std::shared_ptr<FlyCoinsItem> UI_Animation_FlyCoins::Create(FlyType flyType) const
{
    static constexpr const char* icons[] = {"Coin", "Vit", "Ticket"};
    const Object& icon = object().get(icons[size_t(flyType)]);
    // The burst keeps references to the icon and to curves, so both have to outlive it.
    return std::make_shared<FlyCoinsItem>(icon, curves, flyType == FlyType::eCoin);
}

void UI_Animation_FlyCoins::StartFly(FlyType flyType, int count, const FlyCourse& course,
                                     FlyCoinsItem::Action finishCb, FlyCoinsItem::Action cb)
{
    Bursts& idle = mBackList[size_t(flyType)];
    if (idle.empty())
        idle.push_back(Create(flyType));
    const std::shared_ptr<FlyCoinsItem> burst = idle.back();
    idle.pop_back();
    mRunningList[size_t(flyType)].push_back(burst);
    burst->Start(count, course, std::move(finishCb), std::move(cb));
}

void UI_Animation_FlyCoins::update(float SecTime)
{
    for (size_t type = 0; type < mRunningList.size(); ++type)
        // Callbacks may start others meanwhile.
        for (const auto& burst : Bursts(mRunningList[type]))
            if (burst->Run(SecTime)) {
                // Becomes idle only after Run has returned, so a callback that starts a flight
                // can't be given the burst that is calling it.
                std::erase(mRunningList[type], burst);
                mBackList[type].push_back(burst);
            }
}
