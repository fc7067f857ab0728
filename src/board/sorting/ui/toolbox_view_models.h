#pragma once

#include <optional>

#include "board/sorting/sort_type.h"
#include "framework/disposables/disposable_collection.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class AuxiliaryToolsService;
class CameraRoot;
class EntitiesPopupsManager;
class IEventRouter;
class IRemovingModeController;
class IWallet;

// The magnets that the player has. A press on one of them is passed to the board, whose system starts the drag.
class ToolboxBubbleViewModel final : public ViewModelBehaviour {
public:
    engine::Property<int> SmallSortAmount{this};
    engine::Property<int> BigSortAmount{this};
    engine::Property<bool> IsEmpty{this};
    engine::Property<bool> IsActive{this};

    void Construct(IWallet& wallet, IEventRouter& events, EntitiesPopupsManager& popups, AuxiliaryToolsService& tools);
    void Close() { IsActive = false; }
    // Empty for objects that aren't one of the two magnets.
    std::optional<SortType> ToolOf(const engine::Object& object) const;

    BOUND(SmallSortAmount, BigSortAmount, IsEmpty, IsActive)

private:
    void OnStarted() override;
    void ShowAmounts();

    engine::Ref<engine::Object> smallSortObject;
    engine::Ref<engine::Object> bigSortObject;
    RECORD_FROM(ViewModelBehaviour, ToolboxBubbleViewModel, smallSortObject, bigSortObject)

private:
    IWallet* _wallet = nullptr;
    const AuxiliaryToolsService* _tools = nullptr;
    DisposableCollection _subscriptions;
};

class ToolboxButtonViewModel final : public ViewModelBehaviour {
public:
    void Construct(CameraRoot& camera, EntitiesPopupsManager& popups, IRemovingModeController& removing) {
        _camera = &camera;
        _popups = &popups;
        _removing = &removing;
    }
    void OnToolboxButtonClicked();

    BOUND(OnToolboxButtonClicked)

private:
    engine::Ref<ToolboxBubbleViewModel> toolboxBubbleViewModel;
    RECORD_FROM(ViewModelBehaviour, ToolboxButtonViewModel, toolboxBubbleViewModel)

private:
    CameraRoot* _camera = nullptr;
    EntitiesPopupsManager* _popups = nullptr;
    IRemovingModeController* _removing = nullptr;
};

}  // namespace game
