/*
 * Leads the player through the first battle by a chain of delayed calls and clicks on spotlights.
 * Step1 leads to Step2, the warrior's click to ExitStep2, and from there the way goes to Step3 or
 * straight to Step4. After Step4 the spotlights of step 2 return as a reminder, which
 * UpdateReminder ends. The stored tutorial step and a few flags decide what a late timer or click
 * may still do.
 */
#include "game/progression/tutorial/BattleLesson.h"

#include "game/army/stage/BattlePrefab.h"
#include "game/battle/ModeLogicManager.h"
#include "game/battle/camera/CameraAnimatior.h"
#include "game/hud/GUI_GamePanel.h"
#include "game/hud/controls/Stances.h"
#include "game/hud/recruit/RecruitBar.h"
#include "game/progression/tutorial/TutorialManager.h"
#include "game/progression/tutorial/TutorialMask.h"

using Look = Spotlight::Look;

// Places in the recruit bar.
static constexpr int minerSlot = 0;
static constexpr int warriorSlot = 1;

static constexpr float fadeSeconds = 0.5f;

static constexpr float introAfter = 2;
static constexpr float introSkippedAfter = 3;
static constexpr float introEndsAfter = 8;

static constexpr float minerDesStays = 6;
static constexpr float lateMinerDesAfter = 1;
static constexpr float descriptionsStay = 4;
// The warrior's description stands on the miner's, or in its place.
static constexpr float mStep2Item1Down = -139;
static constexpr float mStep2Item1Up = -238;

static constexpr float watchAfter = 1;
static constexpr float beaconHeight = 0.1f;
static constexpr float beaconAhead = 38;
static constexpr float beaconStays = 4.5f;
static constexpr float cameraFliesAfter = 2.5f;
static constexpr float watchEndsAfter = 3;

// Nobody is reminded who has so many.
static constexpr int enoughMiners = 6;
static constexpr int enoughHeroes = 50;

static TutorialManager& tutorial()
{
    return TutorialManager::Instance();
}

// Dereferences the current mode unchecked, so it may only be called while there is one.
static ModeLogicBase& battle()
{
    return *ModeLogicManager::Instance().mCurMode();
}

// The miner and warrior spotlights serve both step 2 and the reminder. Their handlers look at
// isShowExitStep4ShowStep2Create at each click to choose which of the two is meant.
BattleLesson::BattleLesson(UIBase& own, GUI_GamePanel& screen, TutorialMask& mask)
    : HudPart(screen), mask(mask), root(own.resource->get("Root_Bottom")),
      miner(own, "Root_Bottom/Step2/createarmyitem0",
            screen.resource->get("CreateList/BG/Content/createarmyitem0"),
            [this] { isShowExitStep4ShowStep2Create ? OnClickReminderItem0() : OnClickStep2Item0(); }),
      warrior(own, "Root_Bottom/Step2/createarmyitem1",
              screen.resource->get("CreateList/BG/Content/createarmyitem1"),
              [this] { isShowExitStep4ShowStep2Create ? OnClickReminderItem1() : OnClickStep2Item1(); }),
      attack(own, "Root_Bottom/Step3/Btn_Attack", screen.resource->get("CreateList/GameState/Btn_Attack"),
             [this] { OnClickStep3Attack(); }),
      minerDes(root.get("Step2/createarmyitem0Des"), fadeSeconds, fadeSeconds),
      warriorDes(root.get("Step2/createarmyitem1Des"), fadeSeconds, fadeSeconds),
      watch(root.get("Step4"), fadeSeconds, fadeSeconds)
{
    root.get("StepMaskBg").add<Follower>(screen.resource->get("CreateList/GameState/Stances"));
}

void BattleLesson::After(float seconds, std::function<void()> action) const
{
    battle().clock.After(seconds, std::move(action), this);
}

