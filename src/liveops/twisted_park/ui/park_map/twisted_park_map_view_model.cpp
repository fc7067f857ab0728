#include "liveops/twisted_park/ui/park_map/twisted_park_map_view_model.h"

#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "framework/events/catalogue/twisted_park_events.h"
#include "framework/events/i_event_router.h"
#include "liveops/twisted_park/ui/daily/twisted_park_daily_rewards_view_model.h"
#include "liveops/twisted_park/ui/park_map/twisted_park_map_animator.h"
#include "liveops/twisted_park/ui/park_map/twisted_park_map_arrow.h"

DEFINE_COMPONENT(game::TwistedParkMapViewModel)

namespace game {

void TwistedParkMapViewModel::Init() {
    if (_subscriptions.Count() == 0) {
        _events->Get<TwistedParkDailyRewardsUpdatedEvent>()
            .Subscribe([this] { UpdateRewardsState(); })
            .AddTo(_subscriptions);
    }
    _dailyRewardsViewModel->InitState();
    _twistedParkMapArrowViewModel->UpdateData();
    _healingItemsViewModel->UpdateData();
}

void TwistedParkMapViewModel::UpdateState() { _animator->UpdateState(); }

void TwistedParkMapViewModel::CancelStateUpdate() { _animator->CancelAnimation(); }

void TwistedParkMapViewModel::UpdateRewardsState() {
    if (_animator->IsHealingAnimationPlaying()) return;
    _dailyRewardsViewModel->InitState();
    // Each step is saved as shown, so it must not play on a hidden page. It will play when the page opens.
    if (Owner().IsActive()) _animator->UpdateState();
}

}  // namespace game
