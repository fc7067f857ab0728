#pragma once

#include <vector>

#include "simulation/views/level_object_view.h"

namespace game {

class Area;
class IAirShipServiceAdapter;

// The airship that offers an area for sale.
class PaidAreaView : public LevelObjectView {
public:
    using LevelObjectView::Init;
    virtual void Init(Area& area, IAirShipServiceAdapter& airShips) = 0;
    virtual void Unlock() = 0;
};

// The island under an area that is for sale.
class PaidIslandLevelObjectView : public LevelObjectView {
public:
    using LevelObjectView::Init;
    virtual void Init(Area& area) = 0;
};

// Drives the views that the areas hand to it.
class IAirShipServiceAdapter {
public:
    virtual ~IAirShipServiceAdapter() = default;

    std::vector<engine::Ref<PaidAreaView>> PurchaseViews;
    std::vector<engine::Ref<PaidIslandLevelObjectView>> PaidIslandViews;
};

class NoAirShips final : public IAirShipServiceAdapter {};

}  // namespace game