void BattleLesson::CreateArmy(int uiId) const
{
    (uiId == minerSlot ? miner : warrior).overlay.get("TipsNew").setActive(false);
    panel.Part<RecruitBar>().CreateArmy(uiId);
}

// --- step 1: the miner introduces himself

void BattleLesson::Step1()
{
    mask.mMaskAnim(introAfter);
    After(introAfter, [this] { root.get("Step1").setActive(true); });
    // A click can't skip the intro in its first three seconds, because SkipIntro does nothing
    // until isStartStep1 is set. Without a click the call after eight seconds goes on.
    After(introSkippedAfter, [this] {
        isStartStep1 = true;
        root.get("Step1/TutorialTips").setActive(true);
    });
    After(introEndsAfter, [this] { SkipIntro(); });
}

void BattleLesson::SkipIntro()
{
    // Taking the flag and clearing it in one go lets Step2 start once, whether the click or the
    // timer comes first.
    if (std::exchange(isStartStep1, false))
        Step2();
}

// --- step 2: a miner and a warrior

void BattleLesson::Step2()
{
    tutorial().ChangeTutorialStep(TutorialStep::Recruit);
    TutorialManager::Report(TutorialMark::RecruitAsked);
    root.get("Step1").setActive(false);
    root.get("Step2").setActive(true);
    miner.Show(Look::Teaching);
    warrior.Show(Look::Unseen);
}

void BattleLesson::OnClickStep2Item0()
{
    mStep2ClickItem0 = true;
    CreateArmy(minerSlot);
    TutorialManager::Report(TutorialMark::MinerRecruited);
    miner.Show(Look::Off);
    warrior.Show(Look::Teaching);
    minerDes.Show();
    // Once the warrior is recruited the step is Attack, and ExitStep2 hides both descriptions
    // together. This timer must then leave the miner's alone.
    After(minerDesStays, [this] {
        if (TutorialProgress::Step() == TutorialStep::Recruit)
            minerDes.Hide();
    });
}

void BattleLesson::OnClickStep2Item1()
{
    CreateArmy(warriorSlot);
    TutorialManager::Report(TutorialMark::WarriorRecruited);
    miner.Show(Look::Off);
    warrior.Show(Look::Off);
    mask.Hide();

    // The warrior can be recruited first. The miner's description then follows a second later, and
    // the warrior's is placed at once as if it already stood there.
    if (!mStep2ClickItem0)
        After(lateMinerDesAfter, [this] { minerDes.Show(); });
    vec3 place = warriorDes.object.position();
    // With the miner's description visible or still to come, y is -139; if it was shown and has
    // gone again, y is -238.
    place.y = minerDes.IsShown() || !mStep2ClickItem0 ? mStep2Item1Down : mStep2Item1Up;
    warriorDes.object.setPosition(place);
    warriorDes.Show();

    // The descriptions stay four seconds and fade for half a second before "Step2" is switched
    // off. The next step comes one second after the fade begins.
    After(descriptionsStay, [this] { ExitStep2(); });
    tutorial().ChangeTutorialStep(TutorialStep::Attack);
}

void BattleLesson::ExitStep2()
{
    minerDes.Hide();
    warriorDes.Hide();
    After(fadeSeconds, [this] { root.get("Step2").setActive(false); });
    // A player who has already ordered the attack by himself isn't asked for it again.
    After(2 * fadeSeconds, [this] { battle().player.IsAttacking() ? Step4() : Step3(); });
}

// --- step 3: the order to attack

void BattleLesson::Step3()
{
    mask.mMaskAnim(fadeSeconds);
    root.get("Step3").setActive(true);
    attack.Show(Look::Teaching);
}

void BattleLesson::OnClickStep3Attack()
{
    TutorialManager::Report(TutorialMark::AttackOrdered);
    panel.Part<Stances>().OnClickChangeArmyState(ArmyStateType::eAttack);
    mask.Hide();
    root.get("Step3").setActive(false);
    After(watchAfter, [this] { Step4(); });
}

