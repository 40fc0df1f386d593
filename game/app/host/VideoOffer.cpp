/*
 * Reports each step of a video offer to the analytics. Click stores a fresh id in the settings,
 * and Report reads it back for each later step, so Click has to come before the video starts.
 */
#include "game/app/host/VideoOffer.h"

#include "game/app/host/Analyze.h"

void VideoOffer::Expose() const
{
    Analyze::Instance().exposeVideoEvent(main, sub, type, name, num());
}

void VideoOffer::Click() const
{
    // The network time serves as id, such as "1772424000123", or "0" before its first read.
    Settings::get().set(idKey, std::to_string(SDKManager::Synchronised_time));
    Report(&Analyze::clickVideoEvent);
}

AdHandlers VideoOffer::Handlers(std::function<void()> Succeed, std::function<void()> Close) const
{
    return {.Succeed =
                [this, Succeed = std::move(Succeed)] {
                    Report(&Analyze::SuccerVideoEvent);
                    Succeed();
                },
            .Start = [this] { Report(&Analyze::playVideoEvent); },
            .Close =
                [this, Close = std::move(Close)] {
                    Report(&Analyze::closeVideoEvent);
                    // Close may be left empty; Succeed may not.
                    if (Close)
                        Close();
                }};
}

void VideoOffer::Report(Event event) const
{
    (Analyze::Instance().*event)(main, sub, type, name, num(), Settings::get().getText(idKey));
}
