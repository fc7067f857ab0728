#include "board/clicks/quick_tap_system.h"

#include <utility>

#include "board/input/event_handler_ui_proxy.h"
#include "board/input/i_event_handler.h"
#include "engine/ui/pointers.h"
#include "map/i_entity_map.h"
#include "map/selection_service.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/views/game_entity_view.h"

namespace game {

using namespace engine;

void QuickTapSystem::DoUpdate(float) {
    const IPointerHandler& pointer = _input.MainPointer();
    const bool wasDown = std::exchange(_wasDown, pointer.DragActive());
    // A very quick tap begins and ends within one frame.
    if (!wasDown && (pointer.DragActive() || pointer.IsClick())) {
        _pressed = FindPressed();
        QuickTaps& taps = Pointers::Current().Taps;
        _isTaken = !_pressed || taps.MayBeFor(*_pressed, pointer.PressPosition());
        if (_isTaken && _pressed) taps.GiveTo(*_pressed, pointer.PressPosition());
    }
    if (pointer.IsClick() && (!_isTaken || _pressed != FindPressed())) _state.IsClickAvailable = false;
}

// Things that float over the board have a surface of their own, which takes the press.
Object* QuickTapSystem::FindPressed() const {
    const IPointerHandler& pointer = _input.MainPointer();
    if (pointer.Object() && pointer.Object()->Get<EventHandlerUIProxy>()) return pointer.Object();
    const std::optional<Vector2Int> cell = _selection.GetCellPositionFromScreen(pointer.PressPosition(), false).Cell;
    const EntityPtr entity = cell ? _map.GetEntityOnCell(*cell) : nullptr;
    // A tap on an entity that isn't available yet is a tap on its land.
    return entity && entity->View && entity->IsAvailable() ? &entity->View->Owner() : pointer.Object();
}

}  // namespace game