// The first attack is not taken back.
void BattleLesson::StanceChosen(ArmyStateType stance)
{
    // This also hears a choice made outside step 3. The cover over the stances then stays until
    // End removes it.
    if (stance == ArmyStateType::eAttack && TutorialProgress::Step() <= TutorialStep::Victory)
        root.get("StepMaskBg").setActive(true);
}

// --- step 4: where the armies meet

void BattleLesson::Step4()
{
    TutorialManager::Report(TutorialMark::Watching);
    tutorial().ChangeTutorialStep(TutorialStep::Watch);
    watch.Show();
    // Counted from the start of this step, the camera flies at 2.5 seconds, the text begins to
    // fade at 3 and the reminder comes at 3.5.
    After(cameraFliesAfter, [this] {
        // The end of a battle has its own flight.
        if (panel.LiveBattle())
            CameraAnimatior::Instance()->GuideCameraMove();
    });
    After(watchEndsAfter, [this] { ExitStep4(); });

    // The beacon is set relative to where the camera stands now, before its flight: with the
    // camera at z -10 it appears at z 28.
    const float cameraZ = CameraAnimatior::Instance()->object().position().z;
    spawnPrefab("eff_step4tutorial", {0, beaconHeight, cameraZ + beaconAhead}, beaconStays);
}

void BattleLesson::ExitStep4()
{
    tutorial().ChangeTutorialStep(TutorialStep::Victory);
    watch.Hide();
    After(fadeSeconds, [this] { ExitStep4ShowStep2Creste(); });
}

// --- the reminder: one more of each, while the armies fight

void BattleLesson::ExitStep4ShowStep2Creste()
{
    isShowExitStep4ShowStep2Create = true;
    root.get("Step2").setActive(true);
    const ArmyType kind = ArmyType::eArmyMill_4;
    // Miners in the field and those still among the recruits both count. With 4 and 1 the hand
    // points at the miner; with 4 and 2 it doesn't.
    const int num = battle().player.CountOf(kind) + battle().recruits.CountOf(kind);
    miner.Show(num < enoughMiners ? Look::Pointing : Look::Off);
}

void BattleLesson::UpdateReminder()
{
    if (!isShowExitStep4ShowStep2Create)
        return;
    // The end of the battle closes the whole reminder, while fifty heroes only switch off the
    // hands and leave the flag set.
    if (!panel.LiveBattle()) {
        isShowExitStep4ShowStep2Create = false;
        root.get("Step2").setActive(false);
    } else if (battle().recruits.HeroCount() >= enoughHeroes) {
        miner.Show(Look::Off);
        warrior.Show(Look::Off);
    }
}

void BattleLesson::OnClickReminderItem0()
{
    miner.Show(Look::Off);
    CreateArmy(minerSlot);
    // The hand moves on to the warrior only if none has been recruited since the reminder began.
    if (!isClickExitStep4ShowStep2CreateItem1)
        warrior.Show(Look::Pointing);
}

void BattleLesson::OnClickReminderItem1()
{
    warrior.Show(Look::Off);
    CreateArmy(warriorSlot);
}

// Warriors recruited before the reminder don't count here, so the one from step 2 doesn't suppress
// the hint.
void BattleLesson::Recruited(int uiId)
{
    if (uiId == warriorSlot && isShowExitStep4ShowStep2Create)
        isClickExitStep4ShowStep2CreateItem1 = true;
}

// Can be called in whichever step the lesson is. The step is only raised, so one beyond Victory is
// kept. Clearing the flags makes a later click on the background and UpdateReminder do nothing.
void BattleLesson::End()
{
    if (TutorialProgress::Step() < TutorialStep::Victory)
        tutorial().ChangeTutorialStep(TutorialStep::Victory);
    isStartStep1 = isShowExitStep4ShowStep2Create = false;
    mask.Hide();
    for (const char* group : {"Step1", "Step2", "Step3", "Step4", "StepMaskBg"})
        root.get(group).setActive(false);
}
