/*
 * Carries calls from the event's logic to the sweet machine's window, to the flights of points and
 * to the gift on the board. It keeps no state of its own: the window instance is looked up on each
 * call, and where it matters whether the window is open, the method asks first.
 */
#include "liveops/events/sweets/ui/dovoredo_varu_presenter.h"

#include <utility>

#include "economy/reward_objects/gifts.h"
#include "engine/scene/object.h"
#include "liveops/events/sweets/ui/dovoredo_varu_use_button_view_model.h"
#include "liveops/events/sweets/ui/dovoredo_varu_view_model.h"
#include "save/config/liveops/live_ops_type.h"
#include "simulation/rewards/reward_object.h"
#include "ui/flights/ui_animations_manager.h"
#include "ui/rewards/reward_object_ui_controller.h"
#include "ui/sequence/ui_service.h"
#include "ui/windows/i_ui_manager.h"

namespace game {

using namespace engine;

void DovoredoVaruPresenter::OpenWindow(const std::string& id) {
    _ui.ShowWindow<DovoredoVaruViewModel>([id](DovoredoVaruViewModel& window) { window.Init(id); });
}

void DovoredoVaruPresenter::ShowPoints(const EntityPtr& source, int points) {
    _flights.SendLiveOpsPointsToUI(source, points, LiveOpsType::DovoredoVaru, LiveOpsType::DovoredoVaru).Forget();
}

void DovoredoVaruPresenter::ShowItems(std::shared_ptr<RewardObject> items) {
    auto& window = _windows.InstanceOf<DovoredoVaruViewModel>();
    RewardObjectUIController& gift = window.Gift();
    // With the window closed the items become a gift through the game state at once. Otherwise the
    // window's gift keeps them until it spawns them.
    if (!window.IsOpen()) return ShowGift(_state, std::move(items));
    // A gift that already shows or holds something is not replaced.
    if (!gift.View && !gift.CachedRewardObject) gift.CacheRewardObject(std::move(items));
}

void DovoredoVaruPresenter::ShowMultiplier() {
    auto& window = _windows.InstanceOf<DovoredoVaruViewModel>();
    if (window.IsOpen()) window.UseButton().UpdateButtonState();
}

void DovoredoVaruPresenter::AllowAutoSpins(bool isAllowed) {
    _windows.InstanceOf<DovoredoVaruViewModel>().UseButton().LockAutoSpin = !isAllowed;
}

}  // namespace game
