/*
 * Lets other code open a house's level-up popup without depending on HouseWindows.
 */
#pragma once

#include "simulation/entities/entity_ptr.h"

namespace game {

class IHouseWindows {
public:
    virtual ~IHouseWindows() = default;
    virtual void ShowHouseLevelUpPopup(const EntityPtr& house) = 0;
};

}  // namespace game
