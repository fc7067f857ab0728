#pragma once

#include <string_view>

#include "engine/tasks/task.h"
#include "simulation/entities/entity_ptr.h"
#include "ui/hud/i_hud_counters.h"

namespace engine {
class Object;
}

namespace game {

// Icons that fly to the HUD. Their arrival releases the counter that was held for them.
class IUIAnimationsManager {
public:
    virtual ~IUIAnimationsManager() = default;
    virtual engine::Task<> SendCurrencyToUI(const EntityPtr& sourceEntity, std::string_view resourceID) = 0;
    // Without an entity it starts in the middle of the screen.
    virtual engine::Task<> SendExperienceUI(const EntityPtr& sourceEntity, int expDelta) = 0;
    virtual engine::Task<> SendEnergyBooster(engine::Object& source) = 0;
    virtual engine::Task<> SendProductionBooster(engine::Object& source) = 0;
    // To the travel button: the item is meant for another map.
    virtual engine::Task<> SendRewardItemTravel(engine::Object& source, std::string_view rewardItemId) = 0;

    // All the items that one tap collects, to where such things are kept.
    virtual engine::Task<> SendOrdersUI(const Entities& items) = 0;
    virtual engine::Task<> SendZooFoodUI(const Entities& items) = 0;
    virtual engine::Task<> SendLiveOpsIslandsResourceUI(const Entities& items) = 0;
    virtual engine::Task<> SendToolsUI(const Entities& items) = 0;
    virtual engine::Task<> SendAuxiliaryToolUI(const Entities& items) = 0;

    // What a totem is paid with.
    virtual void SendEntitiesToTotemFromMap(const EntityPtr& totem, const EntityPtr& item) = 0;
    virtual void SendEntitiesToTotemFromInventory(const EntityPtr& totem, std::string_view resourceID, int amount) = 0;
};

// Nothing flies, so the counters are released at once.
class NoRewardFlights : public IUIAnimationsManager {
public:
    explicit NoRewardFlights(IHudCounters& counters) : _counters(counters) {}

    engine::Task<> SendCurrencyToUI(const EntityPtr&, std::string_view resourceID) override {
        _counters.ReleaseCurrency(resourceID, kCountingTime);
        return engine::DoneTask();
    }
    engine::Task<> SendExperienceUI(const EntityPtr&, int) override {
        _counters.ReleaseExperience(kCountingTime);
        return engine::DoneTask();
    }
    engine::Task<> SendEnergyBooster(engine::Object&) override { return engine::DoneTask(); }
    engine::Task<> SendProductionBooster(engine::Object&) override { return engine::DoneTask(); }
    engine::Task<> SendRewardItemTravel(engine::Object&, std::string_view) override { return engine::DoneTask(); }
    engine::Task<> SendOrdersUI(const Entities&) override { return engine::DoneTask(); }
    engine::Task<> SendZooFoodUI(const Entities&) override { return engine::DoneTask(); }
    engine::Task<> SendLiveOpsIslandsResourceUI(const Entities&) override { return engine::DoneTask(); }
    engine::Task<> SendToolsUI(const Entities&) override { return engine::DoneTask(); }
    engine::Task<> SendAuxiliaryToolUI(const Entities&) override { return engine::DoneTask(); }
    void SendEntitiesToTotemFromMap(const EntityPtr&, const EntityPtr&) override {}
    void SendEntitiesToTotemFromInventory(const EntityPtr&, std::string_view, int) override {}

private:
    static constexpr float kCountingTime = 0.3f;

    IHudCounters& _counters;
};

}  // namespace game
