#pragma once

#include <span>
#include <string>

#include "framework/utils/serializable_vector2_int.h"

namespace game {

// A tapped floating that gives one of its rewards for an ad, as its window sees it.
class IFloatingAd {
public:
    virtual ~IFloatingAd() = default;
    // An entity id for each slot.
    virtual std::span<const std::string> Rewards() const = 0;
    virtual bool IsUsed() const = 0;
    virtual void StopMovement() = 0;
    virtual void StartMovement() = 0;
    // Grants one reward, and lets the floating disappear.
    virtual void BuyFromAd(const std::string& rewardId) = 0;
};

}  // namespace game
