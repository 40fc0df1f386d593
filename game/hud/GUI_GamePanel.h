#pragma once

#include <memory>

#include "game/app/panels/UIBase.h"
#include "game/army/stage/BattleView.h"

class ModeLogicBase;
class TopBar;

// The screen on which a battle is played. Each of its parts has its own file; the screen itself only knows
// how a battle runs from its start to its result.
class GUI_GamePanel : public UIBase, public BattleView
{
public:
    GUI_GamePanel();
    ~GUI_GamePanel() override;

    // Fills the shell's group of hooks.
    static void Connect();

    void Init() override;
    void OnEnter(const Paras& paras) override;
    void Run(float SecTime) override;

    // A battle begins, for the first time or again.
    void ReSetGame();
    // The player fights on after he had lost.
    void ReliveGame();
    void ShowStateImg(bool isShow);
    // Leaves the battle, wherever it stands.
    static void BackToHub();

    // The battle, while it can be fought; nothing when it is paused or decided.
    ModeLogicBase* LiveBattle() const;
    TopBar& Top() const;
    // The lucky number is known.
    bool isStartDice() const;

    // --- from the battle
    void StartFlyTxt(engine::vec3 startPos, float num, FlyTxtType type) override;
    void StartFlyTxt1(engine::vec3 startPos, const std::string& text, engine::Colour color) override;
    void UpdateTxt_GoldCount(int gold, bool isPlayAnim) override;
    void UpdateTxt_HeroCount() override;
    void UpdateGameIconArmyCount(int army1, int army2, int army3) override;
    void ShowHint(GameHint gameHint) override;
    void CloseRaidHint() override;
    void ShowNewTipsMonster(int id) override;
    void LoadProgress(int index) override;
    void InitBossHp(const char* name, int everyHp, float maxHp) override;
    void UpdateBossHpShow(float num) override;
    void HideControls() override { ShowStateImg(false); }
    void EndGame(bool isSucceed) override;

    // Seconds of battle, without pauses.
    float mGameTime = 0;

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

    std::unique_ptr<Parts> parts;
    Stage stage = Stage::Entering;
    bool mIsShowRelivePanel = false;
};
