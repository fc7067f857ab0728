/*
 * Counts merges and asks for an interstitial once enough have happened and the pause since the
 * last one is over.
 */
#include "services/ads/interstitial_service.h"

#include "engine/log/log.h"
#include "engine/loop/frame_loop.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/i_event_router.h"
#include "services/ads/i_ad_service.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

using namespace engine;

InterstitialService::InterstitialService(IAdService& adService, IEventRouter& events) : _adService(adService) {
    events.Get<MergeEvent>().Subscribe([this] { OnMerge(); }).AddTo(_disposables);
}

void InterstitialService::LoadConfigs() {
    _targetMergeCount = 3;
    _adCooldown = 10;
}

void InterstitialService::OnMerge() {
    if (++_currentMergeCount < _targetMergeCount) return;
    // The count is kept during the pause. After an ad at 100 seconds, merges before 110 only add
    // to it.
    if (FrameLoop::Current().Clock().Time < _adShowTime + _adCooldown) return;
    IInterstitialAdProvider& provider = _adService.InterstitialAdProvider();
    // Nothing is reset here, so the next merge tries again.
    if (!provider.HasAd()) return LogError("No interstitial available");
    provider.ShowAd([this] { ClearAdData(); }, "merge_count");
    // Resets at once, without waiting for the callback, which a provider may not call. If it does
    // call, the pause starts anew from then.
    ClearAdData();
}

void InterstitialService::ClearAdData() {
    _currentMergeCount = 0;
    _adShowTime = FrameLoop::Current().Clock().Time;
}

}  // namespace game
