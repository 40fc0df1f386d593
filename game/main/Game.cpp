/*
 * Brings the game from nothing to its loader scene, and puts failures into words. Start opens the
 * assets and the player's store, registers the component classes, connects the parts of the game
 * to one another, and only then builds the scene. The profile is read later, by GameMain, when the
 * main scene stands.
 */
#include "game/main/Game.h"

#include "engine/Engine.h"
#include "engine/assets/Assets.h"
#include "engine/storage/Database.h"
#include "game/app/host/BuildSettings.h"
#include "game/app/host/TimeHosts.h"
#include "game/app/panels/ABManagerDepend.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/battle/ModeLogicManager.h"
#include "game/data/GiftCodes.h"
#include "game/data/PlayerDate.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/hud/GUI_GamePanel.h"
#include "game/main/BackKey.h"
#include "game/main/Components.h"
#include "game/main/DevKeys.h"
#include "game/main/Session.h"
#include "game/main/StateSections.h"
#include "game/modes/makeBattle.h"
#include "game/progression/Progression.h"
#include "game/progression/tutorial/TutorialManager.h"
#include "game/result/ResultPanels.h"
#include "game/ui/hints/GUI_HintPanel.h"

void Game::Start(const Options& options)
{
    // First of all, since the texts tell why anything else fails.
    ABManagerDepend& bundles = ABManagerDepend::Instance();
    // Init comes after the path, which tells where the bundles lie.
    ABManagerDepend::PathURL = options.assets;
    bundles.Init();
    Settings::get().open(options.store);
    // Written straight into the store that was just opened, before anything reads the profile.
    if (options.isTaught)
        PlayerDate::SaveTutorialStep(TutorialStep::Done);
    registerElements();
    // Has to precede the scene at the end of Start, whose components are found by these names.
    registerComponents();
    PlayerDate::Connect();
    GiftCodes::Connect();
    Session::Connect();
    BackKey::Connect();
    GUI_HintPanel::Connect();
    GUI_CompoundPanel::Connect();
    ModeLogicManager::Connect(makeBattle);
    GUI_GamePanel::Connect();
    ResultPanels::Connect();
    TutorialManager::Connect();
    Progression::Connect();
    addStateSections();

    const BuildSettings settings = BuildSettings::Read();
    PlayerDate::EndlessLimitLevelMin = settings.EndlessLevel;
    // Without this the list of hosts is left as it was, so scripts and tests don't take their date
    // from the build settings.
    if (options.asksForDate)
        TimeHosts::Instance().hosts = settings.timeHosts;
    // Templates read their texts when they are copied.
    LocalizationManager::Instance().InIt();

    if (options.dev)
        DevKeys::Create(options.store);
    const std::string loader = "single/scene/loader";
    // Check takes a range of paths; this is one of length 1 over the single string.
    bundles.Check({&loader, 1});
    bundles.LoadAssetBundleWithKeyPath(loader);
    if (const auto scene = bundles.GetResource<Template>(loader, "loader"))
        scene->instantiateScene();
}

std::string Game::Explain(const std::exception& failure)
{
    // Without the player's store it is the device's language.
    LocalizationManager::Instance().InIt();
    if (dynamic_cast<const FileInUse*>(&failure))
        return localText("runs-already");
    if (dynamic_cast<const NewerFile*>(&failure))
        return localText("store-is-newer");
    // Only an unforeseen failure shows its technical text, below the translated sentence.
    return localText("cannot-run") + "\n\n" + failure.what();
}
