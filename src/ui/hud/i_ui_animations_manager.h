#pragma once

#include <string_view>

#include "engine/tasks/task.h"
#include "simulation/entities/entity_ptr.h"
#include "ui/flights/flight_point.h"

namespace game {

enum class LiveOpsType;

// Icons that fly to the HUD, as far as the rules need them; windows use UIAnimationsManager, which has all. A flight is
// only a picture: it grants nothing. Its task ends when the flight has started or failed. In both cases the counter
// that was held for it is released in the end.
class IUIAnimationsManager {
public:
    virtual ~IUIAnimationsManager() = default;

    // Without an entity, these start in the middle of the screen.
    virtual engine::Task<> SendCurrencyToUI(const EntityPtr& sourceEntity, std::string_view resourceID) = 0;
    virtual engine::Task<> SendExperienceUI(const EntityPtr& sourceEntity, int expDelta) = 0;
    virtual engine::Task<> SendLiveOpsPointsToUI(const EntityPtr& sourceEntity, int objectCount,
                                                 LiveOpsType liveOpsType, LiveOpsType visualType) = 0;
    virtual engine::Task<> SendAnimalFeedReward(const EntityPtr& sourceEntity) = 0;

    virtual engine::Task<> SendEnergyUI(FlightPoint source, int energyDelta) = 0;
    virtual engine::Task<> SendEnergyBooster(FlightPoint source) = 0;
    virtual engine::Task<> SendProductionBooster(FlightPoint source) = 0;
    // Flies to the travel button, because the item belongs on another map.
    virtual engine::Task<> SendRewardItemTravel(FlightPoint source, std::string_view rewardItemId) = 0;

    // Sends all items that one tap has collected to the place where they are kept.
    virtual engine::Task<> SendOrdersUI(const Entities& items) = 0;
    virtual engine::Task<> SendZooFoodUI(const Entities& items) = 0;
    virtual engine::Task<> SendLiveOpsIslandsResourceUI(const Entities& items) = 0;
    virtual engine::Task<> SendToolsUI(const Entities& items) = 0;
    virtual engine::Task<> SendAuxiliaryToolUI(const Entities& items) = 0;
    virtual void SendWorkers(const Entities& workers) = 0;

    // Sends the items with which a totem is paid.
    virtual void SendEntitiesToTotemFromMap(const EntityPtr& totem, const EntityPtr& item) = 0;
    virtual void SendEntitiesToTotemFromInventory(const EntityPtr& totem, std::string_view resourceID, int amount) = 0;
};

}  // namespace game
