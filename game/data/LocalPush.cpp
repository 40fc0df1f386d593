#include "game/data/LocalPush.h"

#include "game/app/host/HostApi.h"
#include "game/app/panels/LocalizationManager.h"

void LocalPush::AddPush(PushType type, int64_t moment)
{
    constexpr int texts = 3;
    const bool isVit = type == PushType::mVit;
    const std::string indexKey = isVit ? "mVitPushIndex" : "mEndLessPushIndex";
    const int index = std::clamp(Settings::get().getInt(indexKey), 0, texts - 1);
    Settings::get().set(indexKey, (index + 1) % texts);

    const std::string key = (isVit ? "push-vit-" : "push-endless-") + std::to_string(index);
    log::guarded("AddPush", [&] {
        HostApi::get().event("AddPush",
                             {LocalizationManager::Instance().GetValue(key), std::to_string(moment)});
    });
}
