#pragma once

#include <memory>
#include <string>
#include <vector>

#include "save/sections/ship_state.h"
#include "save/store/section_provider.h"

namespace game {

struct ConcreteAirShipData {
    std::string Id;
    std::string AreaId;
    std::string LevelId;
    ShipState State = ShipState::Closed;
    bool IsActive = false;
    float TotalTime = 0;
    float TimeLeft = 0;
    bool IsFinished = false;
    RECORD(ConcreteAirShipData, Id, AreaId, LevelId, State, IsActive, TotalTime, TimeLeft, IsFinished)
};

struct AirShipData {
    std::vector<std::shared_ptr<ConcreteAirShipData>> AirShips;
    int UpdateDay = 0;
    RECORD(AirShipData, AirShips, UpdateDay)
};

class AirShipDataProvider : public SectionProvider<AirShipData, "AirShip"> {};

}  // namespace game
