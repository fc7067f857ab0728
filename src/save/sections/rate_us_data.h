/*
 * Stores whether the player has rated the game, when the cooldown ends and which version was rated
 * last, so that these outlast a run.
 */
#pragma once

#include <string>

#include "engine/time/date_time.h"
#include "save/store/section_provider.h"

namespace game {

enum class RateUsStatus { None, Cooldown, Rated };
ENUM_NAMES(RateUsStatus, None, Cooldown, Rated)

struct RateUsData {
    RateUsStatus Status = RateUsStatus::None;
    engine::DateTime EndCooldownDate;
    std::string LastRatedVersion;
    RECORD(RateUsData, Status, EndCooldownDate, LastRatedVersion)
};

class RateUsDataProvider : public SectionProvider<RateUsData, "RateUs"> {};

}  // namespace game
