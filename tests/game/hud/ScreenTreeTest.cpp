/*
 * Checks that the panel of the battle screen contains the objects that code looks up by name. A
 * table pairs the path of a parent, counted from the panel, with the names to be found below it.
 * The test loads the panel's template from its bundle, makes an instance under the canvas and goes
 * through the table. No battle is started, so objects that only some battles use are checked as
 * well. A renamed or moved object shows up here by its path, not first in the battle that needs
 * it.
 */
#include <sstream>

#include "game/app/panels/ABManagerDepend.h"
#include "tests/game/GameTest.h"

// The objects that the battle's modes look for, with those of the modes that only some battles have.
static constexpr std::pair<const char*, const char*> objects[] = {
    {"AwardWarning", "Warning WarningCount"},
    {"ChallengeAward", "CoinCount Image"},
    {"CreateList/BG/Content/createarmyitem0", "Tutorial_Create"},
    {"CreateList/BG/Content/createarmyitem1", "Tutorial_Create"},
    {"CreateList/BG/Content", "createarmyitem3"},
    {"CreateList/GameCreateNewTips", "createarmyitem2Des createarmyitem3Des"},
    {"CreateList/GameState/Anim_Dice/Back", "Count"},
    {"CreateList/GameState/Anim_Dice/GameIconArmy/Army1", "Count star1 star2 star3"},
    {"CreateList/GameState/Anim_Dice/GameIconArmy/Army2", "Count star1 star2 star3"},
    {"CreateList/GameState/Anim_Dice/GameIconArmy/Army3", "Count star1 star2 star3"},
    {"CreateList/GameState/Anim_Dice/GameIconArmy/ArmyInfo", "Info_Info0 Info_Info1 Info_Info2 Info_Number"},
    {"CreateList/GameState/Anim_Dice/GameIconArmy/ShuZiHint", "Info_Number"},
    {"CreateList/GameState/Anim_Dice/GameIconArmy/shuzi", "Count TutorialTips"},
    {"CreateList/GameState/Anim_Dice", "efftuowei2 efftuowei3"},
    {"CreateList/GameState", "Btn_Ad Btn_ArmyBuff Btn_Attack Btn_Guard Btn_Speed Tutorial_Attack"},
    {"CreateList/GameState/Btn_Expedite", "Name Time"},
    {"CreateList", "Root_EndLess Tutorial_ArmyInfoIcon"},
    {"CreateList/TimeLimitMode/ProressBg", "ProressValue"},
    {"CreateList/TimeLimitMode", "ProressTime TimeEnd TimeForward TimeMiddle"},
    {"CreateList/Tutorial", "DragCamera"},
    {"", "Eff_AwardTips GameEndlessClickBg Hint hongkuang"},
    {"FlyBox", "Txt_coins"},
    {"GameAwardClickBg", "eff_guangquan"},
    {"RootFlyTxt", "FlyTxtPrefab FlyTxtPrefab_1"},
    {"Root_EndLess/Root_Buff/AwardList/Content/BuffItem1", "Tutorial_Create"},
    {"Root_EndLess/Root_Buff",
     "Btn_AdEndLessChange Btn_AdEndLessMore Tutorial_NormalAd eff_kuang eff_kuang1 eff_kuang_AD"},
    {"Root_EndLess/Root_Buff/Btn_EndLessSure", "Tutorial_Sure"},
    {"Root_EndLess/Root_BuffDouble", "Btn_AdEndLessDouble Btn_EndLessSure BuffItem0 BuffItem1"},
    {"Root_EndLess/Root_Choose/Bg", "Txt_Choose"},
    {"Root_EndLess/Root_Choose/Btn_Choose0", "Text"},
    {"Root_EndLess/Root_Choose/Btn_Choose1", "Text"},
    {"Root_EndLess/Root_Choose", "Btn_Sure"},
    {"Root_EndLess/Root_Des", "Btn_GiveUp BuffItem Des Double Title"},
    {"Root_EndLess/Root_Des/Btn_Sure", "Img_Ad Text"},
    {"Root_EndLess/Root_LevelShow", "Level"},
    {"Root_EndLess/Root_Skill/SkillInfo", "Btn_Close Btn_Config Btn_Have"},
    {"Root_EndLess/Root_Skill/SkillInfo/Root_Config", "Btn_BuffItem0 Btn_BuffItem1 Btn_Check Item0 Item1"},
    {"Root_EndLess/Root_Skill/SkillInfo/Root_Have", "Content"},
    {"Root_EndLess/Root_Skill/SkillInfo/Root_Info", "Btn_Close"},
    {"Root_EndLess/Root_Skill/SkillInfo/Root_Info/List", "Content"},
    {"Root_EndLess/Tutorial", "Tutorial_Step1 Tutorial_Step4"},
    {"Root_EndLess", "eff_lizifei eff_lizifei_AD"},
    {"Root_Top/Top/AwardComboShow/Combo", "ComboProgress"},
    {"Root_Top/Top/AwardComboShow", "Count"},
    {"Root_Top/Top/AwardTime/Box/Progress", "Value"},
    {"Root_Top/Top/AwardTime/Box", "box0 box1 box2"},
    {"Root_Top/Top/AwardTime", "FinishTime"},
    {"Root_Top/Top/BG/Img_HeroCount", "Txt_HeroCount maxCount"},
    {"Root_Top/Top", "BG1 Btn_Pause"},
    {"Root_Top/Top/Challenge", "CoinCount Des"},
    {"Root_Top/Top/Challenge/CurChallenge", "CurCount CurDes"},
    {"Root_Top/Top/Coin/CoinBg", "eff_light"},
    {"Root_Top/Top/Coin", "CoinCount"},
    {"Root_Top/Top/DefencePro", "Play Progress Qizi"},
    {"Root_Top/Top/HpShow", "hpBar"},
    {"Root_Top/Top/Img_GoldCount", "Txt_GoldCount"},
    {"Root_Top/Top/TopUIEndLess/Info", "Txt_CurLevel Txt_MaxLevel Txt_MonsterCount"},
    {"Root_Top/Top/TopUIEndLess/MoneyPot", "Coin"},
    {"Root_Top/Top/TopUIEndLess/Root_BtnSkill", "Btn_Skill eff"},
    {"TipsNewMonster/BG", "Icon Text"},
};

