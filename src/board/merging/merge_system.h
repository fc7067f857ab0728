#pragma once

#include <string>
#include <vector>

#include "engine/container/injected.h"
#include "engine/math/vector.h"
#include "engine/scene/ref.h"
#include "engine/tasks/task.h"
#include "simulation/entities/entity_ptr.h"
#include "simulation/systems/simulation_system.h"

namespace game {

class CommonEntityUIService;
class EntityChainService;
class GameEntityView;
class GameState;
class GameUIViewModel;
class IConfigManager;
class IEntityController;
class IEntityMap;
class IEventHandler;
class IMoveLimiter;
class IObsoleteEntitiesService;
struct MergeChainSettings;

class IMergeProcessor {
public:
    virtual ~IMergeProcessor() = default;
    // Updates the group in the game state for the cell that the dragged view stands on.
    virtual void ProcessMerge(const EntityPtr& moving) = 0;
    // Whether the dragged entity would merge if the player dropped it on that cell.
    virtual bool WouldMerge(const EntityPtr& moving, engine::Vector2Int cell) const = 0;
};

// Stores in the game state which entities a drop would merge, and starts the merge when the player drops.
class MergeSystem final : public FrameTimeSystem<ExecutionOrder::Merge>,
                          public IInitSystem,
                          public IMergeProcessor,
                          public engine::Tracked {
public:
    MergeSystem(GameState& state, const MergeChainSettings& settings, IEventHandler& input, IEntityMap& map,
                IConfigManager& configs, IMoveLimiter& limiter, EntityChainService& chains,
                IObsoleteEntitiesService& obsolete, IEntityController& controller, CommonEntityUIService& overlays,
                engine::Lazy<GameUIViewModel> hud)
        : _state(state),
          _settings(settings),
          _input(input),
          _map(map),
          _configs(configs),
          _limiter(limiter),
          _chains(chains),
          _obsolete(obsolete),
          _controller(controller),
          _overlays(overlays),
          _hud(hud) {}

    void DoInit() override;
    void DoUpdate(float) override;
    void ProcessMerge(const EntityPtr& moving) override;
    bool WouldMerge(const EntityPtr& moving, engine::Vector2Int cell) const override;

private:
    void InitializeMerge(const GameEntity& moving);
    // The entities that would merge there; empty if they don't fit together.
    Entities GroupOn(engine::Vector2Int cell, const EntityPtr& moving) const;
    bool IsGroupWhole() const;
    bool IsAutoCollectable(const GameEntity& entity) const;
    bool IsPositionValidForMerge(const GameEntity& hovered, const GameEntity& moving) const;
    void ShowCounterOver(GameEntityView* view);
    engine::Task<> FinishMerge();
    void TellHowManyItTakes();
    void DropGroup();

    GameState& _state;
    const MergeChainSettings& _settings;
    const IEventHandler& _input;
    const IEntityMap& _map;
    const IConfigManager& _configs;
    const IMoveLimiter& _limiter;
    const EntityChainService& _chains;
    const IObsoleteEntitiesService& _obsolete;
    IEntityController& _controller;
    CommonEntityUIService& _overlays;
    engine::Lazy<GameUIViewModel> _hud;

    std::vector<std::string> _autoCollectables;
    bool _mergeActive = false;  // the present drag may end in a merge
    engine::Vector2Int _currentCell;
    engine::Ref<GameEntityView> _countedView;
};

}  // namespace game
