#include "features/air_ships/views/courier_airship_animator.h"

#include <algorithm>

#include "engine/animation/animator.h"
#include "engine/loop/frame_loop.h"
#include "engine/math/interpolate.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "simulation/views/rewards/reward_container_view.h"

DEFINE_COMPONENT(game::CourierAirshipAnimator)

namespace game {

using namespace engine;

void CourierAirshipAnimator::SetDestination(Vector3 point) {
    _isReachedTarget = false;
    _destination = point + _destinationOffset;
    _start = Owner().Position();
    _startIconScale = _container->RewardIconsScale();
    _travelled = 0;
}

float CourierAirshipAnimator::GetTimeToDestination() const {
    return _isReachedTarget ? 0 : Vector3::Distance(_start, _destination) / _speed;
}

void CourierAirshipAnimator::OnLateUpdate() {
    if (_isReachedTarget) return;
    _travelled += FrameLoop::Current().Clock().Delta;
    const float whole = GetTimeToDestination();
    const float done = whole > 0 ? std::min(_travelled / whole, 1.0f) : 1;
    const float eased = done * done * (3 - 2 * done);
    Owner().SetPosition(Lerp(_start, _destination, eased));
    _container->SetRewardIconsScale(Lerp(_startIconScale, kOne3, eased));
    if (done < 1) return;
    _isReachedTarget = true;
    _animator->SetTrigger("Destroy");
    OnDestinationReached();
}

}  // namespace game
