/*
 * Habits that collect rewards from the passes, the reward windows, the mini event and the fair's
 * book. Claims look for a badge or a final reward on a button and press it; window habits then
 * take one thing per call, so emptying a window needs several calls. A pass is read through its
 * view model, which tells what can be collected, but the reward is taken by a tap on its place on
 * the screen.
 */
#include "engine/ui/layout/frame.h"
#include "features/progression/battle_pass/battle_pass_service.h"
#include "features/progression/battle_pass/ui/base_battle_pass_view_model.h"
#include "features/progression/battle_pass/ui/battle_pass_view_model.h"
#include "features/progression/battle_pass/ui/cards/battle_pass_level_view_model.h"
#include "features/progression/battle_pass/ui/variants/custom_battle_pass_view_model.h"
#include "features/progression/battle_pass/ui/variants/live_ops_islands_battle_pass_view_model.h"
#include "support/game/casual_player.h"
#include "support/game/habits/quest_habits.h"
#include "ui/windows/i_ui_manager.h"

using namespace engine;
using namespace game;

namespace {

bool PressAndWatch(CasualPlayer& player, const char* button, float seconds = 1) {
    // False if the button is out of sight or the press fails, without any wait. Callers can
    // therefore chain calls with ||, and the first success ends the chain.
    return player.Hands.Sees(button) && player.Press({button}) && (player.Run.Wait(seconds), true);
}

// The first reward that waits. The window opens there, so he closes it again rather than scroll.
template <class Window>
bool TakeFromPass(CasualPlayer& player) {
    float screenWidth = static_cast<float>(player.Run.Options().ScreenSize.X);
    const BaseBattlePassViewModel& window = player.Run.Get<IUiManager>().InstanceOf<Window>();
    for (const auto& card : window.Content().Levels()) {
        // On each card, the free reward is looked at before the paid one.
        for (Object* reward : {&card->FreeRewardRoot(), &card->PaidRewardRoot()}) {
            if (reward->Get<BattlePassRewardViewModel>()->VisualStatus != BattlePassRewardStatus::Collect) continue;
            Vector2 middle = Frame::Of(*reward).ScreenRect().Center();
            // On a screen 1000 wide, a reward centred at 920 or further right isn't tapped. The
            // result is then false, and no later card is tried.
            return middle.X < screenWidth * 0.92f && (player.Hands.Tap(middle), true);
        }
    }
    return false;
}

}  // namespace

HABIT(Window, "a reward") {
    return PressAndWatch(player, "RewardWindow/Panel/Content/Collect", 2) ||
           PressAndWatch(player, "RewardBox/Panel/Content/Collect", 2) ||
           PressAndWatch(player, "BoosterReward/Panel/Content/Collect") ||
           PressAndWatch(player, "PassFinished/Panel/Content/Collect") ||
           PressAndWatch(player, "PassStep/Panel/Content/Collect");
}

HABIT(Window, "mini event") {
    // The button names below don't include the window, so its panel is checked first.
    if (!player.Hands.Sees("MiniEvent/Panel")) return false;
    return PressAndWatch(player, "PutOn") || PressAndWatch(player, "Instruction/Go") ||
           PressAndWatch(player, "TakeFinal") || PressAndWatch(player, "LuckyHat");
}

HABIT(Window, "pass") {
    // The first pass in sight decides the result: if it has nothing to take, the others aren't
    // tried.
    if (player.Hands.Sees("IslandPass/Panel"))
        return player.Hands.CountSeen("Panel") == 1 && TakeFromPass<LiveOpsIslandsBattlePassViewModel>(player);
    // Unlike the other two passes, this one may have a second panel showing.
    if (player.Hands.Sees("EventPass/Panel"))
        return player.Hands.CountSeen("Panel") <= 2 && TakeFromPass<CustomBattlePassViewModel>(player);
    bool isOnTop = player.Hands.Sees("Pass/Panel") && player.Hands.CountSeen("Panel") == 1;
    return isOnTop && TakeFromPass<MainBattlePassViewModel>(player);
}

// Its gifts make the badges of the fair's pass and window call, too.
HABIT(Window, "the fair's book") {
    // While the book is on top, its button isn't pressed again; the result is false once no
    // present can be reached.
    if (player.Hands.IsOnTop("EventItemsBook")) return TapInList(player, "Present", "List/Viewport");
    return player.Hands.SeesOnTop("Book/Badge") && player.Press({"Book"});
}

HABIT(Claim, "parcels of the pass") {
    for (const char* button : {"PassButton", "IslandPassButton"}) {
        // The first button with a badge decides, even if its press fails.
        if (player.Hands.Sees(std::string(button) + "/Body/Badge")) return PressAndWatch(player, button);
    }
    return false;
}

HABIT(Claim, "mini event's prize") {
    return player.Hands.Sees("MiniEventButton/Body/FinalReward") && PressAndWatch(player, "MiniEventButton");
}
