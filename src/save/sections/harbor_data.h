#pragma once

#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "framework/rewards/reward_entry.h"
#include "save/sections/ship_state.h"
#include "save/store/section_provider.h"

namespace game {

struct ShipCargoData {
    std::string SlotID;
    bool IsOpened = false;
    std::string ProductID;
    int Count = 0;
    int Capacity = 0;
    RECORD(ShipCargoData, SlotID, IsOpened, ProductID, Count, Capacity)
};

struct HarborShipData {
    std::string ID;
    ShipState State = ShipState::Closed;
    std::vector<ShipCargoData> Cargo;
    std::vector<ExtendedRewardEntry> Rewards;
    bool IsActive = false;
    float TotalTime = 0;
    float TimeLeft = 0;
    bool IsFinished = false;
    RECORD(HarborShipData, ID, State, Cargo, Rewards, IsActive, TotalTime, TimeLeft, IsFinished)
};

struct HarborEventData {
    int Level = 0;
    int Progress = 0;
    int Target = 0;
    RECORD(HarborEventData, Level, Progress, Target)
};

struct HarborData {
    std::vector<std::shared_ptr<HarborShipData>> HarborShips;
    std::optional<HarborEventData> CurrentEvent;
    RECORD(HarborData, HarborShips, CurrentEvent)
};

class HarborDataProvider : public SectionProvider<HarborData, "Harbor"> {};

}  // namespace game
