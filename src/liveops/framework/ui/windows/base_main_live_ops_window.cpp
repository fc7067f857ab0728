/*
 * Connects a main event's window to the battle pass bound to that event and keeps the unclaimed
 * reward flag current. Init stores the processor, binds the pass and computes the flag; afterwards
 * a change of the pass level or a collected exploration reward computes it again.
 */
#include "liveops/framework/ui/windows/base_main_live_ops_window.h"

#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"
#include "features/progression/i_battle_pass_service.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/i_event_router.h"
#include "liveops/events/i_main_live_ops_item_book_service.h"
#include "liveops/events/i_main_live_ops_service.h"
#include "liveops/framework/base_live_ops_processor.h"

DEFINE_COMPONENT(game::BaseMainLiveOpsWindow)

namespace game {

using namespace engine;

void BaseMainLiveOpsWindow::Construct(IBattlePassService& battlePasses, IMainLiveOpsItemBookService& itemBooks,
                                      IEventRouter& events, IMainLiveOpsService& mainLiveOps) {
    _battlePasses = &battlePasses;
    _itemBooks = &itemBooks;
    _mainLiveOps = &mainLiveOps;
    events.Get<ExploredEntityRewardCollectedEvent>()
        .Subscribe([this] { CheckUnclaimedRewards(); })
        .AddTo(_subscriptions);
}

void BaseMainLiveOpsWindow::Init(const std::string& id) {
    if (IMainLiveOpsProcessor* processor = _mainLiveOps->TryGetMainLiveOpsProcessor()) Init(*processor);
    // Runs even when no main event was found, so OnInit can't rely on a battle pass.
    OnInit(id);
}

void BaseMainLiveOpsWindow::Init(IMainLiveOpsProcessor& processor) {
    _processor = &processor;
    BindBattlePass();
    CheckUnclaimedRewards();
}

void BaseMainLiveOpsWindow::OpenBattlePass() {
    if (_battlePass) _battlePasses->ShowPopup(_battlePass->LiveOp().Id());
}

// Called at each opening, because one window serves all events of its kind, and each event has its own pass.
void BaseMainLiveOpsWindow::BindBattlePass() {
    // The listener must leave the old pass before the pointer moves on, or that pass would keep
    // updating this window. The exchange also leaves null behind when the event has no bound ids.
    if (_battlePass) std::exchange(_battlePass, nullptr)->LevelStatusUpdated.Remove(_battlePassListener);
    for (const std::string& id : _processor->LiveOp().Config().BindedActivatables) {
        _battlePass = _battlePasses->TryGetBattlePass(id);
        // The ids may name things other than battle passes; the first one that yields a pass is
        // used.
        if (!_battlePass) continue;
        _battlePassListener = _battlePass->LevelStatusUpdated.Add(*this, [this](int) { CheckUnclaimedRewards(); });
        return;
    }
}

void BaseMainLiveOpsWindow::CheckUnclaimedRewards() {
    // Without runtime data the pass isn't asked for rewards, and the flag keeps its previous
    // value.
    if (_battlePass && !_battlePass->HasRuntimeData()) {
        const BaseLiveOpsProcessor& pass = _battlePass->LiveOp();
        return LogError(
            Format("BattlePass processor {0} RuntimeData has no data. Maybe wrong status: {1}, expected {2}", pass.Id(),
                   pass.Data().Status, LiveOpsStatus::Active));
    }
    // The check for a pass also protects _processor: a pass is bound only after the processor is
    // set, so a reward event that arrives before Init doesn't dereference null.
    HasUnclaimedBattlePassReward = _battlePass && (_battlePass->HasUncollectedRewards() ||
                                                   _itemBooks->HasRewardForExploration(_processor->LiveOp().Id()));
}

}  // namespace game
