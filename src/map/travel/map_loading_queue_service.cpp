/*
 * Load waits until the loading screen covers the map and then appends the level id, without
 * starting a travel. Run takes the ids from the front one by one and hides the screen once at the
 * end.
 */
#include "map/travel/map_loading_queue_service.h"

#include "engine/log/log.h"
#include "engine/tasks/failure_of.h"
#include "map/travel/i_loading_screen.h"
#include "map/travel/level_switcher.h"

namespace game {

using namespace engine;

Task<> MapLoadingQueueService::Load(std::string levelId) {
    co_await _screen.ShowLoadingScreen();
    _queue.push_back(std::move(levelId));
}

Task<> MapLoadingQueueService::Run() {
    // The Run already in progress also takes ids that are appended meanwhile.
    if (_isLoading) co_return;
    if (_queue.empty()) co_return LogError("map queue is empty");
    _isLoading = true;
    bool isOnALevel = true;
    while (!_queue.empty()) {
        std::string levelId = std::move(_queue.front());
        _queue.pop_front();
        // An id equal to the last one loaded is skipped: A, A, B travels twice.
        if (levelId != _lastLoaded) isOnALevel = co_await LoadOrReturn(levelId);
    }
    if (isOnALevel) co_await _screen.HideLoadingScreen();
    _isLoading = false;
}

Task<bool> MapLoadingQueueService::LoadOrReturn(std::string levelId) {
    std::string source = _levels.CurrentLevelId();
    std::exception_ptr failure = co_await FailureOf(_levels.TravelTo(levelId));
    if (!failure) {
        _lastLoaded = levelId;
        co_return true;
    }
    LogException(failure, "the travel to " + levelId);
    // Otherwise a new attempt at the same level could be skipped as already loaded.
    _lastLoaded.clear();
    std::exception_ptr returnFailure = co_await FailureOf(_levels.ReturnTo(source));
    _queue.clear();
    if (!returnFailure) {
        _screen.ExplainReturn(failure);
        co_return true;
    }
    LogException(returnFailure, "the return to " + source);
    _levels.GiveUp(returnFailure);
    _screen.ShowFailure(returnFailure);
    // False makes Run leave the screen up, so the failure stays visible.
    co_return false;
}

}  // namespace game
