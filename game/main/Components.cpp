/*
 * Ties each component class to the name under which Elements knows it. Game::Start calls this
 * once, before it instantiates the loader's scene, so the names are there by the time a scene is
 * built. The calls don't depend on one another; what matters is the pairing of name and class.
 */
#include "game/main/Components.h"

#include "engine/assets/Elements.h"
#include "game/app/core/Utils.h"
#include "game/app/dormant/AsyncLoadScene.h"
#include "game/app/dormant/DropDownManager.h"
#include "game/app/dormant/LocalizitionImage.h"
#include "game/app/dormant/UiAnimtorEnter.h"
#include "game/app/host/SDKManager.h"
#include "game/app/host/VideoScreen.h"
#include "game/app/loaders/Loading.h"
#include "game/army/body/FighterBody.h"
#include "game/army/hits/AnimationEvent.h"
#include "game/army/hits/JianMove.h"
#include "game/army/hits/Radar.h"
#include "game/army/hits/SkillMessage.h"
#include "game/army/hits/TriggerEnter.h"
#include "game/army/hits/ZhaDan.h"
#include "game/battle/camera/CameraAnimatior.h"
#include "game/battle/camera/ShakeCamera.h"
#include "game/hud/bars/MultiHpBar.h"
#include "game/hud/dormant/SlowHpBar.h"
#include "game/main/GameMain.h"
#include "game/result/dormant/EndProgressAnim.h"
#include "game/ui/MiddleScrollRect.h"
#include "game/ui/carousel/ModeCarousel.h"
#include "game/ui/display/FpsManager.h"
#include "game/ui/dormant/ColorManager.h"
#include "game/ui/dormant/FScrollPage.h"
#include "game/ui/dormant/MainTest.h"
#include "game/ui/flights/UI_Animation_FlyCoins.h"
#include "game/ui/movements/AnimationControl.h"
#include "game/ui/places/Glove.h"
#include "game/ui/places/MessagePlace.h"

void registerComponents()
{
    // The names are plain strings, so renaming a class leaves its name as it was, and the compiler
    // won't notice a name that is mistyped.
    Elements& elements = Elements::get();
    elements.add<Loading>("loading");
    elements.add<AsyncLoadScene>("async-load-scene");
    elements.add<ColorManager>("color-manager");
    elements.add<MainTest>("main-test");
    elements.add<DropDownManager>("drop-down-manager");
    elements.add<SDKManager>("sdk-manager");
    elements.add<GameMain>("game-main");
    elements.add<FpsManager>("fps-manager");
    elements.add<Utils>("utils");
    elements.add<VideoScreen>("video-screen");
    elements.add<ResourceManager>("resource-manager");
    // The spelling follows the class, and is part of the key. Whoever corrects it here has to
    // correct it wherever the name is used.
    elements.add<LocalizitionImage>("localizition-image");
    elements.add<UiAnimtorEnter>("ui-animtor-enter");
    elements.add<AnimationControl>("animation-control");
    // Not each name can be derived from its class: this one drops the end of MiddleScrollRect, and
    // others below are shortened too, such as "message" for MessagePlace.
    elements.add<MiddleScrollRect>("middle-scroll");
    elements.add<UI_Animation_FlyCoins>("fly-coins");
    elements.add<ModeCarousel>("mode-carousel");
    elements.add<FighterBody>("fighter-body");
    elements.add<AnimationEvent>("animation-event");
    elements.add<TriggerEnter>("trigger-enter");
    elements.add<Radar>("radar");
    elements.add<ZhaDan>("zha-dan");
    elements.add<JianMove>("jian-move");
    elements.add<SkillMessage>("skill-message");
    elements.add<EndProgressAnim>("end-progress");
    elements.add<CameraAnimatior>("camera-animatior");
    elements.add<ShakeCamera>("shake-camera");
    elements.add<MultiHpBar>("multi-hp-bar");
    elements.add<SlowHpBar>("slow-hp-bar");
    elements.add<FScrollPage>("scroll-page");
    elements.add<MessagePlace>("message");
    elements.add<Glove>("glove");
}
