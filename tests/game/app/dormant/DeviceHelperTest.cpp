/*
 * Puts a host of its own under the device helpers and checks what they make of its answers. It all
 * happens inside ownRun, since a chosen host and remembered answers would reach other tests.
 */
#include "game/app/dormant/DeviceHelper.h"

#include "game/app/host/LocalHost.h"
#include "game/app/host/SDKManager.h"
#include "tests/Common.h"
#include "tests/OwnRun.h"

TEST(DeviceHelper, AsksTheHostOnceAndNamesWhatItDoesNotTell)
{
    ownRun([] {
        struct CountingHost : LocalHost
        {
            // A second question would bring "late", so "unknown" twice proves that the first
            // answer was kept.
            std::string brand() override { return ++asked > 1 ? "late" : ""; }
            int asked = 0;
        } host;
        HostApi::use(host);

        EXPECT_EQ(DeviceHelper::GetDeviceBrand(), "unknown");
        EXPECT_EQ(SDKManager::InitDeviceModel().at("brand"), "unknown");
        EXPECT_EQ(DeviceHelper::GetDeviceIDFAorIMEI(), "no permission");

        const std::string id = DeviceHelper::GetDeviceId();
        EXPECT_EQ(id.size(), 16u);
        EXPECT_EQ(LocalHost().deviceId(), id) << "the next run has the same one";

        ClipBoard::CopyToClipboard("123");
        EXPECT_EQ(ClipBoard::GetClipboardContent(), "");
    });
}
