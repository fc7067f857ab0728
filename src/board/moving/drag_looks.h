#pragma once

#include <string_view>

namespace game {

// What drags and merges do to the look of a view, whichever of its parts it has.

class GameEntityView;
enum class VisualState;

// The animations of a view and of the marks on its cells.
struct DragLook {
    static constexpr std::string_view kIdle = "Idle";
    static constexpr std::string_view kGoodPlace = "ReadyPlaceMain";
    static constexpr std::string_view kGroupMember = "ReadyPlaceSecondary";
    static constexpr std::string_view kWrongPlace = "WrongPlaced";
};

// Above everything else and with its trail, or back among the others.
void SetLifted(GameEntityView& view, bool isLifted);
void SetVisualState(GameEntityView& view, VisualState state);
void PlayOnMarks(GameEntityView& view, std::string_view look);
// The same, and shows them.
void ShowMarks(GameEntityView& view, std::string_view look);
// Ends a group member's leaning, and puts out its marks unless it is obstructed.
void RestInGroup(GameEntityView& view);

}  // namespace game
