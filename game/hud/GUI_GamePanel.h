#pragma once

#include <functional>
#include <memory>
#include <stdexcept>
#include <vector>

#include "game/app/Hook.h"
#include "game/app/ModeType.h"
#include "game/app/panels/UIBase.h"
#include "game/army/stage/BattleView.h"
#include "game/hud/HudPart.h"

struct BattleLevel;
class BattlePanels;
class ModeLogicBase;

// The screen on which a battle is played. Each of its parts has its own file; the screen itself only knows
// how a battle runs from its start to its result.
class GUI_GamePanel : public UIBase, public BattleView
{
public:
    GUI_GamePanel();
    ~GUI_GamePanel() override;

    // Listens to the ends of videos.
    static void Connect();
    static void SetPanels(BattlePanels& panels);
    // The first battle has no result like the others, and nothing of it is counted here: won, seconds.
    static inline Hook<void(bool, int)> FirstBattleEnded;
    // Nothing before the first battle.
    static GUI_GamePanel* Get();

    void Init() override;
    void OnEnter(const Paras& paras) override;
    void Run(float SecTime) override;

    // A battle begins, for the first time or again.
    void ReSetGame();
    // The player fights on after he had lost.
    void ReliveGame();
    void ShowStateImg(bool isShow);
    // The controls make room for the pause panel, and come back after it.
    void Pause();
    void PauseBack() { ShowStateImg(true); }
    // Shows coins that the player has got already: they fly from a place of the canvas to the counter, which
    // comes up through a result meanwhile.
    void PlayCoinFly(const std::string& coinCount, engine::vec3 startPos, std::function<void()> then = {});
    // The battle and its screen go, wherever it stands. The caller says where the player goes next.
    static void Leave();

    // Shows or hides an empty sheet for whoever balances a level.
    void ShowLevelInfo();

    // Its one part of that class: Part<RecruitBar>().CreateArmy(1).
    template <class T> T& Part() const
    {
        for (const auto& part : all)
            if (T* const match = dynamic_cast<T*>(part.get()))
                return *match;
        throw std::logic_error("the battle screen has no such part");
    }

    // --- for its parts
    void Add(HudPart& part) { all.emplace_back(&part); }
    template <class... Args> void Tell(void (HudPart::*news)(Args...), Args... args)
    {
        for (const auto& part : all)
            if (part)
                ((*part).*news)(args...);
    }
    // In this tick the battle has become so many seconds old.
    bool IsNow(float moment) const { return clockBefore < moment && moment <= clockNow; }
    bool isEnding() const { return stage == Stage::Over; }
    // The battle, while it can be fought; nothing when it is paused or decided.
    ModeLogicBase* LiveBattle() const;
    // Known before the battle itself is there.
    static ModeType Mode();
    // Of the current or last battle.
    static const BattleLevel& Level();
    // The battle is one of the numbered levels.
    static bool IsNormalMode() { return Mode() == ModeType::nomalType; }

    // --- from the battle
    void StartFlyTxt(engine::vec3 startPos, float num, FlyTxtType type) override;
    void StartFlyTxt1(engine::vec3 startPos, const std::string& text, engine::Colour color) override;
    void UpdateTxt_GoldCount(int gold, bool isPlayAnim) override;
    void UpdateTxt_HeroCount() override;
    void UpdateGameIconArmyCount(int army1, int army2, int army3) override;
    void StartSoundChat(Fighter& speaker) override;
    void RunsAway(Fighter& fighter) override;
    void CloseChat() override;
    void EnemyConvenes() override;
    void ShowHint(GameHint gameHint) override;
    void CloseRaidHint() override;
    void ShowNewTipsMonster(int id) override;
    void LoadProgress(int index) override;
    void InitBossHp(const char* name, int everyHp, float maxHp) override;
    void UpdateBossHpShow(float num) override;
    void WithdrawOffers() override;
    void Decided() override;
    void HideControls() override;
    void EndGame(bool isSucceed) override;

    // Seconds of battle, without pauses.
    float mGameTime = 0;
    // What the player has made use of in this battle.
    struct Record
    {
        bool mIsReliveEvent = false;
        bool mIsPauseBuffEvent = false;
        int mCurClickSpeedUpCount = 0;
        // Heads that he has recruited and not taken back.
        int mGameCreateArmyCount = 0;
    } record;

private:
    struct Parts;

    enum class Stage
    {
        Entering,
        Running,
        ReliveOffered,
        Over,
    };

    void Begin();
    void GameOver(bool isSucceed);
    static void Announce(bool isSucceed);

    static inline BattlePanels* panels = nullptr;

    std::unique_ptr<Parts> parts;
    std::vector<engine::Handle<HudPart>> all;
    // The battle's time in the last tick of the parts, and in this one.
    float clockBefore = 0;
    float clockNow = 0;
    Stage stage = Stage::Entering;
    // The hint with its number comes with the screen, and not again with a restart.
    bool isLevelNamed = false;
    bool mIsShowRelivePanel = false;
};
