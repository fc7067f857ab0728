#pragma once

#include <string>
#include <vector>

#include "map/grid/cell_block.h"
#include "tutorial/actions/extended_tutorial_action.h"

namespace game::tutorial {

// The base of the kinds that narrow the board or free it. What they set outlives them, and the tutorial too.
struct BoardHoldAction : ExtendedTutorialAction {
protected:
    // The player's gestures, and the flights that aren't forced.
    void SetCameraFree(bool isFree) const;
    void SetHudInteractable(bool isInteractable) const;
    // Of all entities but those on these cells.
    void ShowBubbles(bool areShown, CellList except = {}) const;
    // All that the keyed entities cover. A key without an entity adds none.
    std::vector<engine::Vector2Int> CellsOf(const std::vector<std::string>& keys, bool isPersistent) const;
};

}  // namespace game::tutorial
