#pragma once

#include <string>

// What the host knows of the device. It is asked until it has answered something.
class DeviceHelper
{
public:
    static std::string GetDeviceId();
    // "unknown" where the host has none.
    static std::string GetDeviceBrand();
    // "no permission" where the host refuses.
    static std::string GetDeviceIDFAorIMEI();
    static std::string GetSystemVersion();
};

// The host's clipboard, which this host doesn't have: nothing goes in, nothing comes out. The game copies
// through engine::System.
class ClipBoard
{
public:
    static void CopyToClipboard(const std::string&) {}
    static std::string GetClipboardContent() { return ""; }
};
