#pragma once

#include <string>

#include "engine/binding/property.h"
#include "engine/scene/ref.h"
#include "engine/tasks/task.h"
#include "features/harbor/harbor_ships.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class CargoAnimatorController;
class HarborShipViewModel;
struct HarborWindowServices;

// What a slot shows. Ready: it can be unlocked now.
enum class CargoState { None, Common, Full, Locked, Ready, Reward, Received };
ENUM_NAMES(CargoState, None, Common, Full, Locked, Ready, Reward, Received)

// One cargo slot of a ship's row.
class HarborCargoViewModel final : public ViewModelBehaviour {
public:
    engine::Ref<HarborShipViewModel> ShipView;
    engine::Ref<CargoAnimatorController> CargoAnimator;
    int Index = 0;          // in the ship's cargo
    bool IsManual = false;  // an animation owns the view

    engine::Property<CargoState> Panel{this};
    engine::Property<std::string> ProductIconPath{this};
    engine::Property<int> Count{this};  // the units that the slot takes
    engine::Property<bool> CanAdd{this};
    engine::Property<std::string> RewardIconPath{this};
    engine::Property<int> RewardCount{this};
    engine::Property<std::string> HouseIconPath{this};  // the house that unlocks the slot

    void Construct(HarborWindowServices& services) { _services = &services; }
    void Init(HarborShipViewModel& row, int index);
    const ShipCargoData& CargoData() const;

    // Plays what has changed since the last call, or else shows the slot as it is.
    void UpdateVisual();
    void ShowData();
    engine::Task<> ExpandCargo();

    BOUND(Panel, ProductIconPath, Count, CanAdd, RewardIconPath, RewardCount, HouseIconPath, ExpandCargo)
    RECORD_FROM(ViewModelBehaviour, HarborCargoViewModel, CargoAnimator)

private:
    CargoState ChoosePanel() const;

    HarborWindowServices* _services = nullptr;
};

}  // namespace game
