#pragma once

#include <string>
#include <vector>

#include "engine/time/date_time.h"

namespace game {

struct ExpeditionConfig;

struct LiveOpsIslandConfig;

// The events that take place on islands of their own.
class ILiveOpsIslandsService {
public:
    virtual ~ILiveOpsIslandsService() = default;
    virtual bool IsActive() const = 0;
    // The config of the event that runs; null when there is none.
    virtual const LiveOpsIslandConfig* GetActiveConfig() const = 0;
    // Whether the event whose expedition leads to this map is in its last chance.
    virtual bool IsInLastChance(const std::string& levelId) const = 0;
    // Ends the event, because the player leaves the island and has confirmed that.
    virtual void LeaveForGood(const std::string& levelId) = 0;
    // For the event on whose island the player is.
    virtual std::vector<std::string> GetSecondaryChainPrefixes() const = 0;
    virtual bool IsInMainChain(const std::string& entityId) const = 0;
    // Null while no event island runs.
    virtual const ExpeditionConfig* ActiveExpedition() const = 0;
    virtual engine::DateTime GetActiveStartTime() const = 0;
};

}  // namespace game
