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
    // Of the event that runs; null when none does.
    virtual const LiveOpsIslandConfig* GetActiveConfig() const = 0;
    // Whether an event whose expedition leads to that map level is in its last chance.
    virtual bool IsInLastChance(const std::string& levelId) const = 0;
    // Ends it: the player was asked, and leaves.
    virtual void LeaveForGood(const std::string& levelId) = 0;
    // Of the event on whose island the player is.
    virtual std::vector<std::string> GetSecondaryChainPrefixes() const = 0;
    virtual bool IsInMainChain(const std::string& entityId) const = 0;
    // Null while none runs.
    virtual const ExpeditionConfig* ActiveExpedition() const = 0;
    virtual engine::DateTime GetActiveStartTime() const = 0;
};

}  // namespace game
