#pragma once

#include <vector>

#include "framework/disposables/disposable_collection.h"
#include "ui/hud/game_ui_initializer.h"
#include "ui/hud/panels/panel_state_controller.h"

namespace game {

class IEventRouter;

// Updates the panels and counter buttons on and below its object according to the map, the player's level and the
// quests.
class GameUIPanelsController : public engine::Component, public IGameUIInitializable {
public:
    void Construct(IEventRouter& events) { _events = &events; }
    void Init() override { UpdateStates(); }
    void UpdateStates();
    // True for a button that no controller is responsible for.
    bool IsButtonInteractable(ButtonType buttonType) const;

    RECORD_FROM(engine::Component, GameUIPanelsController, autoChangeStates)

private:
    void OnCreated() override;
    void OnStarted() override;
    void OnDestroyed() override { _subscriptions.Dispose(); }

    bool autoChangeStates = true;
    std::vector<engine::Ref<PanelStateController>> panelControllers;
    std::vector<engine::Ref<CurrencyPanelStateController>> currencyControllers;
    IEventRouter* _events = nullptr;
    DisposableCollection _subscriptions;
};

}  // namespace game
