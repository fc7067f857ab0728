#include "features/air_ships/ui/paid_island_air_ships_system.h"

#include <algorithm>

#include "board/input/i_event_handler.h"
#include "engine/log/log.h"
#include "features/air_ships/ui/air_ship_popup_view_model.h"
#include "features/air_ships/ui/paid_island_rewards_view_model.h"
#include "features/air_ships/views/air_ship_service_adapter.h"
#include "features/air_ships/views/air_ship_view.h"
#include "features/air_ships/views/paid_area_view.h"
#include "features/air_ships/views/paid_island_level_object_view.h"
#include "map/areas/area.h"
#include "map/camera/camera_raycaster.h"
#include "map/camera/camera_root.h"
#include "map/selection_service.h"
#include "offers/paid_areas/paid_area_service.h"
#include "offers/ui/rewards/rewards_popup_helper.h"
#include "save/config/world/map_configs.h"
#include "services/analytics/analytics_service.h"
#include "simulation/game_state.h"
#include "ui/entity/i_purchase_windows.h"
#include "ui/hud/toasts/i_toasts.h"
#include "ui/sequence/ui_service.h"

namespace game {

using namespace engine;

void PaidIslandAirShipsSystem::DoUpdate(float elapsed) {
    if (_isInputLocked) return;
    if (_input.MainPointer().IsClick() && _state.IsClickAvailable) OnTap().Forget();
    for (const AirShipPtr& airShip : _airShips.AirShips()) {
        if (!airShip->IsActive) continue;
        airShip->TimeLeft -= elapsed;
        if (airShip->TimeLeft >= 0) continue;
        _airShips.ReceiveAirShip(airShip).Forget();
        _analytics.SendEntityOfferEvent(airShip->AreaId, "free", "apperance", {}, {});
    }
}

Task<> PaidIslandAirShipsSystem::OnTap() {
    const Vector3 ground = _camera.CameraRaycaster->GetWorldPosition(_input.MainPointer().RawPosition());
    LevelObjectView* tapped = _selection.GetLevelObjectFromWorld(ground.XY());
    if (const auto* offer = dynamic_cast<PaidAreaView*>(tapped); offer && !offer->IsUnlocked()) {
        OfferArea(*offer->Area().Config);
    } else if (offer || dynamic_cast<PaidIslandLevelObjectView*>(tapped) || dynamic_cast<AirShipView*>(tapped)) {
        co_await OnIslandTapped(tapped->Id());
    } else {
        co_return;
    }
    _state.IsClickAvailable = false;
}

Task<> PaidIslandAirShipsSystem::OnIslandTapped(std::string areaId) {
    const std::shared_ptr<Area> area = _areas.GetArea(areaId);
    if (!area->IsRevealed()) co_return _toasts->ShowLevelAreaLockedByLevelBubble(*area);
    const AirShipPtr airShip = _airShips.FindAirShip(areaId);
    if (!airShip) {
        // The airship that offered the area may still be flying off.
        if (!area->IsUnlocked()) OfferArea(*area->Config);
        co_return;
    }
    if (!airShip->IsActive) co_return co_await CollectRewards(std::move(areaId));
    _ui.ShowWindow<AirShipPopupViewModel>([](AirShipPopupViewModel& window) { window.UpdateData(); });
}

Task<> PaidIslandAirShipsSystem::CollectRewards(std::string areaId) {
    AirShipRewardResult result = co_await _airShips.GiveReward(areaId);
    if (!result.IsSuccess) co_return LogError(result.Message);
    RewardEntries brought;
    for (const AirShipReward& reward : result.Rewards) brought.push_back(reward.RewardEntry);
    const auto& views = _airShips.AirShipViews;
    const auto view = std::ranges::find_if(views, [&](const auto& each) { return each->Id() == areaId; });
    auto fill = [result = std::move(result), airShip = view == views.end() ? nullptr : *view](
                    PaidIslandRewardsViewModel& window) { window.SetData(result, airShip); };
    _rewardWindows.RememberUntilSeen(*_ui.ShowWindow<PaidIslandRewardsViewModel>(std::move(fill)), brought);
}

void PaidIslandAirShipsSystem::OfferArea(const LevelAreaConfig& area) {
    if (area.AreaUnlockType == AreaUnlockType::TwistedIAP) return _purchases.ShowTwistedPaidArea(area);
    _purchases.ShowPaidArea(area);
}

}  // namespace game
