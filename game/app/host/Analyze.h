#pragma once

#include <string>

#include "game/app/core/Single.h"

// A count that lives in the settings. Reading one that was never written begins it with 1; += adds to it.
class AnalyzeCount
{
public:
    explicit AnalyzeCount(const char* key) : key(key) {}

    operator int() const;
    AnalyzeCount& operator+=(int value);

private:
    const char* key;
};

// Tells the host what the player does.
class Analyze : public Single<Analyze>
{
public:
    // Videos of single offers: out of coins, lottery, triple, parcel, expedition, sign-in, absence, rage.
    AnalyzeCount anxinTishiNum{"Analyze_anxinTishi"};
    AnalyzeCount chujiangNum{"Analyze_chujiang"};
    AnalyzeCount sanbei{"Analyze_sanbei"};
    AnalyzeCount chaikuaidiNum{"Analyze_chaikuaidi"};
    AnalyzeCount shangBeiRenwu{"Analyze_shangBeiRenwu"};
    AnalyzeCount qiandaoNum{"Analyze_qiandao"};
    AnalyzeCount lixiannum{"Analyze_lixian"};
    AnalyzeCount jiasu{"Analyze_jiasu"};
    // Videos watched today.
    AnalyzeCount guanggaoShuangbei{"guanggaoShuangbei"};

    // --- start and progress
    void user_new();
    void use_active(const std::string& key, const std::string& value);
    void useActive();
    void use_load(const std::string& key, const std::string& value);
    void use_lv1_up(const std::string& key, const std::string& value, const std::string& key1,
                    const std::string& value1);
    void user_guid(const std::string& key, const std::string& value);
    void levelEvent(const std::string& value);
    void useSetLevel(const std::string& level);
    void UseQiangHua(const std::string& intensify_free_update);
    void actEvent(const std::string& value);
    void interstitialVideo();
    void adsEvent(const std::string& key, const std::string& value);
    void adsEvent_1(const std::string& key, const std::string& value, const std::string& key1,
                    const std::string& value1);
    void Useractionevent(const std::string& soidlder, const std::string& levelId, const std::string& result,
                         const std::string& frontbuff, const std::string& pausebuff,
                         const std::string& stage_time, const std::string& if_retry, const std::string& score,
                         const std::string& ifadjust, const std::string& expedite_time);

    // --- a video offer: seen, tapped, started, closed early, rewarded. The id is the same for all steps.
    void exposeVideoEvent(const std::string& main, const std::string& sub, const std::string& type,
                          const std::string& name, const std::string& num);
    void clickVideoEvent(const std::string& main, const std::string& sub, const std::string& type,
                         const std::string& name, const std::string& num, const std::string& id);
    void playVideoEvent(const std::string& main, const std::string& sub, const std::string& type,
                        const std::string& name, const std::string& num, const std::string& id);
    void closeVideoEvent(const std::string& main, const std::string& sub, const std::string& type,
                         const std::string& name, const std::string& num, const std::string& id);
    void SuccerVideoEvent(const std::string& main, const std::string& sub, const std::string& type,
                          const std::string& name, const std::string& num, const std::string& id);

    // --- coins
    void consumeCoinEvent(const std::string& _category, const std::string& category, const std::string& sub,
                          const std::string& name, const std::string& num, const std::string& cost,
                          const std::string& type);
    void gainCoinEvent(const std::string& currency, const std::string& _category, const std::string& sub,
                       const std::string& type, const std::string& value, const std::string& num);

private:
    // What was sent last, so that a repeated sight or a double tap counts once.
    double exposetime = -1;
    std::string exportType;
    std::string exportSub;
    double clickTime = -1;
    std::string clickType;
    double activeTime = -1;
};
