#pragma once

#include <optional>
#include <vector>

#include "engine/math/vector.h"
#include "engine/scene/ref.h"
#include "simulation/systems/simulation_system.h"

namespace game {

class GameEntityView;
class GameState;
class IEntityMap;
struct MergeSystemSettings;

// While the dragged item is over a valid merge, the cells of the group are lit, and its members lean towards the drop
// cell.
class MergeVisualSystem final : public FrameTimeSystem<ExecutionOrder::PreMerge> {
public:
    MergeVisualSystem(GameState& state, const MergeSystemSettings& settings, IEntityMap& map)
        : _state(state), _settings(settings), _map(map) {}

    void DoUpdate(float deltaTime) override;

private:
    void EnterCell(engine::Vector2Int cell);
    void LightGroup();
    void Lean(engine::Vector2Int dropCell);
    void Rest();

    const GameState& _state;
    const MergeSystemSettings& _settings;
    const IEntityMap& _map;

    std::optional<engine::Vector2Int> _currentCell;
    float _mergeEffectTime = 0;
    // A separate list, because a drop replaces the group in the game state before this system knows the new cell.
    std::vector<engine::Ref<GameEntityView>> _leaning;
};

}  // namespace game
