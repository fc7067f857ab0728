/*
 * Keeps a remembered online flag current by requesting a configured page at regular intervals.
 * Start makes the first check at once, and DoUpdate begins the later ones.
 */
#include "services/device/online_status_service.h"

#include "engine/device/http.h"
#include "engine/device/network.h"
#include "framework/updates/update_service.h"
#include "services/device/sdk_settings.h"

namespace game {

using namespace engine;

Task<> OnlineStatusService::Start() {
    if (_settings.OnlineCheckUrl.empty()) return DoneTask();
    _updates.AddToUpdateQueue(*this);
    return Check();
}

bool OnlineStatusService::IsOnline() const {
    // A lost network shows here without waiting for the next check. The way back to true leads
    // only through Check.
    if (_isOnline && _network.Reach() == Reachability::None) _isOnline = false;
    return _isOnline;
}

void OnlineStatusService::DoUpdate(float delta) {
    _sinceCheck += delta;
    if (_sinceCheck < UpdateCooldown) return;
    // Subtracting keeps the overshoot: 15.2 leaves 0.2 for the next interval.
    _sinceCheck -= UpdateCooldown;
    Check().Forget();
}

Task<> OnlineStatusService::Check() {
    if (_network.Reach() == Reachability::None) {
        _isOnline = false;
        co_return;
    }
    // The request ends before the next check, so that there are never several at the same time.
    HttpResponse response = co_await _network.Get(_settings.OnlineCheckUrl, UpdateCooldown);
    constexpr int kFirstErrorStatus = 400;
    // So 200 and 399 count as online, 0 and 400 as offline.
    _isOnline = response.Status > 0 && response.Status < kFirstErrorStatus;
}

}  // namespace game
