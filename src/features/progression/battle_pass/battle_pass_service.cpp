/*
 * Answers which battle pass belongs to an event, which one marks the board and whether one counts
 * as active, and opens pass windows on request. Two event subscriptions made in the constructor
 * drive the rest: a completed step goes to the windows' queue, and a merge starts a check of saved
 * records against their configs and loaded listeners. The check only logs; it changes neither
 * records nor processors.
 */
#include "features/progression/battle_pass/battle_pass_service.h"

#include <algorithm>

#include "engine/log/log.h"
#include "engine/strings/strings.h"
#include "features/progression/battle_pass/i_battle_pass_windows.h"
#include "features/progression/battle_pass/listeners/progress_listeners.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/catalogue/quest_events.h"
#include "framework/events/i_event_router.h"
#include "save/config/i_config_manager.h"
#include "save/config/liveops/live_ops_configs.h"
#include "save/sections/live_ops_data.h"

namespace game {

using namespace engine;

namespace {

// Stricter than CountsAsActive: a pass in LastShow counts as active there but puts no mark on the
// board.
bool MarksTheBoard(const BattlePassProcessor& pass) {
    return pass.Data().Status == LiveOpsStatus::Active && pass.HasParam(LiveOpsParams::IconIndication) &&
           pass.IsCurrentMapValid();
}

// Both names count because EntitiesCreateProgressListener derives from the merge listener and
// subscribes to merges too.
bool NamesMergeListener(const BattlePassCommonConfig& config) {
    return Contains(config.ProgressListenerClass, "EntitiesMergeProgressListener") ||
           Contains(config.ProgressListenerClass, "EntitiesCreateProgressListener");
}

// The cast also accepts classes derived from EntitiesMergeProgressListener, which matches the two
// names in NamesMergeListener.
bool CountsMerges(const std::unique_ptr<BattlePassProgressListener>& listener) {
    return dynamic_cast<const EntitiesMergeProgressListener*>(listener.get()) != nullptr;
}

}  // namespace

BattlePassService::BattlePassService(Container& container, Lazy<IBattlePassWindows> windows,
                                     LiveOpsDataProvider& section, IConfigManager& configs, IEventRouter& events)
    : BaseLiveOpsService(container), _windows(windows), _section(section), _configs(configs) {
    // The check runs again at each merge, so a pass that fails it is logged once per merge.
    events.Get<MergeEvent>().Subscribe([this] { ReportDeafPasses(); }).AddTo(_subscriptions);
    events.Get<BattlePassStepCompletedEvent>()
        .Subscribe([this](const BattlePassStepCompletedEventData& step) { _windows->QueueCompletedStep(step); })
        .AddTo(_subscriptions);
}

void BattlePassService::ReportDeafPasses() const {
    for (const auto& record : _section.EventsOf<BattlePassData>()) {
        // A record that isn't playable gets a null config here, so the next line skips it just
        // like one whose config is missing.
        const auto* config = record->IsPlayable() ? _configs.Get<BattlePassCommonConfig>(record->ID) : nullptr;
        if (!config || !NamesMergeListener(*config)) continue;
        const BattlePassProcessor* pass = TryGetProcessor(record->ID);
        if (!pass) {
            LogError("Not found processor for battle pass: " + record->ID);
        } else if (std::ranges::none_of(pass->RuntimeData().ProgressListeners, CountsMerges)) {
            LogError("Progress listener for battle pass " + record->ID + " is not EntitiesMergeProgressListener");
        }
    }
}

// The order of BindedActivatables decides. Ids without a loaded pass are passed over.
BattlePassProcessor* BattlePassService::TryGetBoundPass(const BaseLiveOpsProcessor& event) const {
    for (const std::string& id : event.Config().BindedActivatables) {
        if (BattlePassProcessor* pass = TryGetProcessor(id)) return pass;
    }
    return nullptr;
}

// With a main event, only a pass bound to it will do, and the result is null if none matches.
// Without one, the pass that expires first wins: of times 300, 200 and 200, the second pass is
// returned, since a tie keeps the earlier find.
IBattlePassProcessor* BattlePassService::TryGetIndicationProcessor(const BaseLiveOpsProcessor* mainLiveOp) const {
    BattlePassProcessor* endsFirst = nullptr;
    for (BattlePassProcessor* pass : Processors()) {
        if (!MarksTheBoard(*pass)) continue;
        if (mainLiveOp) {
            if (std::ranges::count(mainLiveOp->Config().BindedActivatables, pass->Id()) > 0) return pass;
        } else if (!endsFirst || pass->Data().ExpirationTime < endsFirst->Data().ExpirationTime) {
            endsFirst = pass;
        }
    }
    return endsFirst;
}

void BattlePassService::ShowPopup(const std::string& id) {
    if (!IsActive(id)) return LogError("bp with id " + id + " not found");
    _windows->ShowPass(*TryGetProcessor(id));
}

bool BattlePassService::CountsAsActive(const BattlePassProcessor& pass) const {
    return pass.IsPlayable() || pass.Data().Status == LiveOpsStatus::LastShow;
}

}  // namespace game
