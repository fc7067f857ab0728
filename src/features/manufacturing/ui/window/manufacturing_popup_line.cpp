/*
 * Keeps the window's production line in step with the simulation as goods are queued, started,
 * completed and collected. The data has already changed when a handler runs, so the handlers only
 * bring the views up to it, and events of other houses are dropped. Completion stops the start
 * animation, repairs the trays and then collects the goods, which frees a tray.
 */
#include <algorithm>

#include "engine/log/log.h"
#include "features/manufacturing/manufacturing_helper_service.h"
#include "features/manufacturing/manufacturing_service.h"
#include "features/manufacturing/ui/line/manufacturing_in_progress_panel_view_model.h"
#include "features/manufacturing/ui/line/manufacturing_queue_panel_view_model.h"
#include "features/manufacturing/ui/line/queue_item_view_model.h"
#include "features/manufacturing/ui/top/manufacturing_additional_reward_view_model.h"
#include "features/manufacturing/ui/window/manufacturing_popup_animations_controller.h"
#include "features/manufacturing/ui/window/manufacturing_popup_view_model.h"
#include "save/config/entities/building_configs.h"
#include "save/config/entities/item_configs.h"
#include "services/audio/audio_service.h"
#include "simulation/components/building_components.h"
#include "simulation/entities/game_entity.h"
#include "ui/rewards/reward_animation_helper.h"
#include "ui/rewards/reward_object_ui_controller.h"

namespace game {

using namespace engine;

void ManufacturingPopupViewModel::GoodsAddedToQueueHandler(const EntityPtr& house) {
    if (house != _house) return;
    StopSlotOpening();
    if (Line().GoodsInProgress.empty()) return;  // these goods start at once, and the start shows them

    // While the start animation runs, the goods that have started still take the first tray.
    const size_t place = Line().QueuedGoods.size() - (_animations->StartAnimationActive() ? 0 : 1);
    // With two goods queued and nothing moving, the new ones go to tray 1. During the start
    // animation they go to tray 2, because tray 0 still belongs to the goods that have left the
    // queue.
    QueueItemViewModel& item = *QueueItems().at(place);
    item.Init(_catalogue->GetGoodsConfig(Line().QueuedGoods.back()));
    item.SetIsActive(true);
    item.SetState(QueueItemViewModel::ItemState::Filled);
    item.PlayFill();
}

void ManufacturingPopupViewModel::ManufacturingStartedHandler(const EntityPtr& house) {
    if (house != _house) return;
    StopSlotOpening();
    // The callbacks run at different moments: the current item changes when the goods reach the
    // machine, the trays only when the conveyor is back at its start.
    _animations->ShowManufacturingStartAnim(
        QueueItems(), Line(), [this] { queueViewModel->SetQueuedGoods(); },
        [this] { inProgressViewModel->UpdateCurrentItem(); });
    // Not part of the animation, since production has already begun.
    inProgressViewModel->RecalculateProductionTime();
}

void ManufacturingPopupViewModel::ManufacturingCompletedHandler(const std::string& goodsId) {
    if (goodsId.empty()) return LogError("goods is null!");
    // The event names only the goods, so their house is looked up to see whether it is the one
    // shown.
    if (_catalogue->GetHouseByGoods(goodsId) != _house->Config) return;

    additionalRewardViewModel->UpdateProgress();
    // Has to be read before the next call, which clears the flag.
    const bool wasMoving = _animations->StartAnimationActive();
    _animations->ClearQueueItemsMovingAnim(QueueItems());
    // The stopped animation would have refilled the trays in its last step, so that is done here.
    if (wasMoving) queueViewModel->SetQueuedGoods();
    StopSlotOpening();
    if (Line().QueuedGoods.empty()) {
        inProgressViewModel->UpdateCurrentItem();
    } else {
        inProgressViewModel->DisableCurrentItem();  // the next start shows it again
    }
    CollectCompletedItem(false).Forget();
}

Task<> ManufacturingPopupViewModel::CollectCompletedItem(bool immediately) {
    // The window may be gone when the wait ends; the Ref shows this, where a bare this could not.
    Ref<ManufacturingPopupViewModel> self = this;
    // Looked up before collecting, while the goods are still at the front of the completed list.
    const GoodsConfig& goods = _catalogue->GetGoodsConfig(Line().CompletedGoods.at(0));
    co_await _manufacturing->CollectCompletedGoods(_house, 0);
    if (!self) co_return;

    HoldGift();
    _rewardFlights->PlayRewardClaimAnimation(inProgressViewModel->Owner(), _gift.Get(), goods.Id, 1);
    _animations->PlayProgressCollect(*_house, goods.ManufacturingProgress);
    _audio->PlayManufacturingCollectCompletedGoods();

    // The start animation left its tray hidden, and that one is shown as free again. When none is
    // hidden there is nothing to bring back.
    auto freed = std::ranges::find(QueueItems(), QueueItemViewModel::ItemState::Hidden,
                                   [](const auto& item) { return item->State(); });
    if (freed == QueueItems().end()) co_return;
    (*freed)->SetState(QueueItemViewModel::ItemState::Idle);
    if (immediately) {
        (*freed)->ForceSetIsActive(false);
    } else {
        (*freed)->PlayCreate();
    }
}

void ManufacturingPopupViewModel::HoldGift() {
    // Kept only when nothing is held yet, so collecting again does not replace a reward still
    // waiting to be shown.
    if (!_gift->CachedRewardObject) _gift->TryCacheRewardObject(_manufacturing->RewardObject);
}

}  // namespace game
