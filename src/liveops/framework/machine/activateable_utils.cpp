/*
 * Computes when a live op or offer may run, when it ends and how long it rests, from its config
 * and a few moments in time. Nothing is stored here: the callers pass in the first launch and the
 * present time, and keep the results. Most answers come from CurrentCycle, which picks the origin
 * of the cycles, and CycleAt, which finds the cycle around the present moment. A "Date" trigger
 * bypasses the cycles in launching and resting. A start time that can't be read leads to kNever,
 * so such a config doesn't launch by schedule.
 */
#include "liveops/framework/machine/activateable_utils.h"

#include <algorithm>
#include <climits>
#include <cmath>
#include <stdexcept>

#include "engine/log/log.h"
#include "engine/strings/strings.h"
#include "liveops/framework/triggers/activateable_type_tag.h"
#include "save/config/liveops/activateable_config.h"

namespace game::ActivateableUtils {

using namespace engine;

namespace {

constexpr DateTime kNever = DateTime::Greatest();

struct Cycle {
    DateTime Start;
    DateTime End;  // of its active part
    DateTime Next;
    DateTime NextEnd;
};

TimeSpan WholeSeconds(int64_t seconds) { return {seconds * TimeSpan::kTicksPerSecond}; }

// Widened before the addition, so that the sum is made in 64 bits.
int64_t CycleSeconds(const ActivateableConfig& config) { return int64_t{config.Duration} + config.Cooldown; }

// The position matters as well as the presence: CalculateNextFinishTime uses it to find the
// parameter that belongs to the trigger.
std::optional<size_t> IndexOfTrigger(const ActivateableConfig& config, std::string_view id) {
    auto found = std::ranges::find(config.ActivationTriggers, id);
    if (found == config.ActivationTriggers.end()) return std::nullopt;
    return found - config.ActivationTriggers.begin();
}

bool StartsByDate(const ActivateableConfig& config) {
    return IndexOfTrigger(config, ActivateableTypeTag::kDate).has_value();
}

std::optional<DateTime> TimeParameter(const ActivateableConfig& config, size_t index) {
    if (index >= config.ActivationTriggersParams.size()) return std::nullopt;
    return ParseTriggerTime(config.ActivationTriggersParams[index]);
}

// With Duration 100, Cooldown 50 and now 370 seconds after the origin, the index is 2: the cycle
// starts at 300, its run ends at 400, and the next run lasts from 450 to 550. Rounding down also
// serves moments before the origin: 10 seconds before it the index is -1, and the cycle starts at
// -150.
Cycle CycleAt(const ActivateableConfig& config, DateTime origin, DateTime now) {
    int64_t length = CycleSeconds(config);
    // Computed in single precision, so a cycle may seem to have begun a few seconds early.
    float elapsed = static_cast<float>((now - origin).TotalSeconds());
    // A length of 0 would divide by zero. With index 0, all four moments equal the origin.
    auto index = length == 0 ? 0 : static_cast<int64_t>(std::floor(elapsed / static_cast<float>(length)));
    DateTime start = origin + WholeSeconds(length * index);
    DateTime next = start + WholeSeconds(length);
    return {start, start + WholeSeconds(config.Duration), next, next + WholeSeconds(config.Duration)};
}

// Empty when the start time, which is always the first parameter, can't be read.
std::optional<Cycle> CurrentCycle(const ActivateableConfig& config, DateTime firstLaunch, DateTime now) {
    if (!IndexOfTrigger(config, ActivateableTypeTag::kStartTime)) return CycleAt(config, firstLaunch, now);
    std::optional<DateTime> origin = TimeParameter(config, 0);
    return origin ? std::optional(CycleAt(config, *origin, now)) : std::nullopt;
}

}  // namespace

// Checks the shape first and reads the numbers afterwards, so bad text gives an empty result and
// no exception.
std::optional<DateTime> ParseTriggerTime(std::string_view text) {
    constexpr std::string_view kShape = "00:00 00.00.0000";
    // A 0 in the shape stands for any digit; the other signs must match exactly. A text of another
    // length doesn't fit either.
    auto fits = [](char sign, char wanted) { return wanted == '0' ? sign >= '0' && sign <= '9' : sign == wanted; };
    if (!std::ranges::equal(text, kShape, fits)) return std::nullopt;
    // Reading through the optional without a test relies on the shape check above, which has let
    // only digits through to these positions.
    auto number = [text](size_t at, size_t digits) { return *ParseNumber<int>(text.substr(at, digits)); };
    try {
        return DateTime::FromDate(number(12, 4), number(9, 2), number(6, 2), number(0, 2), number(3, 2), 0,
                                  DateTimeKind::Utc);
    } catch (const std::out_of_range&) {
        // Digits can fit the shape and still name no real date, such as day 40.
        return std::nullopt;
    }
}

int WholeSecondsUntil(DateTime moment, DateTime now) {
    // Limited before the cast, because a far date such as kNever can be more seconds away than an
    // int holds, about 68 years.
    return static_cast<int>(std::clamp<int64_t>((moment - now).Ticks / TimeSpan::kTicksPerSecond, INT_MIN, INT_MAX));
}

// With a run of 100 seconds and a rest of 50, a launch at second 70 is allowed and ends at 100, so
// a late start gets a shorter run. At second 120 the answer is no, with 250, the end of the next
// run.
LaunchAnswer CanLaunchNow(const ActivateableConfig& config, DateTime firstLaunch, DateTime now) {
    if (StartsByDate(config)) return {true, now + WholeSeconds(config.Duration)};
    std::optional<Cycle> cycle = CurrentCycle(config, firstLaunch, now);
    if (!cycle) return {false, kNever};
    // The start is compared too, because the rounding in CycleAt can pick a cycle slightly before
    // it begins. With a Duration of 0 the end equals the start, and without the second condition
    // such a config could never launch.
    if (now < cycle->Start || (now >= cycle->End && config.Duration > 0)) return {false, cycle->NextEnd};
    return {true, cycle->End};
}

// Take runs of 100 seconds and rests of 50. A run due to end at 100 but completed at 60 rests
// until 150, since its cycle is used up. If it is only closed at 170, the present cycle ends at
// 250, so the answer is its start, 150: already past, and the live op can launch again at once.
DateTime GetRealCooldownTime(const ActivateableConfig& config, DateTime firstLaunch, DateTime lastDeactivation,
                             DateTime now) {
    if (StartsByDate(config)) return lastDeactivation + WholeSeconds(config.Cooldown);
    std::optional<Cycle> cycle = CurrentCycle(config, firstLaunch, now);
    if (!cycle) return kNever;
    // Without a running part there is no run to wait for, so the rest is counted from now.
    if (config.Duration == 0) return now + WholeSeconds(config.Cooldown);
    // The run that has ended belonged to an earlier cycle, so the present cycle's run can still begin.
    if (now < cycle->End && lastDeactivation != cycle->End) return cycle->Start;
    if (now < cycle->NextEnd) return cycle->Next;
    LogError("error in real cooldown time calculation!!!");
    return cycle->End;
}

DateTime GetLaunchDate(const ActivateableConfig& config, DateTime firstLaunch, DateTime now) {
    if (StartsByDate(config) || CycleSeconds(config) < 1) return kNever;
    std::optional<Cycle> cycle = CurrentCycle(config, firstLaunch, now);
    return cycle ? cycle->Start : kNever;
}

// Takes no first launch, so a config with neither a "Date" nor a "StartTime" trigger gets kNever.
// Here the date of a "Date" trigger does serve as the origin of cycles.
DateTime CalculateNextFinishTime(const ActivateableConfig& config, DateTime now) {
    std::optional<size_t> index = IndexOfTrigger(config, ActivateableTypeTag::kDate);
    if (!index) index = IndexOfTrigger(config, ActivateableTypeTag::kStartTime);
    std::optional<DateTime> origin = index ? TimeParameter(config, *index) : std::nullopt;
    if (!origin) return kNever;
    Cycle cycle = CycleAt(config, *origin, now);
    return cycle.End < now ? cycle.NextEnd : cycle.End;
}

void SkipCooldown(const ActivateableConfig& config, DateTime& firstLaunch, DateTime& cooldownEnd, DateTime now) {
    // One second in the past, so that the cooldown counts as over already.
    cooldownEnd = now - WholeSeconds(1);
    int64_t length = WholeSeconds(CycleSeconds(config)).Ticks;
    if (length <= 0) return;
    // The remainder is negative when now lies before the first launch; adding the length and
    // dividing again brings it into the range from 0 to length.
    int64_t intoCycle = ((now - firstLaunch).Ticks % length + length) % length;
    // At second 120 of a cycle with 100 running and 50 resting, the first launch moves back by 30
    // seconds and one tick. Now is then one tick into the next cycle. During the running part
    // nothing moves.
    if (intoCycle >= WholeSeconds(config.Duration).Ticks) firstLaunch -= TimeSpan{length - intoCycle + 1};
}

}  // namespace game::ActivateableUtils
