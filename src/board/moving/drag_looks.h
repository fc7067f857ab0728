#pragma once

#include <string_view>

namespace game {

// How drags and merges change the look of a view. Views may lack some of these parts.

class GameEntityView;
enum class VisualState;

// The names of the animations for a view, and for the marks on its cells.
struct DragLook {
    static constexpr std::string_view kIdle = "Idle";
    static constexpr std::string_view kGoodPlace = "ReadyPlaceMain";
    static constexpr std::string_view kGroupMember = "ReadyPlaceSecondary";
    static constexpr std::string_view kWrongPlace = "WrongPlaced";
};

// Draws the view above everything else and with its trail, or again among the others.
void SetLifted(GameEntityView& view, bool isLifted);
void SetVisualState(GameEntityView& view, VisualState state);
void PlayOnMarks(GameEntityView& view, std::string_view look);
// The same, but it also shows the marks.
void ShowMarks(GameEntityView& view, std::string_view look);
// Stops a group member from leaning, and hides its marks unless the member is obstructed.
void RestInGroup(GameEntityView& view);

}  // namespace game
