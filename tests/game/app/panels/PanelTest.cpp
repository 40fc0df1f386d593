/*
 * Opens, closes, hides and destroys panels through ABUIManagerDepend, using a panel that writes
 * the calls it gets into a string. Its template comes from a bundle made for the test and has an
 * Enter clip, an Exit clip and an endless Update clip. Run lets time pass by updating the manager
 * and then stepping the engine. Opened with its clip, a panel is locked until it has entered;
 * opened with the jump flag, it stands there at once. Comparing the string checks both the order
 * and the number of the calls.
 */
#include "engine/Engine.h"
#include "engine/anim/Animator.h"
#include "game/app/panels/ABManagerDepend.h"
#include "game/app/panels/ABUIManagerDepend.h"
#include "tests/Common.h"
#include "tests/game/TestBundles.h"

// Writes down its life.
class GUI_TestPanel : public UIBase
{
public:
    // It is static so that it outlives the panel, which one of the tests destroys, and so that
    // callbacks can write to it without a panel.
    static inline std::string story;

    void Init() override
    {
        resource->get("Label");
        story += "init ";
    }
    void OnEnter(const Paras& paras) override
    {
        UIBase::OnEnter(paras);
        story += "enter ";
    }
    void virtualEnter(const Paras& paras) override
    {
        story += "jump:" + (paras.empty() ? "" : paras[0]) + " ";
    }
    void OnExit(const Paras& paras) override
    {
        UIBase::OnExit(paras);
        story += "exit ";
    }
    void Run(float SecTime) override
    {
        UIBase::Run(SecTime);
        story += "run ";
    }
    void OnApplicationPause(bool) override { story += "pause "; }
    void OnApplicationFocus(bool) override { story += "focus "; }
};

class GUI_BrokenPanel : public UIBase
{
public:
    // The template below has no child of this name, so Init cannot succeed.
    void Init() override { resource->get("Missing"); }
};

static const char* const panelXml = R"(
    <Object name="panel">
        <animator>
            <clip name="Enter" length="0.2"> <key of="Label" what="alpha" at="0 0, 0.2 1"/> </clip>
            <clip name="Exit" length="0.1"> <key of="Label" what="alpha" at="0 1, 0.1 0"/> </clip>
            <clip name="Update" length="1" loops="yes"/>
        </animator>
        <Image name="Label"/>
    </Object>)";

class PanelTest : public testing::Test
{
protected:
    PanelTest()
    {
        registerElements();
        ABManagerDepend::PathURL = files.folder;
        ABManagerDepend::Instance().Init();
        Object::create("UI", &Object::create("Canvas"));
        GUI_TestPanel::story.clear();
    }
    ~PanelTest() override
    {
        // The panels go first, with a step to carry it out, while the bundles they came from are
        // still the source in use.
        World::get().clearScene();
        step();
        AssetSource::use(assetsBefore);
    }

    GUI_TestPanel* Open(bool isJumpEnter, const UIBase::Paras& paras = {})
    {
        return panels.OpenUI<GUI_TestPanel>(name, isJumpEnter, Tell("opened "), paras);
    }
    static std::function<void()> Tell(const char* word)
    {
        return [word] { GUI_TestPanel::story += word; };
    }
    static void Run(int ticks)
    {
        for (; ticks > 0; --ticks) {
            panels.Update(Clock::get().delta());
            step();
        }
    }
    // Reading also empties the story, so each check sees only what has happened since the last
    // one.
    static std::string Story() { return std::exchange(GUI_TestPanel::story, ""); }

    static constexpr const char* name = "GUI_TestPanel";
    static inline ABUIManagerDepend& panels = ABUIManagerDepend::Instance();
    AssetSource& assetsBefore = AssetSource::get();
    const TestBundles files{{{"multi/gui_testpanel", {name, panelXml}},
                             {"multi/gui_brokenpanel", {"GUI_BrokenPanel", panelXml}}}};
};

TEST_F(PanelTest, EntersWithItsClipAndLeavesWithIt)
{
    GUI_TestPanel* const panel = Open(false);
    ASSERT_TRUE(panel);
    EXPECT_TRUE(panel->CheckIsLock());
    // Five ticks lie within the 0.2 seconds of the Enter clip, so neither the callback nor the
    // first run has come yet.
    Run(5);
    EXPECT_EQ(Story(), "init enter ");

    // It has nothing to do after its first run, and is left alone.
    Run(20);
    EXPECT_EQ(Story(), "opened run ");
    EXPECT_FALSE(panel->CheckIsLock());

    panels.CloseUI(name, false, Tell("closed "));
    // The panel is already on its way out, so this second call changes nothing and its callback is
    // dropped.
    panels.CloseUI(name, true, Tell("closed twice "));
    EXPECT_TRUE(panel->CheckIsLock());
    // Four ticks are still inside the Exit clip of 0.1 seconds; the eight after them go past its
    // end.
    Run(4);
    EXPECT_TRUE(panels.CheckIsActive(name));
    Run(8);
    EXPECT_EQ(Story(), "exit closed ");
    EXPECT_FALSE(panels.CheckIsActive(name));
    // Closing only hides the panel. The same object is kept for the next opening.
    EXPECT_EQ(panels.GetUI<GUI_TestPanel>(name), panel);
}

