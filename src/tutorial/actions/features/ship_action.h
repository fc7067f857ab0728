#pragma once

#include "save/sections/harbor_data.h"
#include "tutorial/actions/define_action.h"

namespace game::tutorial {

// The base of the kinds that are about one ship of the harbor. The index is its position in the save.
struct ShipAction : TutorialAction {
    int shipIndex = 0;
    SHARED_FIELDS(shipIndex)

    // If there is no such ship, these log an error and finish the step.
    bool NeedShipAmong(int count) {
        if (shipIndex >= 0 && shipIndex < count) return true;
        FinishWithError(engine::Format("Can't find ship with index {0}. Max: {1}", shipIndex, count));
        return false;
    }
    void FinishWithEmptyPlace() { FinishWithError(engine::Format("Ship with index {0} is null", shipIndex)); }
    std::shared_ptr<HarborShipData> NeedShip() {
        const HarborData* harbor = Get<HarborDataProvider>().Data.Get();
        if (!NeedShipAmong(harbor ? static_cast<int>(harbor->HarborShips.size()) : 0)) return nullptr;
        if (!harbor->HarborShips[shipIndex]) FinishWithEmptyPlace();
        return harbor->HarborShips[shipIndex];
    }
};

}  // namespace game::tutorial
