/*
 * Collects the panel and counter controllers once, at creation, and lets them work out their state
 * again when a quest's status or the player's level changes. It also answers whether a counter's
 * button can be used, from the state that the last update left in the counter.
 */
#include "ui/hud/panels/game_ui_panels_controller.h"

#include "engine/scene/define_component.h"
#include "framework/events/catalogue/player_events.h"
#include "framework/events/catalogue/quest_events.h"
#include "framework/events/i_event_router.h"
#include "ui/counters/currency_view_model.h"

DEFINE_COMPONENT(game::GameUIPanelsController)

namespace game {

void GameUIPanelsController::OnCreated() {
    for (auto* panel : Owner().AllBelow<PanelStateController>(true)) panelControllers.emplace_back(panel);
    for (auto* counter : Owner().AllBelow<CurrencyPanelStateController>(true))
        currencyControllers.emplace_back(counter);
}

void GameUIPanelsController::OnStarted() {
    // The handlers capture this, so their subscriptions are collected for OnDestroyed to dispose
    // of.
    _events->Get<QuestStatusChangedEvent>().Subscribe([this](Quest&) { UpdateStates(); }).AddTo(_subscriptions);
    _events->Get<PlayerLevelChangedEvent>().Subscribe([this](int) { UpdateStates(); }).AddTo(_subscriptions);
    // The events only report changes, so the state at the start is applied here.
    UpdateStates();
}

void GameUIPanelsController::UpdateStates() {
    // Switches off the updates from Init and from outside callers too, not just those from events.
    if (!autoChangeStates) return;
    for (const auto& panel : panelControllers) panel->UpdateState();
    for (const auto& counter : currencyControllers) counter->UpdateState();
}

bool GameUIPanelsController::IsButtonInteractable(ButtonType buttonType) const {
    for (const auto& counter : currencyControllers) {
        // The first counter with this type decides; further ones aren't asked.
        if (counter->ButtonType() == buttonType) return counter->CurrencyView().IsAvailable;
    }
    return true;
}

}  // namespace game
