#pragma once

#include <optional>
#include <vector>

#include "board/input/allowed_cells.h"
#include "board/input/limiters.h"
#include "engine/container/injected.h"
#include "engine/events/event.h"
#include "simulation/systems/simulation_system.h"

namespace game {

class CameraRoot;
class EntitiesPopupsManager;
class GameState;
class IEntityMap;
class IEventHandler;
class IUIController;
class SelectionService;

// Handles a tap that no earlier system has taken: opens the popup of the tapped entity, or else handles a tap on the
// cell.
class ClickSystem final : public FrameTimeSystem<ExecutionOrder::Click>,
                          public ICleanupSystem,
                          public IClickLimiter,
                          public IClickOverrider {
public:
    ClickSystem(GameState& state, IEventHandler& input, SelectionService& selection, IEntityMap& map,
                CameraRoot& camera, engine::Lazy<IUIController> ui, engine::Lazy<EntitiesPopupsManager> popups)
        : _state(state), _input(input), _selection(selection), _map(map), _camera(camera), _ui(ui), _popups(popups) {}

    // A tap has opened the popup of this entity.
    engine::Event<GameEntityView&> EntityClicked;

    // Acts as if the player had tapped the view.
    void Click(GameEntityView& view);

    void DoUpdate(float) override;
    void DoClean() override;

    CellList AllowedPositions() const override { return _allowed.Cells(); }
    void SetAllowedPositions(CellList cells) override { _allowed = AllowedCells(cells); }

    void AddClickOverride(ClickOverride action, GameEntityView* view = nullptr) override;
    void RemoveClickOverride(const ClickOverride& action) override;
    void ResetClickOverrides() override { _overrides.clear(); }

private:
    struct OverrideEntry {
        ClickOverride Action;
        engine::Ref<GameEntityView> View;  // never set, so the override holds for any view
    };

    // The view of the entity that answers a tap on the cell, or null.
    GameEntityView* FindClickableView(engine::Vector2Int cell) const;

    GameState& _state;
    const IEventHandler& _input;
    const SelectionService& _selection;
    const IEntityMap& _map;
    CameraRoot& _camera;
    engine::Lazy<IUIController> _ui;
    engine::Lazy<EntitiesPopupsManager> _popups;
    AllowedCells _allowed;
    std::vector<OverrideEntry> _overrides;
};

}  // namespace game
