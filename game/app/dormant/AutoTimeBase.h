#pragma once

#include <functional>
#include <string>

// A timer that tells when its time has come and can be kept as a line of text.
class AutoTimeBase
{
public:
    using Callback = std::function<void()>;

    virtual ~AutoTimeBase() = default;

    // True once the time has come. SecTime is that of the tick.
    virtual bool Update(float SecTime) = 0;
    virtual std::string Serialization() const = 0;
    // Throws on a text that Serialization never wrote, and changes nothing.
    virtual void Deserialize(const std::string& data) = 0;

    void SetCallBack(Callback cb) { callback = std::move(cb); }

    // "01:02:05" and "62:05".
    static std::string ParseIntToTimeInHour(int seconds);
    static std::string ParseIntToTimeInMinute(int seconds);

protected:
    void Report() const
    {
        if (callback)
            callback();
    }

private:
    Callback callback;
};
