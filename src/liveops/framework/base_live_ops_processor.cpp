/*
 * Answers questions about one live op from its config, its record and the clock and map of the
 * shared context. CreateData or SetData has to run first, because the status and time queries
 * dereference _data. Those on config lists work without it.
 */
#include "liveops/framework/base_live_ops_processor.h"

#include <algorithm>

#include "engine/strings/strings.h"
#include "framework/utils/class_name.h"
#include "liveops/framework/i_live_opses_service.h"
#include "liveops/framework/machine/activateable_utils.h"
#include "liveops/framework/triggers/activateable_type_tag.h"
#include "map/levels/map_level_service.h"
#include "simulation/time/i_time_service.h"

namespace game {

using namespace engine;

bool BaseLiveOpsProcessor::HasParam(LiveOpsParams param) const {
    return std::ranges::count(_config.LiveOpsParams, param) > 0;
}

bool BaseLiveOpsProcessor::IsRunning() const { return IsPlayable() || _data->Status == LiveOpsStatus::Rewards; }

bool BaseLiveOpsProcessor::IsPlayable() const { return _data->IsPlayable(); }

int BaseLiveOpsProcessor::GetRemainingTime() const {
    return ActivateableUtils::WholeSecondsUntil(_data->ExpirationTime, Now());
}

TimeSpan BaseLiveOpsProcessor::TimeLeft() const { return TimeSpan::FromSeconds(std::max(GetRemainingTime(), 0)); }

// An empty IslandIds makes every map invalid, as the count is then 0.
bool BaseLiveOpsProcessor::IsMapLevelValid(MapLevelType type) const {
    return std::ranges::count(_config.IslandIds, type) > 0;
}

bool BaseLiveOpsProcessor::IsCurrentMapValid() const { return IsMapLevelValid(_context.MapLevels.GetLevelType()); }

void BaseLiveOpsProcessor::SetUntold(LiveOpsStatus stage) const { LiveOpses().SetUntold(Id(), stage); }

// One start-time trigger is enough for "server", whatever else the list holds; an empty list gives
// "game".
std::string_view BaseLiveOpsProcessor::GetLaunchSource() const {
    return std::ranges::count(_config.ActivationTriggers, ActivateableTypeTag::kStartTime) > 0 ? "server" : "game";
}

std::string BaseLiveOpsProcessor::GetActivationTriggers() const { return Join(_config.ActivationTriggers, "/"); }

std::string BaseLiveOpsProcessor::ToText() const { return Id() + " " + ShortClassName(typeid(*this)); }

void BaseLiveOpsProcessor::CreateData() {
    _data = NewData();
    _data->ID = Id();
    _data->Status = LiveOpsStatus::AwaitingStart;
    _data->ShouldPlayLastChance = true;
}

bool BaseLiveOpsProcessor::SetData(std::shared_ptr<BaseLiveOpsData> data) {
    // Checked before the move, because LiveOpsProcessor::Data() static_casts the record to TData,
    // which is undefined behaviour for another class. On false the former record stays.
    if (!IsOwnKind(*data)) return false;
    _data = std::move(data);
    return true;
}

// Resets the flags of one run and leaves ID, Status and times alone. An override has to call it
// too, or LastChanceUsed carries over.
void BaseLiveOpsProcessor::ClearData() {
    _data->ShouldPlayLastChance = true;
    _data->LastChanceUsed = false;
    _data->FinishReminderShowed = false;
    _data->Untold = LiveOpsStatus::None;
}

DateTime BaseLiveOpsProcessor::Now() const { return _context.Time.Current(); }

}  // namespace game
