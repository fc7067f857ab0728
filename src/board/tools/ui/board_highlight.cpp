#include "board/tools/ui/board_highlight.h"

#include <utility>

#include "simulation/views/game_entity_view.h"
#include "simulation/views/highlight_service.h"

namespace game {

void BoardHighlight::Light(GameEntityView& view) {
    _service.HighlightActiveEntity(view);
    _lit.emplace_back(view);
}

void BoardHighlight::Dim(GameEntityView& view) {
    _service.ToInactiveState(view);
    _dimmed.emplace_back(view);
}

void BoardHighlight::Clear() {
    for (const auto& view : std::exchange(_lit, {})) {
        if (view) _service.UnhighlightActiveEntity(*view);
    }
    for (const auto& view : std::exchange(_dimmed, {})) {
        if (view) _service.ToActiveState(*view);
    }
}

}  // namespace game
