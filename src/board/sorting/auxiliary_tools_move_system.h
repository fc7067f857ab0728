/*
 * Declares the system that follows a sorting tool from the toolbox to its target, with DoUpdate as
 * the one entry point. Its tasks may go on over many frames, and engine::Tracked lets them hold a
 * Ref that shows whether the system still exists.
 */
#pragma once

#include <optional>

#include "board/sorting/sort_type.h"
#include "board/tools/ui/board_highlight.h"
#include "engine/container/injected.h"
#include "engine/math/vector.h"
#include "engine/tasks/task.h"
#include "simulation/entities/entity_ptr.h"
#include "simulation/systems/simulation_system.h"

namespace game {

class AuxiliaryToolsService;
class GameState;
class IEntityMap;
class IEntitySortingServiceAdapter;
class IEventHandler;
class IMovementInitializer;
class IUiManager;
class IWallet;
class ToolboxBubbleViewModel;
struct SortSettings;

// Lets the player drag a magnet from the toolbox to an item. The move system moves it; this system starts and ends the
// drag.
class AuxiliaryToolsMoveSystem final : public FrameTimeSystem<5>, public engine::Tracked {
public:
    AuxiliaryToolsMoveSystem(GameState& state, IEntityMap& map, IWallet& wallet, IEventHandler& input,
                             IMovementInitializer& movement, IEntitySortingServiceAdapter& sorting,
                             const SortSettings& settings, AuxiliaryToolsService& tools, HighlightService& highlights,
                             IUiManager& windows, engine::Lazy<ToolboxBubbleViewModel> toolbox)
        : _state(state),
          _map(map),
          _wallet(wallet),
          _input(input),
          _movement(movement),
          _sorting(sorting),
          _settings(settings),
          _tools(tools),
          _windows(windows),
          _toolbox(toolbox),
          _highlight(highlights) {}

    void DoUpdate(float) override;

private:
    // Empty if nothing is pressed or if the pressed object belongs to no tool.
    std::optional<SortType> PressedTool() const;
    // Empty where the pointer is over no cell.
    std::optional<engine::Vector2Int> CellUnderPointer() const;
    void ProcessClick();
    void ProcessDragStart();
    // Waits for the magnet's view and starts its movement, then lights the entities that can be
    // sorted and dims the others.
    engine::Task<> StartDrag(SortType type, engine::Vector2Int cell);
    // The target is null if the drag was cut off or ended away from an entity. The highlights are
    // cleared all the same.
    engine::Task<> FinishDrag(SortType type, EntityPtr target);
    // Gives false if the target is missing or unsuitable, if the sort isn't possible, or if the
    // player doesn't confirm. Otherwise it passes on the adapter's answer.
    engine::Task<bool> TryUseSort(SortType type, EntityPtr target);
    void PutAway(bool wasUsed);

    GameState& _state;
    const IEntityMap& _map;
    const IWallet& _wallet;
    const IEventHandler& _input;
    IMovementInitializer& _movement;
    IEntitySortingServiceAdapter& _sorting;
    const SortSettings& _settings;
    const AuxiliaryToolsService& _tools;
    IUiManager& _windows;
    engine::Lazy<ToolboxBubbleViewModel> _toolbox;
    BoardHighlight _highlight;

    std::optional<SortType> _taken;    // taken out of the toolbox, but not over a cell yet
    std::optional<SortType> _dragged;  // on the board
};

}  // namespace game
