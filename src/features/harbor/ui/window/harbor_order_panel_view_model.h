#pragma once

#include <span>
#include <vector>

#include "engine/binding/property.h"
#include "engine/math/vector.h"
#include "engine/scene/ref.h"
#include "engine/scene/template.h"
#include "engine/tasks/task.h"
#include "framework/disposables/disposable_collection.h"
#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class Container;
}

namespace game {

class HarborCargoLoadViewModel;
class HarborCargoViewModel;
class HarborShipViewModel;
class HarborViewModel;
class IEventRouter;
struct HarborWindowServices;

// Lets a tutorial say which slots take taps, by their index in CargoList. With an empty list all slots do.
class HarborOrderViewModelLocker {
public:
    bool CanClickCargo(const HarborCargoViewModel& slot) const;
    void SetAvailableClickCargos(std::span<const int> indices) { _available.assign(indices.begin(), indices.end()); }
    void ResetAvailableClickCargos() { _available.clear(); }

private:
    std::vector<int> _available;
};

// Where the load panel stands for the slots of one row.
struct CargoLoadPanelParameters {
    engine::Vector2 Offset;
    bool IsReversed = false;  // the panel stands below the slot
    RECORD(CargoLoadPanelParameters, Offset, IsReversed)
};

// A row for each ship, and what a tap on one of their slots does.
class HarborOrderPanelViewModel final : public ViewModelBehaviour {
public:
    std::vector<engine::Ref<HarborShipViewModel>> SpawnedShips;
    HarborOrderViewModelLocker PopupLocker;
    engine::Property<bool> IsLoadPanelShown{this};

    void Construct(HarborWindowServices& services, engine::Container& container, IEventRouter& events);
    HarborViewModel& Window() const;

    void UpdateShips();
    engine::Task<> OnPress(engine::Ref<HarborCargoViewModel> view);
    void DisableCargoPanel();

    BOUND(IsLoadPanelShown, DisableCargoPanel)
    RECORD_FROM(ViewModelBehaviour, HarborOrderPanelViewModel, _shipTemplate, _shipsParent, _loadPanel,
                _loadPanelParameters)

private:
    void UpdateShipViews();
    void ShowLoadPanel(HarborCargoViewModel& view);

    engine::TemplateRef _shipTemplate;
    engine::Ref<engine::Object> _shipsParent;
    engine::Ref<HarborCargoLoadViewModel> _loadPanel;
    std::vector<CargoLoadPanelParameters> _loadPanelParameters;  // by row

    HarborWindowServices* _services = nullptr;
    engine::Container* _container = nullptr;
    engine::Ref<HarborCargoViewModel> _currentSlot;
    DisposableCollection _subscriptions;
};

}  // namespace game
