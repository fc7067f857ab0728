/*
 * Walks the saved records from last to first on each update. A record in one of three timed
 * statuses that is past its expiration makes the service run a pass; one that is still active goes
 * to the reminder check, which a flag in the record keeps from repeating.
 */
#include "liveops/framework/machine/live_opses_update_system.h"

#include <algorithm>

#include "liveops/framework/base_live_ops_processor.h"
#include "liveops/framework/live_ops_kinds.h"
#include "liveops/framework/machine/live_opses_service.h"
#include "simulation/game_state.h"
#include "simulation/time/i_time_service.h"

namespace game {

using namespace engine;

void LiveOpsesUpdateSystem::DoUpdate(float elapsed) {
    using enum LiveOpsStatus;
    constexpr float kLongestFrame = 1;
    if (elapsed > kLongestFrame) _liveOpses.CatchUp();  // after such a long frame the device was asleep
    const auto& records = _section.Data->LiveOpsesData;
    DateTime now = _time.Current();
    // Processing the live ops may shorten the list.
    for (size_t left = records.size(); left > 0; left = std::min(left - 1, records.size())) {
        // If a pass at the fifth of five records leaves two, min(4, 2) continues with the second,
        // so the index stays in range.
        BaseLiveOpsData& record = *records[left - 1];
        if (record.Status != Active && record.Status != Cooldown && record.Status != LastChance) continue;
        if (record.ExpirationTime < now) {
            _liveOpses.Process(LiveOpsProcessMode::Default);
        } else if (record.Status == Active && !record.FinishReminderShowed) {
            Remind(record, now);
        }
    }
}

void LiveOpsesUpdateSystem::Remind(BaseLiveOpsData& record, DateTime now) {
    const BaseLiveOpsProcessor* liveOp = _liveOpses.TryGetProcessor(record.ID);
    // The flag stays unset here, so the next update tries again.
    if (!liveOp || !liveOp->HasParam(LiveOpsParams::ShowFinishReminder) || !liveOp->IsCurrentMapValid()) return;
    auto remaining = static_cast<float>((record.ExpirationTime - now).TotalSeconds());
    // With a countdown of 3600, 3599.5 seconds left give 0.5 and a window; 3000 left give 600,
    // which only sets the flag.
    float overdue = static_cast<float>(liveOp->Config().ReminderShowCountdown) - remaining;
    if (overdue < 0) return;
    record.FinishReminderShowed = true;
    _state.IsDirty = true;
    // If the reminder is late, the player was away, and gets no window.
    if (overdue <= 1) _ui.ShowLiveOpsPopUp(record.ID, liveOp->Config().Type);
}

}  // namespace game
