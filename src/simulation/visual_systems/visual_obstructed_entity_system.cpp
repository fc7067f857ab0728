/*
 * Works off the queue of requests that say whether an entity is obstructed, and passes the answer
 * on to its view. A request whose view isn't ready stays queued for a later frame, and one whose
 * view is gone is dropped.
 */
#include "simulation/visual_systems/visual_obstructed_entity_system.h"

#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/requests/take_first.h"
#include "simulation/requests/view_requests.h"
#include "simulation/views/entity_back_container_view.h"
#include "simulation/views/entity_view_visual.h"
#include "simulation/views/game_entity_view.h"

namespace game {

void VisualObstructedEntitySystem::DoUpdate(float) {
    auto& queue = _state.ViewsToUpdateObstructed;
    // Goes from back to front, so that taking out entry i doesn't move the ones still to be
    // visited. The second condition ends the loop if the queue has shrunk below i meanwhile.
    for (size_t i = queue.size(); i-- > 0 && i < queue.size();) {
        const engine::Ref<GameEntityView> view = queue[i].Entity->View;
        // A living view must have its BackView initialized first. An empty reference counts as
        // still to come only if it was never set.
        const bool isStillToCome = view ? !view->BackView->IsInitialized() : !view.WasSet();
        if (isStillToCome) continue;

        // Taken before the view is tested, so a request for a destroyed view leaves the queue too.
        const bool isObstructed = TakeAt(queue, i).IsObstructed;
        if (!view) continue;
        view->Visual->ActiveVisualState = isObstructed ? VisualState::Grey : VisualState::Normal;
        view->Visual->UpdateData();
        view->BackView->PlayAnimation(isObstructed ? "ReadyPlaceMain" : "Idle");
    }
}

}  // namespace game
