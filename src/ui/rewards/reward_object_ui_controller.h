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

// The gift inside a window. It drops onto the board when the window doesn't need it any more, at the latest when it is
// hidden. Its template is ui/gift.
class RewardObjectUIController : public engine::Component {
public:
    engine::Ref<RewardObjectViewBase> View;
    // This object isn't shown yet: it waits for a view, or for the board.
    std::shared_ptr<game::RewardObject> CachedRewardObject;

    void Construct(const GameUISettings& gameUISettings, engine::Container& container, GameState& gameState);

    engine::Object& Root() const { return root ? *root : Owner(); }
    int SortingOrderOverride() const { return _sortingOrderOverride; }
    // The object of the view; null when there is no view.
    std::shared_ptr<game::RewardObject> RewardObject() const;

    void CacheRewardObject(std::shared_ptr<game::RewardObject> object) { CachedRewardObject = std::move(object); }
    // False for null, and when another object waits already.
    bool TryCacheRewardObject(std::shared_ptr<game::RewardObject> object);
    // Creates the view of the cached object.
    void CreateView();
    void CreateView(std::shared_ptr<game::RewardObject> object);
    // Shows what the gift contains now. If necessary, it creates the view from the cached object. Null when there is no
    // object.
    RewardObjectViewBase* RefreshView();

    void SpawnWorldRewardsAndDestroy(RewardObjectSpawnMethod method = ScreenCenterSpawnMethod{});
    // Drops the shown object, else the cached one. False when there is none.
    bool TrySpawnReward();
    void SpawnedCachedRewards();
    // Forgets an object that a travel has left behind.
    void Discard();

    RECORD_FROM(engine::Component, RewardObjectUIController, root, answer, _sortingOrderOverride)

private:
    void OnStarted() override;
    void OnEnabled() override { _handOver.reset(); }
    void OnDisabled() override;
    void ShowInView(std::shared_ptr<game::RewardObject> object);
    void DestroyView();

    engine::Ref<engine::Object> root;    // one unit of the board is one unit of this object
    engine::Ref<engine::Object> answer;  // reacts to taps while there is a gift
    int _sortingOrderOverride = 0;
    const GameUISettings* _gameUISettings = nullptr;
    engine::Container* _container = nullptr;
    GameState* _gameState = nullptr;
    // Set when the window has handed the gift over. Rewards that come later go directly to the board.
    std::optional<RewardObjectSpawnMethod> _handOver;
};

}  // namespace game
