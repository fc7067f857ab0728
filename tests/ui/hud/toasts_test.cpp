#include "board/sorting/sort_type.h"
#include "engine/ui/layout/frame.h"
#include "engine/ui/widgets/label.h"
#include "save/wallet/lack.h"
#include "support/game/screen_reading.h"
#include "support/game_fixture.h"
#include "ui/hud/game_ui_view_model.h"
#include "ui/hud/toasts/game_ui_info_bubbles_manager.h"
#include "ui/localization/localization_manager.h"

namespace game {
namespace {

using Toasts = GameUIInfoBubblesManager;

// Messages have a maximum width. Longer texts would leave their area.
constexpr float kCut = 1040;

void ShowEveryKind(Toasts& toasts) {
    // clang-format off
    for (auto show : std::initializer_list<void (GameUIInfoBubblesManager::*)()>{
        &Toasts::ShowThereIsNoEnergyBubble, &Toasts::ShowNotEnoughSpaceBubble, &Toasts::ShowNotEnoughMergeSpaceBubble,
        &Toasts::ShowNoFreeWorkersBubble, &Toasts::ShowNotEnoughFreeWorkersBubble, &Toasts::ShowFinishTotemBubble,
        &Toasts::ShowFinishGeneratorBubble, &Toasts::ShowAreaOutOfOrderBubble, &Toasts::ShowLevelAreaLockedTwistedBubble,
        &Toasts::ShowPaidTwistedAreaBubble, &Toasts::ShowCleanAreaBubble, &Toasts::ShowNoInternetConnectionBubble,
        &Toasts::ShowNoAdBubble, &Toasts::ShowProductSourceBoosterErrorBubble, &Toasts::ShowAviaryFullBubble,
        &Toasts::ShowAviaryLockedBubble, &Toasts::ShowAviaryWrongChainBubble, &Toasts::ShowAviaryWrongLevelBubble,
        &Toasts::ShowAviaryBrokenBubble, &Toasts::ShowManufacturingNotEnoughQueueSlotsBubble,
        &Toasts::ShowEnterGameTwoDaysInRow, &Toasts::ShowKeepPlayingBubble, &Toasts::ShowEnoughTotemItemsBubble,
        &Toasts::ShowCollectAllTotemItemsBubble, &Toasts::ShowNewExpeditionComingSoonBubble,
        &Toasts::ShowKeepPlayToGetAvatarBubble, &Toasts::ShowInventoryEmptyBubble, &Toasts::ShowNoChargesBubble,
        &Toasts::ShowMoveToPreviousStepBubble, &Toasts::ShowNothingToUseBubble, &Toasts::ShowCantOpenLinkBubble,
        &Toasts::DecorationsHelpBubble}) (toasts.*show)();
    // clang-format on
    toasts.ShowNotEnoughResourcesBubble("Wands", true);
    toasts.ShowNotEnoughResourcesToUnlockAreaBubble("Soft");
    toasts.ShowNotEnoughItems("icons/Soft");
    toasts.ShowLevelAreaLockedByEntityBubble("bush_berry_1_4");
    toasts.ShowCurrencyPieceBubble("Soft_1");
    toasts.ShowIngredientMergeBubble("berry_1");
    toasts.ShowHarborLockedBubble("well_wish_1");
    toasts.ShowKeepPlayToGetAvatarIslandBubble("Home Island");
    toasts.ShowDebugMessageBubble("saved");
}

using ToastsTest = GameTest;

TEST_F(ToastsTest, EveryKindHasItsTextAndFitsTheScreenInEveryLanguage) {
    Toasts& toasts = Get<GameUIViewModel>().InfoBubblesManager();
    for (auto [language, sort] : {std::pair("English", SortType::Small),
                                  {"English", SortType::Big},
                                  {"DE", SortType::Small},
                                  {"DE", SortType::Big}}) {
        LocalizationManager::Instance().SetLocale(language);
        ShowEveryKind(toasts);
        toasts.ShowSortTool(sort);
        Game.Wait(0.4f);
        int shown = 0;
        for (engine::Object* toast : toasts.Owner().Children()) {
            if (!toast->IsActive()) continue;
            ++shown;
            const std::string text = toast->GetBelow<engine::Label>()->Text;
            EXPECT_TRUE(!text.empty() && text.find('_') == std::string::npos) << toast->Name << ": " << text;
            EXPECT_LT(engine::Frame::Of(*toast).ActualSize().X, kCut) << text;
        }
        EXPECT_EQ(shown, 42) << "two kinds share a panel";
    }
}

TEST_F(ToastsTest, ALongWaitIsToldInHours) {
    Toasts& toasts = Get<GameUIViewModel>().InfoBubblesManager();
    for (auto [seconds, shown] : {std::pair(245, "04:05"), {3 * 3600 + 59 * 60 + 56, "03:59:56"}}) {
        toasts.ShowWaitBubble(engine::TimeSpan::FromSeconds(seconds));
        Game.Frames(2);
        const std::string words = WordsOn(toasts.Owner());
        EXPECT_TRUE(words.ends_with(shown)) << words;
    }
}

TEST_F(ToastsTest, WhatIsToldAtATapFitsTheScreenInEveryLanguage) {
    Toasts& toasts = Get<GameUIViewModel>().InfoBubblesManager();
    const std::vector<engine::Reason> reasons = {
        {"hud_wands", "Wands"},
        {"hud_keys", "UniversalKeys"},
        {"hud_buttons", "ZooCurrency"},
        {"hud_clover", "ZooFood"},
        {"hud_meadow_level"},
        {"hud_meadow_top"},
        {"harbor_loaded"},
        {"house_top_rank"},
        {"orders_waiting"},
        {"selection_enough"},
        {"selection_more"},
        {"tour_was_here"},
        {"zoo_choose_two"},
        {"sand_mill_comes", "Soft"},
        {"toast__finishGeneratorBubble"},
        {"toast__giftWaitsBubble"},
        {"toast__keepPlayingBubble"},
        {"toast__neighbourRestsBubble"},
        {"toast__notFoundYetBubble", "berry_1"},
        {"toast__paidTwistedAreaBubble"},
        {"toast__sunsWantedBubble", "Soft"},
        LackOf("SmallSortTool"),
        LackOf("tool_hammer"),
    };
    for (const char* language : {"English", "DE"}) {
        LocalizationManager::Instance().SetLocale(language);
        for (const engine::Reason& reason : reasons) {
            toasts.Tell(reason);
            Game.Frames(2);
            engine::Object& toast = *toasts.Owner().Children().back();
            EXPECT_LT(engine::Frame::Of(toast).ActualSize().X, kCut) << toast.GetBelow<engine::Label>()->Text;
            Game.Wait(3);
        }
    }
}

// The message is a whole sentence, and the player may open a window meanwhile.
TEST_F(ToastsTest, StaysUntilItIsReadAndLeavesTheTitleOfAWindowFree) {
    Get<GameUIViewModel>().InfoBubblesManager().ShowNotEnoughSpaceBubble();
    Game.Wait(0.5f);
    Player.Tap(Player.Find("Player"));
    Game.Wait(1.3f);
    ASSERT_TRUE(Player.Sees("Settings/Panel"));
    EXPECT_LT(Player.Find("toast__notEnoughSpaceBubble").Y, Player.FindArea("Settings/Panel").Center().Y);
}

}  // namespace
}  // namespace game
