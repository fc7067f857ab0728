#pragma once

#include "economy/reward_objects/i_reward_object_service.h"
#include "engine/math/vector.h"

namespace engine {
class Container;
}

namespace game {

class AnalyticsDataProvider;
class CameraRoot;
class GameState;
class IGameStateLoader;
class MapLevelDataProvider;
struct RewardObjectSystemSettings;

class RewardObjectService final : public IRewardObjectService {
public:
    RewardObjectService(engine::Container& container, RewardObjectSystemSettings& settings,
                        MapLevelDataProvider& mapLevel, AnalyticsDataProvider& analyticsData, CameraRoot& camera,
                        GameState& state, IGameStateLoader& savedLevels)
        : _container(container),
          _settings(settings),
          _mapLevel(mapLevel),
          _analyticsData(analyticsData),
          _camera(camera),
          _state(state),
          _savedLevels(savedLevels) {}

    std::shared_ptr<RewardObject> Create(RewardEntries rewards, std::string_view analyticsActionName,
                                         RewardViewType viewType) override;
    std::shared_ptr<ExtendedRewardObject> CreateCrossMap(std::string_view levelID, RewardEntries rewards,
                                                         std::string_view analyticsActionName) override;
    const RewardObjectSettings& GetSettings(std::string_view levelID, RewardViewType viewType) const override;
    bool CanSpawnView(const RewardObjectSpawnRequest& request) const override;
    engine::Task<engine::Ref<RewardObjectViewBase>> SpawnView(RewardObjectSpawnRequest request) override;

    // The point on the board that is in the middle of the screen.
    engine::Vector2 GetScreenCenter() const;

private:
    void RecordSource(std::string_view levelId, int index, std::string_view action);

    engine::Container& _container;
    const RewardObjectSystemSettings& _settings;
    MapLevelDataProvider& _mapLevel;
    AnalyticsDataProvider& _analyticsData;
    CameraRoot& _camera;
    GameState& _state;
    IGameStateLoader& _savedLevels;
};

}  // namespace game
