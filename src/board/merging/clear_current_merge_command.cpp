#include "board/merging/clear_current_merge_command.h"

#include "board/moving/drag_looks.h"
#include "engine/records/define.h"
#include "engine/scene/object.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/i_event_provider.h"
#include "map/i_entity_map.h"
#include "simulation/effects/view_visual_effects_controller.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/views/game_entity_view.h"

DEFINE_RECORD(game::ClearCurrentMergeCommand)

namespace game {

using namespace engine;

Task<> ClearCurrentMergeCommandHandler::Process(ClearCurrentMergeCommand& command, const CommandContext&) {
    const EntityPtr& moving = command.MovingEntity;
    for (const EntityPtr& entity : command.EntitiesToMerge) {
        GameEntityView* view = entity->View.Get();
        if (!view) continue;
        view->Effects->PlayAnimation(DragLook::kIdle);
        if (entity == moving) {
            view->VisualPosition = entity->Position();
            view->Owner().SetPosition(_map.GetWorldPositionByCellIndex(entity->Position()).value());
            SetLifted(*view, false);
        }
        RestInGroup(*view);
    }
    _state.ClearMerge = false;
    if (moving && moving->Type == EntityType::UniversalMerge) _events.Trigger<MergeItemCanceledEvent>(moving);
    co_return;
}

}  // namespace game
