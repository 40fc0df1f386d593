#include <ctime>

#include "bench/Bench.h"
#include "bench/Picture.h"
#include "bench/Rows.h"
#include "engine/Engine.h"
#include "game/Common.h"
#include "game/battle/ModeLogicManager.h"
#include "game/main/script/ScriptHand.h"

// The work of this thread alone: a picture takes longer when other programs have the processor, which would
// hide what is slow by itself.
static double ownMilliseconds()
{
    timespec time{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return double(time.tv_sec) * 1e3 + double(time.tv_nsec) / 1e6;
}

// Whatever is seen for the first time has to be read, built or written first. Nobody may notice.
void benchVisit(const BenchPicture& picture)
{
    double longest = 0, all = 0;
    int pictures = 0;
    const auto show = [&] {
        const double before = ownMilliseconds();
        step();
        picture.draw();
        const double time = ownMilliseconds() - before;
        longest = std::max(longest, time);
        all += time;
        ++pictures;
    };
    const auto wait = [&](double seconds) {
        for (int tick = 0; tick < seconds * 60; ++tick)
            show();
    };
    ScriptHand hand(show);
    const auto tap = [&](const std::string& panel, std::initializer_list<const char*> paths) {
        for (const char* path : paths) {
            const std::string button = panel + ":" + path;
            for (int tick = 0; tick < 600 && !ScriptHand::isShown(button); ++tick)
                show();
            // Panels take no touch while they come in.
            wait(0.3);
            hand.tap(button);
        }
    };

    tap("GUI_CompoundPanel",
        {"Root_Menu/Btn_Menu", "Root_Menu/Menu_BG/buttom/Btn_Set", "Root_Set/SetBg/Btn_language",
         "Root_Language/SetBg/Btn_Chinese_off", "Root_Language/SetBg/Btn_English_off",
         "Root_Language/SetBg/Btn_Close", "Root_Set/SetBg/Btn_Close", "Root_Top/Top/Root_Vit/Btn_Vit",
         "Root_NoEnoughVits/Root_scale/Btn_back", "Root_Bottom/Buttom/Btn_shop",
         "Root_Bottom/Buttom/Btn_guide", "Root_Bottom/Buttom/Btn_tiaozhan",
         "Root_Bottom/Buttom/Btn_startGame"});
    wait(3);
    tap("GUI_GamePanel", {"CreateList/BG/Content/createarmyitem0", "CreateList/BG/Content/createarmyitem1",
                          "CreateList/BG/Content/createarmyitem1", "CreateList/GameState/Btn_Attack"});
    wait(8);
    ModeLogicBase& battle = *ModeLogicManager::Instance().mCurMode();
    battle.Lose(battle.player);
    tap("GUI_RelivePanel", {"Btn_Relive"});
    wait(2);
    battle.Lose(battle.enemy);
    tap("GUI_EndPanel", {"Succeed/BoxList/Item8", "Succeed/BoxList/Item0", "Succeed/BoxList/Item4",
                         "Succeed/Btn_Normal", "DoubleAward/Btn_Close"});
    report("longest picture of a visit; bare: the usual one", "ms", longest, all / pictures, 1000 / 30.0);
}
