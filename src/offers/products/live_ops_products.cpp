#include "offers/products/live_ops_products.h"

#include "features/progression/i_battle_pass_service.h"
#include "liveops/framework/base_live_ops_processor.h"
#include "save/sections/live_ops_data.h"

namespace game {

using namespace engine;

namespace {

LiveOpsStatus StatusOrNone(const BaseLiveOpsProcessor* processor) {
    return processor && processor->SharedData() ? processor->Data().Status : LiveOpsStatus::None;
}

}  // namespace

bool BattlePassProduct::CanAdd() const {
    LiveOpsStatus status = StatusOrNone(_processor ? &_processor->LiveOp() : nullptr);
    return status == LiveOpsStatus::Active || status == LiveOpsStatus::LastShow ||
           status == LiveOpsStatus::WaitingLastShow;
}

Task<> BattlePassProduct::AddReward() {
    if (_processor) _processor->UnlockPaidRewards();
    co_return;
}

bool MiniLiveOpsProduct::CanAdd() const { return StatusOrNone(_processor) == LiveOpsStatus::Active; }

}  // namespace game
