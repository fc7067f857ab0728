/*
 * Lets tutorial actions hold the player back by switching the camera, the HUD and the bubbles of
 * entities, and turns entity keys into board cells. Nothing here remembers an earlier state, so
 * whoever blocks something has to call the same method again with the opposite value.
 */
#include "tutorial/actions/board/board_hold.h"

#include <algorithm>

#include "board/input/limiters.h"
#include "engine/container/container.h"
#include "engine/log/log.h"
#include "engine/ui/canvas_group.h"
#include "map/camera/camera_focus_controller.h"
#include "map/camera/camera_input_processor.h"
#include "map/camera/camera_root.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/views/entity_view_visual.h"
#include "simulation/views/game_entity_view.h"
#include "ui/entity/hosts/entity_view_ui.h"
#include "ui/hud/game_ui_view_model.h"

namespace game::tutorial {

using namespace engine;

// All tutorials block the camera in the name of the helper, so one unlock ends any number of locks.
void BoardHoldAction::SetCameraFree(bool isFree) const {
    auto& camera = Get<CameraRoot>();
    isFree ? camera.InputProcessor->RemoveBlocker(&Helper()) : camera.InputProcessor->AddBlocker(&Helper());
    camera.FocusController->IsActive = isFree;
    // The limiters take the opposite value: true while the camera is held.
    for (ICameraMovementLimiter& limiter : Services().ResolveAll<ICameraMovementLimiter>())
        limiter.SetMovementState(!isFree);
}

void BoardHoldAction::SetHudInteractable(bool isInteractable) const {
    auto* hud = Services().TryResolve<GameUIViewModel>();
    if (!hud) return LogError("Can't find window GameUIViewModel");
    auto* group = hud->Owner().Get<CanvasGroup>();
    if (!group) {
        LogWarning("GameUIViewModel has no CanvasGroup; adding a new one");
        // The new group stays on the HUD, so later calls find it and don't warn again.
        group = &hud->Owner().Add<CanvasGroup>();
    }
    group->Interactable = isInteractable;
}

// Entities on the excepted cells are skipped, so their bubbles stay as they are and aren't
// switched the other way. Only the entity's position is compared, not the other cells it covers.
void BoardHoldAction::ShowBubbles(bool areShown, CellList except) const {
    for (const Ref<GameEntityView>& view : State().SpawnedViews) {
        if (!view || std::ranges::count(except, view->Entity->Position()) > 0) continue;
        // Entities without such a UI are passed over.
        if (EntityViewUI* bubbles = view->Visual->ViewUI()) bubbles->SetActive(areShown);
    }
}

// A key without an entity adds nothing, so the result may be empty. Otherwise each cell of the
// entity's block is added, so one key can give several cells, and a key listed twice gives its
// cells twice. Results follow the order of the keys but can't be matched to them by index.
std::vector<Vector2Int> BoardHoldAction::CellsOf(const std::vector<std::string>& keys, bool isPersistent) const {
    std::vector<Vector2Int> cells;
    for (const std::string& key : keys) {
        EntityPtr entity = FindEntity(key, isPersistent, isPersistent);
        if (!entity) continue;
        for (Vector2Int cell : entity->Block()) cells.push_back(cell);
    }
    return cells;
}

}  // namespace game::tutorial