// Uses GameTest itself rather than HudTest, because the bare panel is enough: it is never opened
// as a screen and no level is chosen.
TEST_F(GameTest, BattleScreenHasEveryObject)
{
    // Has to come first: the instance below is hung under Canvas/UI, which is looked up in the
    // running world.
    Start();
    ABManagerDepend& bundles = ABManagerDepend::Instance();
    // The bundle has to be loaded before the template can be asked for. The returned key names the
    // bundle in that request.
    const std::string keyPath = bundles.LoadAssetBundle("gui_gamepanel", true);
    const auto screen = bundles.GetResource<Template>(keyPath, "GUI_GamePanel");
    // The names are looked up in an instance, as the game would do it, and not in the template.
    const Object& panel = screen->instantiate(&World::get().root().get("Canvas/UI"));
    for (const auto& [parent, names] : objects) {
        // An empty path stands for the panel itself, as in the row with Hint and hongkuang. Any
        // other path is looked up from the panel down.
        const Object* const above = *parent ? panel.find(parent) : &panel;
        // Ends the test at a parent that isn't there, since the search below would go through a
        // null pointer. The message gives the path.
        ASSERT_TRUE(above) << parent;
        // The names are split at spaces, so a name with a space in it can't stand in the table.
        // "Warning WarningCount" gives two searches below AwardWarning.
        std::istringstream words(names);
        // Unlike the parent, an absent name doesn't end the test, so one run reports all names
        // that are gone from the parents it reaches.
        for (std::string name; words >> name;)
            EXPECT_TRUE(above->find(name)) << parent << "/" << name;
    }
}