TEST_F(PanelTest, StandsThereAtOnceWithoutItsClip)
{
    GUI_TestPanel* const panel = Open(true, {"true"});
    // The jump calls virtualEnter in place of OnEnter, and the callback comes before OpenUI
    // returns, without a single tick.
    EXPECT_EQ(Story(), "init jump:true opened ");
    EXPECT_FALSE(panel->CheckIsLock());
    EXPECT_EQ(panel->resource->component<Animator>()->state(), "Enter");
    Run(2);
    EXPECT_EQ(panel->resource->component<Animator>()->state(), "Update");

    // Shown already: nothing happens, and the callback is dropped.
    Story();
    EXPECT_EQ(Open(true), panel);
    EXPECT_EQ(Story(), "");

    panels.CloseUI(name, true);
    Run(3);
    EXPECT_EQ(Open(true), panel);
    // There is no "init" here, because the hidden panel is used again.
    EXPECT_EQ(Story(), "exit jump: opened ");
}

TEST_F(PanelTest, ACallbackMayOpenThePanelAgain)
{
    Open(true);
    // The closing has to be done with the panel before it calls back, or it would hide what has
    // just been opened.
    panels.CloseUI(name, true, [this] { Open(true); });
    Run(5);
    EXPECT_TRUE(panels.CheckIsActive(name));
}

TEST_F(PanelTest, ADestroyedPanelIsMadeAnew)
{
    const Handle<GUI_TestPanel> first = Open(true);
    // The last argument asks for the panel to be destroyed and not hidden. Its bundle goes with
    // it, and the next opening begins with Init again.
    panels.CloseUI(name, true, {}, true);
    Run(3);
    EXPECT_FALSE(first);
    EXPECT_FALSE(ABManagerDepend::Instance().GetAllResources("gui_testpanel", true));

    Story();
    EXPECT_TRUE(Open(true));
    EXPECT_EQ(Story(), "init jump: opened ");
}

TEST_F(PanelTest, NothingOpensWithoutATemplateOrWithHalfOfOne)
{
    EXPECT_FALSE(panels.OpenUI<UIBase>("GUI_NoPanel", true));
    EXPECT_FALSE(panels.OpenUI<GUI_BrokenPanel>("GUI_BrokenPanel", true));
    // A panel whose Init has failed must not be kept, or a later opening would show it half made.
    EXPECT_FALSE(panels.GetUI<UIBase>("GUI_BrokenPanel"));
    expectErrors(1);
}

TEST_F(PanelTest, TheFrontPanelIsTheLastSibling)
{
    GUI_TestPanel* const panel = Open(true);
    // The other object is created later and so follows the panel, until PushUp moves the panel
    // behind it in the order of siblings.
    Object& other = Object::create("other", panel->resource->parent());
    panels.PushUp(name);
    EXPECT_GT(panel->resource->siblingIndex(), other.siblingIndex());
    panels.PushDown(name);
    EXPECT_EQ(panel->resource->siblingIndex(), 0u);
}

TEST_F(PanelTest, CanWaitHiddenStandAsAPictureAndEnterAnew)
{
    panels.PreLoad<GUI_TestPanel>(name);
    EXPECT_EQ(Story(), "init ");
    EXPECT_FALSE(panels.CheckIsActive(name));

    // As a picture the panel is active but stays locked, and neither runs nor pause nor focus
    // reach it.
    panels.virtualOpenUI(name);
    Run(3);
    panels.OnApplicationPause(true);
    panels.OnApplicationFocus(false);
    EXPECT_EQ(Story(), "jump: ");
    EXPECT_TRUE(panels.CheckIsActive(name));
    EXPECT_TRUE(panels.GetUI<UIBase>(name)->CheckIsLock());

    // Although it is active already, this opening is not dropped: it turns the picture into a
    // panel that is in use.
    Open(true);
    panels.OnApplicationPause(true);
    panels.OnApplicationFocus(false);
    EXPECT_EQ(Story(), "jump: opened pause focus ");
    // Unlike OpenUI, this enters a panel again that is already shown.
    panels.OpenUINoActiveLimit<GUI_TestPanel>(name, false);
    EXPECT_EQ(Story(), "enter ");
}

TEST_F(PanelTest, StaysLockedWhenItsUnlockIsCancelled)
{
    GUI_TestPanel& panel = *Open(false);
    panel.AutoUnlock(0.04f);
    panel.CancelAutoUnlock();
    // Six ticks would be enough for the 0.04 seconds, as the next test shows, but not for the
    // Enter clip, whose end would unlock the panel as well.
    Run(6);
    EXPECT_TRUE(panel.CheckIsLock());
}

TEST_F(PanelTest, UnlocksByItselfUnlessItIsIdle)
{
    GUI_TestPanel& panel = *Open(false);
    panel.AutoUnlock(0.04f, Tell("free "));
    UIBase::ButtonOnclickAnimation(*panel.resource, Tell("pressed "));
    Run(6);
    EXPECT_FALSE(panel.CheckIsLock());
    // The button is still pressed in at this moment; its callback comes only during the ticks that
    // follow.
    EXPECT_EQ(panel.resource->scale(), vec3(0.9f));
    Run(20);
    EXPECT_EQ(Story(), "init enter free opened run pressed ");

    panel.Lock();
    // By now the panel has nothing left to do and gets no more runs, so nobody counts its time
    // down and the lock stays.
    panel.AutoUnlock(0.04f);
    Run(6);
    EXPECT_TRUE(panel.CheckIsLock());
}
