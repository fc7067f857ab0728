#include "features/progression/battle_pass/battle_pass_service.h"

#include "engine/log/log.h"
#include "features/progression/battle_pass/i_battle_pass_windows.h"
#include "framework/events/catalogue/quest_events.h"
#include "framework/events/i_event_router.h"

namespace game {

using namespace engine;

namespace {

bool MarksTheBoard(const BattlePassProcessor& pass) {
    return pass.Data().Status == LiveOpsStatus::Active && pass.HasParam(LiveOpsParams::IconIndication) &&
           pass.IsCurrentMapValid();
}

}  // namespace

BattlePassService::BattlePassService(Container& container, Lazy<IBattlePassWindows> windows, IEventRouter& events)
    : BaseLiveOpsService(container), _windows(windows) {
    events.Get<BattlePassStepCompletedEvent>()
        .Subscribe([this](const BattlePassStepCompletedEventData& step) {
            if (const BattlePassProcessor* pass = TryGetProcessor(step.BattlePassId))
                _windows->QueueCompletedStep(step, pass->Config().VisualType);
        })
        .AddTo(_subscriptions);
}

BattlePassProcessor* BattlePassService::TryGetBoundPass(const BaseLiveOpsProcessor& event) const {
    for (const std::string& id : event.Config().BindedActivatables) {
        if (BattlePassProcessor* pass = TryGetProcessor(id)) return pass;
    }
    return nullptr;
}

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
