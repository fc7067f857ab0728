#include "features/progression/quests/ui/quest_guide.h"

#include <limits>

#include "engine/log/log.h"
#include "engine/scene/object.h"
#include "map/areas/area.h"
#include "map/camera/camera_focus_controller.h"
#include "map/camera/camera_root.h"
#include "map/view/areas/level_area_view.h"
#include "simulation/entities/game_entity.h"
#include "simulation/views/entity_view_visual.h"
#include "simulation/views/game_entity_view.h"
#include "tutorial/i_tutorial_helper.h"

namespace game {

using namespace engine;

void QuestGuide::FocusAndShowMarker(const GameEntity& entity) {
    if (!entity.View || !entity.View->Visual) return LogError("Trying to focus on null entity view");
    PointAt(entity.View->Visual->Owner());
}

void QuestGuide::FocusAndShowMarker(const Area& area) {
    if (area.AreaView) PointAt(area.AreaView->Owner());
}

float QuestGuide::DistanceFromFocus(const GameEntity& entity) const {
    if (!entity.View) return std::numeric_limits<float>::infinity();
    return (entity.View->Owner().Position() - _camera.FocusController->Owner().Position()).SquaredLength();
}

void QuestGuide::PointAt(Object& target) {
    _camera.FocusController->Focus(&target);
    _markers.ShowTempWorldMarker(target, {0, 0.5f}, 0);
}

}  // namespace game
