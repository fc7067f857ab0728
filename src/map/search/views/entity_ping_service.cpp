/*
 * Moves the camera to an entity and places a copy of the marker template on it, which removes
 * itself after the configured time. An entity without a view or visual is passed over, and the
 * camera stays where it is.
 */
#include "map/search/views/entity_ping_service.h"

#include "engine/math/vector_text.h"
#include "engine/records/define.h"
#include "map/camera/camera_focus_controller.h"
#include "map/camera/camera_root.h"
#include "map/search/views/entity_search_settings.h"
#include "simulation/entities/game_entity.h"
#include "simulation/views/entity_view_visual.h"
#include "simulation/views/game_entity_view.h"
#include "tutorial/i_tutorial_helper.h"

DEFINE_RECORD(game::EntitySearchSettings)

namespace game {

void EntityPingService::Ping(const GameEntity& entity) {
    if (!entity.View || !entity.View->Visual) return;
    // The camera and the marker share this target, so both follow the same object.
    engine::Object& target =
        entity.Type == EntityType::Aviary ? entity.View->Visual->Owner() : *entity.View->VisualRoot;
    _camera.FocusController->Focus(&target);
    auto& marker = _settings.MarkerTemplate->CopyAs<TutorialMarker>({.Parent = &target, .Position = target.Position()});
    marker.SetParameters(_settings.GetEntityOffset(entity.Type), 0);
    marker.SetSelfDestruct(_settings.MarkerDuration);
    _hands->Answer(marker.Owner());
}

}  // namespace game
