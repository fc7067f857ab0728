#pragma once

#include <string>
#include <vector>

#include "map/grid/cell_block.h"
#include "tutorial/actions/extended_tutorial_action.h"

namespace game::tutorial {

// The base of the kinds that lock the board or unlock it. A lock stays after the step, and even after the tutorial,
// until another step lifts it.
struct BoardHoldAction : ExtendedTutorialAction {
protected:
    // Whether the player can move the camera. While he can't, flights of the game don't start either, unless they are
    // forced.
    void SetCameraFree(bool isFree) const;
    void SetHudInteractable(bool isInteractable) const;
    // Shows or hides the bubbles of all entities except those on these cells.
    void ShowBubbles(bool areShown, CellList except = {}) const;
    // All cells that the entities under these keys cover. Keys without an entity are skipped.
    std::vector<engine::Vector2Int> CellsOf(const std::vector<std::string>& keys, bool isPersistent) const;
};

}  // namespace game::tutorial
