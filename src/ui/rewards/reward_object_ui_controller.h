#pragma once

#include <memory>
#include <optional>

#include "engine/scene/component.h"
#include "simulation/requests/reward_object_spawn_methods.h"

namespace engine {
class Container;
}

namespace game {

class GameState;
class RewardObjectViewBase;
struct GameUISettings;
struct RewardObject;

// The gift inside a window, which drops onto the board when the window is done with it: at the latest when it is
// hidden. Its template is ui/gift.
class RewardObjectUIController : public engine::Component {
public:
    engine::Ref<RewardObjectViewBase> View;
    // It waits for a view, or for the board.
    std::shared_ptr<game::RewardObject> CachedRewardObject;

    void Construct(const GameUISettings& gameUISettings, engine::Container& container, GameState& gameState);

    engine::Object& Root() const { return root ? *root : Owner(); }
    int SortingOrderOverride() const { return _sortingOrderOverride; }
    // That of the view; null without one.
    std::shared_ptr<game::RewardObject> RewardObject() const;

    void CacheRewardObject(std::shared_ptr<game::RewardObject> object) { CachedRewardObject = std::move(object); }
    // False for null, and when another one waits.
    bool TryCacheRewardObject(std::shared_ptr<game::RewardObject> object);
    // Of the cached object.
    void CreateView();
    void CreateView(std::shared_ptr<game::RewardObject> object);
    // Shows what the gift holds now, making the view from the cached object if need be. Null when there is neither.
    RewardObjectViewBase* RefreshView();

    void SpawnWorldRewardsAndDestroy(RewardObjectSpawnMethod method = ScreenCenterSpawnMethod{});
    // The shown object, else the cached one. False when there is neither.
    bool TrySpawnReward();
    void SpawnedCachedRewards();
    // Lets go of an object that a travel has left behind.
    void Discard();

    RECORD_FROM(engine::Component, RewardObjectUIController, root, answer, _sortingOrderOverride)

private:
    void OnStarted() override;
    void OnEnabled() override { _handOver.reset(); }
    void OnDisabled() override;
    void ShowInView(std::shared_ptr<game::RewardObject> object);
    void DestroyView();

    engine::Ref<engine::Object> root;    // a unit of the board is a unit of this
    engine::Ref<engine::Object> answer;  // to a tap, while there is a gift; it needs none
    int _sortingOrderOverride = 0;
    const GameUISettings* _gameUISettings = nullptr;
    engine::Container* _container = nullptr;
    GameState* _gameState = nullptr;
    // The window is done: what comes late goes straight to the board.
    std::optional<RewardObjectSpawnMethod> _handOver;
};

}  // namespace game
