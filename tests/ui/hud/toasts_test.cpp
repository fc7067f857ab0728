#include "board/sorting/sort_type.h"
#include "engine/ui/layout/frame.h"
#include "engine/ui/widgets/label.h"
#include "support/game_fixture.h"
#include "ui/hud/game_ui_view_model.h"
#include "ui/hud/toasts/game_ui_info_bubbles_manager.h"
#include "ui/localization/localization_manager.h"

namespace game {
namespace {

using Toasts = GameUIInfoBubblesManager;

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
            EXPECT_LE(engine::Frame::Of(*toast).ActualSize().X, 1060) << text;
        }
        EXPECT_EQ(shown, 42) << "two kinds share a panel";
    }
}

}  // namespace
}  // namespace game
