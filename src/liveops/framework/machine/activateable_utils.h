#pragma once

#include <optional>
#include <string_view>

#include "engine/time/date_time.h"

namespace game {

struct ActivateableConfig;

// The schedule of live ops and offers. A cycle is Duration seconds of running and Cooldown seconds of rest. Cycles
// repeat before and after the date of the "StartTime" trigger, or of the first launch when there is none. With a "Date"
// trigger there are no cycles. "Never" is the greatest date.
namespace ActivateableUtils {

struct LaunchAnswer {
    bool CanLaunch = false;
    engine::DateTime Expiration;  // the end of this run, or of the next one when it can't launch now
};

// The text has exactly the form "04:00 03.01.2022", in game time.
std::optional<engine::DateTime> ParseTriggerTime(std::string_view text);

// Rounded towards zero; negative for a moment in the past.
int WholeSecondsUntil(engine::DateTime moment, engine::DateTime now);

LaunchAnswer CanLaunchNow(const ActivateableConfig& config, engine::DateTime firstLaunch, engine::DateTime now);
// When a cooldown that begins now ends.
engine::DateTime GetRealCooldownTime(const ActivateableConfig& config, engine::DateTime firstLaunch,
                                     engine::DateTime lastDeactivation, engine::DateTime now);
// The start of the current cycle.
engine::DateTime GetLaunchDate(const ActivateableConfig& config, engine::DateTime firstLaunch, engine::DateTime now);
// The end of this run or the next one, for a config with a date of its own.
engine::DateTime CalculateNextFinishTime(const ActivateableConfig& config, engine::DateTime now);

// Ends a cooldown now. If the cycle is in its rest, the first launch is moved so that a new cycle begins now.
void SkipCooldown(const ActivateableConfig& config, engine::DateTime& firstLaunch, engine::DateTime& cooldownEnd,
                  engine::DateTime now);

}  // namespace ActivateableUtils

}  // namespace game
