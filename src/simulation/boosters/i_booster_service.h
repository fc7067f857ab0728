#pragma once

#include <memory>
#include <string_view>

#include "simulation/entities/entity_ptr.h"

namespace game {

class Booster;
class TargetBooster;
struct CurrencyEventData;

// Uses boosters. Each use runs a command, raises an event and sends analytics.
class IBoosterService {
public:
    virtual ~IBoosterService() = default;

    virtual bool IsBooster(std::string_view id) const = 0;
    // Whether it takes effect when it is granted, instead of coming onto the board.
    virtual bool IsInstantBooster(std::string_view id) const = 0;
    // Sends analytics about a booster among granted rewards.
    virtual void OnGetBooster(std::string_view boosterId, const CurrencyEventData& analytics) = 0;

    virtual void UseGeneralBooster(std::shared_ptr<Booster> booster) = 0;
    virtual void UseTargetBooster(std::shared_ptr<TargetBooster> booster, EntityPtr target) = 0;
    // A target booster selects its target by itself.
    virtual void UseInstantBooster(std::string_view boosterId) = 0;
};

}  // namespace game
