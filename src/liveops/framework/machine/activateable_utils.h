#pragma once

#include <optional>
#include <string_view>

#include "engine/time/date_time.h"

namespace game {

struct ActivateableConfig;

// The schedule of live ops and offers: cycles of Duration seconds on and Cooldown seconds off, laid out both ways from
// the date of a "StartTime" trigger, or else from the first launch. With a "Date" trigger there are no cycles. "Never"
// is the greatest date.
namespace ActivateableUtils {

struct LaunchAnswer {
    bool CanLaunch = false;
    engine::DateTime Expiration;  // of this run, or else of the next
};

// Exactly "04:00 03.01.2022", in game time.
std::optional<engine::DateTime> ParseTriggerTime(std::string_view text);

// Cut towards zero; negative for a moment that has passed.
int WholeSecondsUntil(engine::DateTime moment, engine::DateTime now);

LaunchAnswer CanLaunchNow(const ActivateableConfig& config, engine::DateTime firstLaunch, engine::DateTime now);
// When a cooldown that begins now ends.
engine::DateTime GetRealCooldownTime(const ActivateableConfig& config, engine::DateTime firstLaunch,
                                     engine::DateTime lastDeactivation, engine::DateTime now);
// The start of the current cycle.
engine::DateTime GetLaunchDate(const ActivateableConfig& config, engine::DateTime firstLaunch, engine::DateTime now);
// The end of this run or the next, by the date of the config's own trigger.
engine::DateTime CalculateNextFinishTime(const ActivateableConfig& config, engine::DateTime now);

// Ends a cooldown now. In the resting part of a cycle it moves the first launch, so that a new cycle has just begun.
void SkipCooldown(const ActivateableConfig& config, engine::DateTime& firstLaunch, engine::DateTime& cooldownEnd,
                  engine::DateTime now);

}  // namespace ActivateableUtils

}  // namespace game
