#pragma once

#include <vector>

#include "engine/binding/property.h"
#include "engine/scene/ref.h"
#include "engine/scene/template.h"
#include "engine/tasks/task.h"
#include "features/harbor/harbor_ships.h"
#include "framework/utils/time_info.h"
#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class Container;
}

namespace game {

class HarborCargoViewModel;
class HarborOrderPanelViewModel;
class ShipAnimatorController;
struct HarborWindowServices;

// The row of one ship.
class HarborShipViewModel final : public ViewModelBehaviour, public engine::IUpdated {
public:
    ShipPtr ShipData;
    engine::Ref<HarborOrderPanelViewModel> ParentPanel;
    engine::Ref<ShipAnimatorController> ShipAnimator;
    std::vector<engine::Ref<HarborCargoViewModel>> CargoList;  // in the order in which they were made
    bool IsManual = false;                                     // an animation owns the row

    engine::Property<int> RequiredLevel{this};
    engine::Property<bool> IsOpenable{this};
    engine::Property<bool> IsLocked{this};
    engine::Property<bool> IsReady{this};     // at the quay
    engine::Property<bool> IsCooldown{this};  // away
    engine::Property<TimeInfo> TimeLeft{this};
    engine::Property<int> InstantCompletePrice{this};
    engine::Property<int> ShipLevel{this};  // from 1, and one more with each slot that was unlocked
    engine::Property<bool> HasShipLevel{this};

    void Construct(HarborWindowServices& services, engine::Container& container) {
        _services = &services;
        _container = &container;
    }
    void Init(HarborOrderPanelViewModel& panel, ShipPtr ship);
    // Plays what has changed since the last call, or else shows the ship as it is.
    engine::Task<> UpdateVisual();
    void UpdateState();
    // Makes the missing slots: those that are open or can be opened, and a preview of the next one.
    void SpawnCargo();

    engine::Task<> OpenShip();
    engine::Task<> RefreshCooldown();
    engine::Task<> ShowHelp();
    void OnUpdate() override;

    BOUND(RequiredLevel, IsOpenable, IsLocked, IsReady, IsCooldown, TimeLeft, InstantCompletePrice, ShipLevel,
          HasShipLevel, OpenShip, RefreshCooldown, ShowHelp)
    RECORD_FROM(ViewModelBehaviour, HarborShipViewModel, ShipAnimator, _slotTemplate, _slotsParent)

private:
    void AddCargoView(int slotIndex);

    engine::TemplateRef _slotTemplate;
    engine::Ref<engine::Object> _slotsParent;
    HarborWindowServices* _services = nullptr;
    engine::Container* _container = nullptr;
    int _baseSlotCount = 0;
};

}  // namespace game
