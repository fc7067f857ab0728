/*
 * Declares the HUD's inventory button, which is also a target for dragged animals, and the
 * controller of the panel around it. The button starts listening in OnStarted, the controller
 * already in Construct. Both collect their event subscriptions and dispose of them when destroyed.
 */
#pragma once

#include <string>

#include "board/moving/i_entity_move_ui_target.h"
#include "engine/binding/bound.h"
#include "engine/binding/property.h"
#include "engine/tasks/task.h"
#include "framework/disposables/disposable_collection.h"
#include "ui/hud/panels/panel_state_controller.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class AnimalCreateInventoryDisabler;
class IEventRouter;
class IUiManager;
class ZooInventoryService;

// A tap opens the inventory; an animal that is dropped here goes in.
class ZooInventoryButtonViewModel final : public ViewModelBehaviour, public IEntityMoveUITarget {
public:
    engine::Property<int> AnimalsAmount{this};
    // Grows when slots are added, which is why the button listens for that event too.
    engine::Property<int> AnimalsCapacity{this};

    // Stores the services that OnStarted, the tap and Take rely on, so it has to run before them.
    void Construct(ZooInventoryService& inventory, IUiManager& uiManager, IEventRouter& events) {
        _inventory = &inventory;
        _uiManager = &uiManager;
        _events = &events;
    }

    engine::Task<> ZooInventoryButtonClick();
    // Called for an animal let go over the button, through the interface for move targets.
    void Take(const EntityPtr& animal) override;

    BOUND(AnimalsAmount, AnimalsCapacity, ZooInventoryButtonClick)
    RECORD_FROM(ViewModelBehaviour, ZooInventoryButtonViewModel)

private:
    void OnStarted() override;
    // The refresh handlers capture this and must not outlive the button.
    void OnDestroyed() override { _subscriptions.Dispose(); }
    void Refresh();

    ZooInventoryService* _inventory = nullptr;
    IUiManager* _uiManager = nullptr;
    IEventRouter* _events = nullptr;
    DisposableCollection _subscriptions;
};

// Shows its panel only once the inventory is open.
class InventoryPanelStateController final : public PanelStateController {
public:
    // Subscribes right away, so it is meant to be called once; a second call would add the
    // handlers again.
    void Construct(const ZooInventoryService& inventory, AnimalCreateInventoryDisabler& disabler, IEventRouter& events);

    bool IsActiveForMap(const std::string& mapId) const override;

    RECORD_FROM(PanelStateController, InventoryPanelStateController)

private:
    void OnDestroyed() override { _subscriptions.Dispose(); }

    const ZooInventoryService* _inventory = nullptr;
    // Holds the subscription to the tutorial event. The one to the disabler is tied to this object
    // when it is added.
    DisposableCollection _subscriptions;
};

}  // namespace game
