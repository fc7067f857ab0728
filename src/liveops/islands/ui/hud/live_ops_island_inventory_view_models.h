#pragma once

#include <string>

#include "engine/binding/observable_list.h"
#include "framework/disposables/disposable_collection.h"
#include "ui/hud/game_ui_initializer.h"
#include "ui/view_models/view_model.h"
#include "ui/view_models/view_model_behaviour.h"

// The items of an event island that never stay on the board: their sum on a button, and each in its bubble.
namespace game {

class CameraRoot;
class EntitiesPopupsManager;
class GameUIViewModel;
class IConfigManager;
class IEventRouter;
class IRemovingModeController;
class IWallet;
class LiveOpsIslandsInventoryService;

class LiveOpsIslandInventoryItemViewModel final : public ViewModel {
public:
    std::string Id;
    engine::Property<std::string> Icon{this};
    engine::Property<int> Amount{this};

    BOUND(Icon, Amount)
    RECORD_FROM(ViewModel, LiveOpsIslandInventoryItemViewModel)
};

class LiveOpsIslandInventoryBubbleViewModel final : public ViewModelBehaviour {
public:
    engine::Property<bool> IsActive{this};
    engine::ObservableList<LiveOpsIslandInventoryItemViewModel> Items;

    void Construct(IConfigManager& configs, IWallet& wallet, IEventRouter& events,
                   LiveOpsIslandsInventoryService& inventory, GameUIViewModel& gameUI, EntitiesPopupsManager& popups,
                   IRemovingModeController& removing);
    void Toggle();
    void UpdateItems();
    void Close() { IsActive = false; }

    BOUND(IsActive, Items)
    RECORD_FROM(ViewModelBehaviour, LiveOpsIslandInventoryBubbleViewModel)

private:
    void OnDestroyed() override;
    void UpdateItem(const std::string& id);

    IConfigManager* _configs = nullptr;
    IWallet* _wallet = nullptr;
    LiveOpsIslandsInventoryService* _inventory = nullptr;
    GameUIViewModel* _gameUI = nullptr;
    EntitiesPopupsManager* _popups = nullptr;
    IRemovingModeController* _removing = nullptr;
    DisposableCollection _subscriptions;
};

class LiveOpsIslandInventoryButtonViewModel final : public ViewModelBehaviour, public IGameUIInitializable {
public:
    engine::Property<int> ItemCount{this};

    void Construct(IWallet& wallet, CameraRoot& camera, LiveOpsIslandsInventoryService& inventory);
    void Init() override { UpdateCount(); }
    void InventoryButtonClick();
    // Call Hold while items fly here, so that the count changes only at Release.
    void Hold() { _isManual = true; }
    void Release();

    BOUND(ItemCount, InventoryButtonClick, Hold, Release)
    RECORD_FROM(ViewModelBehaviour, LiveOpsIslandInventoryButtonViewModel, bubbleViewModel)

private:
    void OnDestroyed() override;
    void UpdateCount();

    engine::Ref<LiveOpsIslandInventoryBubbleViewModel> bubbleViewModel;
    IWallet* _wallet = nullptr;
    CameraRoot* _camera = nullptr;
    LiveOpsIslandsInventoryService* _inventory = nullptr;
    bool _isManual = false;
};

}  // namespace game
