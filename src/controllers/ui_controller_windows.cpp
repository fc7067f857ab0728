/*
 * Opens windows, dialogues and the loading screen on behalf of the UI controller. Ordinary windows
 * are requested with a priority, while those known here just by name go to SkipMissingWindow. The
 * Open methods return a finished task right after the request, so awaiting one doesn't wait until
 * the player closes the window. Full dialogues are scheduled in the game sequence. Small ones are
 * shown directly and may hide HUD panels, which OnDialogueFinished brings back.
 */
#include "controllers/ui_controller.h"
#include "economy/energy/i_energy_service.h"
#include "economy/energy_shop/i_energy_shop_service.h"
#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "map/i_entity_map.h"
#include "save/sections/map_level_data_provider.h"
#include "simulation/entities/game_entity.h"
#include "tutorial/i_dialogue_popup.h"
#include "ui/dialogues/small_dialogue_view_model.h"
#include "ui/hud/experience/player_level_upgrade_view_model.h"
#include "ui/hud/game_ui_view_model.h"
#include "ui/hud/panels/game_ui_animation_controller.h"
#include "ui/hud/toasts/game_ui_info_bubbles_manager.h"
#include "ui/popups/info_popups.h"
#include "ui/sequence/i_game_sequence_service.h"
#include "ui/travel/loading_screen_service.h"
#include "ui/windows/ui_windows_service.h"

namespace game {

using namespace engine;

namespace {

constexpr int kLevelUpPriority = 100;

// Empty for what is no collection.
std::string_view CollectionWindowOf(EntityType type) {
    // Collection and FixedCollection share one window. The returned views point to string
    // literals, so they stay valid after the call.
    switch (type) {
        case EntityType::Collection:
        case EntityType::FixedCollection: return "CollectionViewModel";
        case EntityType::AnimalsCollection: return "AnimalsCollectionPopupViewModel";
        case EntityType::ChoiceCollection: return "CollectionChoicePopupViewModel";
        case EntityType::SelectionCollection: return "SelectionCollectionViewModel";
        case EntityType::TwistedHealingItemCollection: return "HealingItemItemCollectionViewModel";
        default: return {};
    }
}

// Picks the panels to hide when the caller of ShowSmallDialogue leaves the choice open. It must
// not return Default, because the switch there has no case for it and would throw.
TutorialDialogueHiddenPanels PanelsCoveredAt(TutorialDialoguePosition position) {
    switch (position) {
        case TutorialDialoguePosition::Top: return TutorialDialogueHiddenPanels::None;
        case TutorialDialoguePosition::Center: return TutorialDialogueHiddenPanels::Right;
        default: return TutorialDialogueHiddenPanels::All;
    }
}

}  // namespace

GameActionPtr UIController::ShowWindow(WindowType windowType, std::unique_ptr<ICompleteAction> completeAction,
                                       int priority) {
    return _ui.ShowWindow(windowType, std::move(completeAction), priority);
}

Task<> UIController::OpenLevelUpgradeWindow() {
    // The level is read now and captured by value, so the window shows the level of this call even
    // if the player's data changes before the window is set up.
    int level = _mapLevel.Data->Level;
    ShowWindow<PlayerLevelUpgradeViewModel>([level](auto& window) { window.SetData(level); }, kLevelUpPriority);
    return DoneTask();
}

Task<> UIController::OpenCollectionWindow(int x, int y) {
    EntityPtr entity = _map.GetEntityOnCell({x, y});
    // An empty cell and an entity that is no collection both give an empty name, so they end in
    // the same log line. The caller gets a finished task either way and can't tell that nothing
    // was opened.
    std::string_view window = entity ? CollectionWindowOf(entity->Type) : "";
    if (window.empty()) {
        LogError(Format("Trying to open collection at {0}:{1}, but no collection found", x, y));
    } else {
        SkipMissingWindow(window);
    }
    return DoneTask();
}

Task<> UIController::OpenEnergyWindow() {
    // Without a processor the call does nothing at all, and the bubble isn't shown either.
    if (!_energyShop.GetActualProcessor()) return DoneTask();
    // Until the shop has its window, the player at least learns what is lacking.
    SkipMissingWindow("BonusEnergyViewModel");
    _hud.InfoBubblesManager().ShowNotEnoughResourcesBubble(_energy->EnergyId(), false);
    return DoneTask();
}

Task<> UIController::OpenEnergyLotteryWindow() {
    SkipMissingWindow("LotteryEnergyViewModel");
    return DoneTask();
}

Task<> UIController::OpenRewardObjectWindow() {
    SkipMissingWindow("RewardObjectPopupViewModel");
    return DoneTask();
}

Task<> UIController::OpenFloatingInfoWindow() {
    ShowWindow<FloatingHelpViewModel>();
    return DoneTask();
}

Task<> UIController::OpenDefaultMergeWindow() {
    ShowWindow<MergeHelpViewModel>();
    return DoneTask();
}

Task<> UIController::OpenBigMergeWindow() {
    ShowWindow<BigMergeHelpViewModel>();
    return DoneTask();
}

Task<> UIController::ShowLoadingScreen() { return _loadingScreen.ShowLoadingScreen(); }

Task<> UIController::HideLoadingScreen() { return _loadingScreen.HideLoadingScreen(); }

GameActionPtr UIController::ShowDialogue(const std::string& dialogueId, int priority) {
    // The scheduled action is also the one returned, so the caller can follow the very object that
    // sits in the sequence.
    GameActionPtr action = _actions.ShowDialogue(dialogueId, priority);
    _sequence.Schedule(action);
    return action;
}

// The id is taken by value because this is a coroutine: it is read again after the wait, when a
// string of the caller could already be gone.
Task<> UIController::ShowSmallDialogue(std::string id, TutorialDialoguePosition position, int replicaIndex,
                                       TutorialDialogueHiddenPanels hiddenPanels) {
    // The replicas are fetched before the window is requested. If the lookup throws, no empty
    // window is left on the screen.
    Replicas replicas = _dialogues.GetDialogueData(id);
    Ref<SmallDialogueViewModel> window = co_await _windows.ShowInstanceAsync<SmallDialogueViewModel>();
    window->SetData(id, std::move(replicas), position, replicaIndex);

    using enum TutorialDialogueHiddenPanels;
    GameUIAnimationController& panels = _hud.AnimationController();
    // An explicit choice wins, and Default is worked out from the position. For example, Center
    // with Default becomes Right and hides the right panels, while Center with None hides nothing.
    switch (hiddenPanels == Default ? PanelsCoveredAt(position) : hiddenPanels) {
        case Left: panels.HideLeftPanels(); break;
        case Right: panels.HideRightPanels(); break;
        case All: panels.HideAll(); break;
        case None: break;
        default: throw std::out_of_range("hiddenPanels");
    }
}

void UIController::OnDialogueFinished() {
    std::optional<WindowType> dialogue = _dialoguePopup.Type();
    // The panels stay hidden while the sequence still contains a window of the dialogue's type, so
    // they don't flash up between two dialogues. If the popup has no type, they are shown at once.
    if (!dialogue || !_sequence.ContainsWindow(*dialogue)) _hud.AnimationController().ShowAll();
}

}  // namespace game
