#include "features/air_ships/views/courier_airship_view.h"

#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "features/air_ships/views/courier_airship_animator.h"
#include "simulation/views/rewards/reward_container_view.h"
#include "simulation/views/rewards/reward_object_drift.h"

DEFINE_COMPONENT(game::CourierAirshipView)

namespace game {

void CourierAirshipView::OnCreated() {
    _animator->OnDestinationReached.Add(*this, [this] { RewardContainer->ClearRewardsView(); });
}

void CourierAirshipView::SetDestination(engine::Vector3 position) {
    if (auto* drift = Owner().Get<RewardObjectDrift>()) drift->Stop();
    _animator->SetDestination(position);
}

float CourierAirshipView::GetTimeToDestination() const { return _animator->GetTimeToDestination(); }

void CourierAirshipView::DestroyView() {
    ShowRewardCount(false);
    Owner().DestroyAfter(GetTimeToDestination() + _animator->DisappearingTime);
}

}  // namespace game
