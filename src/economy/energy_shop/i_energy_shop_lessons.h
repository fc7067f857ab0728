#pragma once

#include <optional>

#include "engine/records/describe.h"

namespace game {

enum class LotteryStatus { Missed, Active, Used, Unavailable };
ENUM_NAMES(LotteryStatus, Missed, Active, Used, Unavailable)

// What tutorials ask of the energy shop of the loaded map.
class IEnergyShopLessons {
public:
    virtual ~IEnergyShopLessons() = default;

    virtual void MakeTutorialBundleAvailable() = 0;
    virtual bool IsTutorialBundleAvailable() const = 0;
    // Empty when the map has no lottery.
    virtual std::optional<LotteryStatus> Lottery() const = 0;
};

}  // namespace game
