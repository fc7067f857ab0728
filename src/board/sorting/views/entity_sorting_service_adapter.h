#pragma once

#include "board/sorting/i_entity_sorting_service_adapter.h"
#include "engine/container/injected.h"

namespace game {

class AnalyticsService;
class AudioService;
class GameState;
class IAssetsFactory;
class IEntityCreator;
class IEntityMap;
class IToasts;
struct SortSettings;

class EntitySortingServiceAdapter final : public IEntitySortingServiceAdapter, public engine::Tracked {
public:
    EntitySortingServiceAdapter(IEntitySortingService& service, const SortSettings& settings, IEntityMap& map,
                                IEntityCreator& creator, IAssetsFactory& assets, GameState& state,
                                engine::Lazy<IToasts> toasts, AnalyticsService& analytics, AudioService& audio,
                                engine::Container& container)
        : _service(service),
          _settings(settings),
          _map(map),
          _creator(creator),
          _assets(assets),
          _state(state),
          _toasts(toasts),
          _analytics(analytics),
          _audio(audio),
          _container(container) {}

    IEntitySortingService& BaseService() const override { return _service; }
    GameEntityView* MagnetView() const override;
    engine::Task<bool> TryUseSort(EntityPtr entity, SortType type) override;
    engine::Task<engine::Ref<GameEntityView>> CreateMagnetView(SortType type, engine::Vector2Int cell) override;
    void DestroyMagnetView(float delay) override;
    void ProcessFailedSortRequest(const GameEntity& entity, SortType type, SortUseResult result) override;
    void ShowSortUseHelp(SortType type) override;

private:
    void ShowPull(const GameEntity& target);

    IEntitySortingService& _service;
    const SortSettings& _settings;
    const IEntityMap& _map;
    IEntityCreator& _creator;
    IAssetsFactory& _assets;
    GameState& _state;
    engine::Lazy<IToasts> _toasts;
    AnalyticsService& _analytics;
    AudioService& _audio;
    engine::Container& _container;
    engine::Ref<GameEntityView> _magnetView;
};

}  // namespace game
