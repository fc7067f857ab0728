/*
 * Carries out one change to a view that already exists: new data, a camera move, a jump to another
 * place, a delayed wake-up or the opening of a chest. The jump and the wake-up are registered as
 * tweens with the visual, so that a later StopActiveTweens can reach them.
 */
#include "simulation/visual_systems/view_updater.h"

#include <algorithm>

#include "engine/motion/object_tweens.h"
#include "engine/motion/sequence.h"
#include "features/production/views/collection_view_visual.h"
#include "map/camera/camera_focus_controller.h"
#include "map/camera/camera_root.h"
#include "map/grid/level_cell.h"
#include "map/i_map.h"
#include "map/view/level_cell_view.h"
#include "simulation/effects/view_visual_effects_controller.h"
#include "simulation/entities/game_entity.h"
#include "simulation/settings/visual_system_settings.h"
#include "simulation/views/entity_view_visual.h"
#include "simulation/views/game_entity_view.h"
#include "simulation/visual_systems/view_spawner.h"

namespace game {

using namespace engine;

void ViewUpdater::OnUpdate(const ViewVisualUpdateMethod&) const { View.Visual->UpdateData(); }

void ViewUpdater::OnUpdate(const MoveCameraUpdateMethod& method) const {
    // Not the view itself, which may still be moving there.
    Object& place = Map.GetCell(View.Entity->Position()).CellView->Owner();
    method.IsAskedFor ? Camera.FocusController->Focus(&place) : Camera.FocusController->FocusWhenIdle(place);
}

void ViewUpdater::OnUpdate(const MoveToPositionUpdateMethod& method) const {
    View.Visual->StopActiveTweens();
    View.Effects->PlayAnimation("SpawnWorker");
    SetFlying(View, true);
    // A quarter of the way, kept between 1 and 3: a way of 2 gives a height of 1, 8 gives 2, and
    // 20 gives 3.
    const float height = std::clamp(Vector3::Distance(View.Owner().Position(), method.TargetPosition) / 4, 1.0f, 3.0f);
    View.Visual->AddTweenReference(
        JumpTo(View.Owner(), method.TargetPosition, height, Settings.FlyToPositionSpawnMethod.Time)
            .Delay(method.Delay)
            .OnComplete([&view = View] { SetFlying(view, false); }));
}

void ViewUpdater::OnUpdate(const AreaSpawnUpdateMethod& method) const {
    auto appear = [&view = View, isAvailable = method.IsAvailable] {
        // Comes before UpdateData, so that the visual is refreshed from the new availability.
        view.Entity->SetAvailability(isAvailable ? ObjectAvailability::Available : ObjectAvailability::Hidden);
        view.Visual->UpdateData();
        view.Effects->PlayAnimation("Wake");
    };
    View.Visual->AddTweenReference(After(method.Delay, appear).BoundTo(View));
}

void ViewUpdater::OnUpdate(const OpenUpdateMethod& method) const {
    // A view whose visual has another class ignores the request.
    if (auto* chest = dynamic_cast<CollectionViewVisual*>(View.Visual.Get())) chest->PlayOpening(method.LidTime);
}

}  // namespace game
