/*
 * Moves a gift from waiting, to shown in the window, to dropped on the board. A waiting object is
 * in CachedRewardObject and a shown one belongs to View. Once _handOver is set, CreateView
 * bypasses the window and sends objects directly to the board, until the window is enabled again.
 */
#include "ui/rewards/reward_object_ui_controller.h"

#include "economy/reward_objects/gifts.h"
#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_requests.h"
#include "simulation/rewards/reward_object.h"
#include "simulation/settings/game_ui_settings.h"
#include "simulation/views/rewards/reward_object_view_base.h"

DEFINE_COMPONENT(game::RewardObjectUIController)

namespace game {

using namespace engine;

void RewardObjectUIController::Construct(const GameUISettings& gameUISettings, Container& container,
                                         GameState& gameState) {
    _gameUISettings = &gameUISettings;
    _container = &container;
    _gameState = &gameState;
}

void RewardObjectUIController::OnStarted() {
    // This is only logged, because Root() falls back to the component's own object.
    if (!root) LogError("Root RewardObject not set on object, using self", Owner().Name);
}

void RewardObjectUIController::OnDisabled() {
    if (!IsAlive() || !Owner().IsAlive()) return;
    // The present gift drops first; then later rewards are set to go to the board too. A method
    // chosen by an earlier hand-over is kept.
    TrySpawnReward();
    if (!_handOver) _handOver = ScreenCenterSpawnMethod{};
}

std::shared_ptr<RewardObject> RewardObjectUIController::RewardObject() const { return View ? View->Object : nullptr; }

bool RewardObjectUIController::TryCacheRewardObject(std::shared_ptr<game::RewardObject> object) {
    if (!object) return false;
    if (CachedRewardObject) {
        LogError("Another reward object is cached already");
        return false;
    }
    CachedRewardObject = std::move(object);
    return true;
}

void RewardObjectUIController::CreateView() {
    if (!CachedRewardObject) return LogError("There is no cached reward object!");
    // The exchange empties the cache, so the object isn't both waiting and shown.
    CreateView(std::exchange(CachedRewardObject, nullptr));
}

void RewardObjectUIController::CreateView(std::shared_ptr<game::RewardObject> object) {
    if (_handOver) return ShowGift(*_gameState, std::move(object), *_handOver);
    // A different gift in the view drops onto the board before the view is reused. The same object
    // is only shown afresh.
    if (View && View->Object != object) ShowGift(*_gameState, View->Object);
    if (!View) {
        View = _gameUISettings->RewardObjectTemplate->CopyAs<RewardObjectViewBase>(
            {.Parent = &Root(), .Injector = _container});
    }
    ShowInView(std::move(object));
}

RewardObjectViewBase* RewardObjectUIController::RefreshView() {
    if (View) {
        ShowInView(View->Object);
    } else if (CachedRewardObject) {
        // After a hand-over this sends the object to the board without a view, so the result is
        // null.
        CreateView();
    }
    return View.Get();
}

void RewardObjectUIController::ShowInView(std::shared_ptr<game::RewardObject> object) {
    View->Init(std::move(object)).Forget();
    View->SetForUI(_sortingOrderOverride);
    if (answer) answer->SetActive(true);
}

void RewardObjectUIController::DestroyView() {
    // The view must exist here. View is cleared before the object is destroyed.
    std::exchange(View, nullptr)->Destroy();
    if (answer) answer->SetActive(false);
}

void RewardObjectUIController::SpawnWorldRewardsAndDestroy(RewardObjectSpawnMethod method) {
    if (!View) {
        // Without a view only the method is remembered. A cached object stays until CreateView
        // sends it on or the window is hidden.
        _handOver = method;
        return;
    }
    ShowGift(*_gameState, View->Object, method);
    DestroyView();
    CachedRewardObject = nullptr;
}

bool RewardObjectUIController::TrySpawnReward() {
    if (View) {
        SpawnWorldRewardsAndDestroy();
    } else if (CachedRewardObject) {
        SpawnedCachedRewards();
    } else {
        return false;
    }
    return true;
}

void RewardObjectUIController::Discard() {
    // Nothing is passed to ShowGift here, so the object doesn't drop onto the board.
    CachedRewardObject = nullptr;
    if (View) DestroyView();
}

void RewardObjectUIController::SpawnedCachedRewards() {
    ShowGift(*_gameState, std::exchange(CachedRewardObject, nullptr));
}

}  // namespace game
