/*
 * Gathers areas that are unlocked within one frame and sends the camera to their common middle.
 * The event handler stores an area and schedules a look; the first look to play takes the whole
 * list, and further ones find it empty and do nothing. The areas are held weakly, so one that is
 * gone by then is passed over.
 */
#include "map/view/areas/new_land.h"

#include <algorithm>

#include "engine/loop/frame_loop.h"
#include "framework/events/catalogue/map_events.h"
#include "framework/events/i_event_router.h"
#include "map/areas/area.h"
#include "map/areas/unlock_schemes.h"
#include "map/camera/camera_focus_controller.h"
#include "map/camera/camera_root.h"
#include "map/grid/level_cell.h"
#include "map/view/level_cell_view.h"
#include "ui/sequence/ui_service.h"

namespace game {

using namespace engine;

NewLand::NewLand(UIService& ui, CameraRoot& camera, IEventRouter& events) : _ui(ui), _camera(camera) {
    events.Get<AreaUnlockedEvent>()
        .Subscribe([this](const std::shared_ptr<Area>& area) { OnUnlocked(area); })
        .AddTo(_subscriptions);
}

void NewLand::OnUnlocked(const std::shared_ptr<Area>& area) {
    constexpr float kSeconds = 2.5f;  // includes the camera's flight
    const double now = FrameLoop::Current().Clock().Time;
    // Unlocks in the same frame see the same clock time, so only the first of them empties the
    // list.
    if (std::exchange(_unseenSince, now) != now) _unseen.clear();
    // The park has an animation of its own. This class only keeps the time for it.
    const AreaUnlockType type = area->Config->AreaUnlockType;
    if (type != AreaUnlockType::Twisted && type != AreaUnlockType::TwistedIAP) _unseen.push_back(area);
    // This comes after the area is stored. Such an area doesn't move the camera by itself, but is
    // counted in when another one unlocked in the same frame does.
    if (OpensByItself(*area->Config)) return;
    // Doesn't wait in the queue for other windows, and isn't held back by lessons.
    auto look = _ui.CreateSequence(kAdditionalPriority);
    look.Build()->Subject = _ui.ThisMap();
    look.PlayEffect([this] { LookAtIt(); }, kSeconds).BuildAndSchedule();
}

void NewLand::LookAtIt() {
    std::vector<Object*> cells;
    Vector3 sum;
    for (const std::weak_ptr<Area>& unseen : std::exchange(_unseen, {})) {
        std::shared_ptr<Area> area = unseen.lock();
        if (!area) continue;
        for (const LevelCell* cell : area->Cells()) {
            if (!cell->IsAccessible) continue;  // water
            cells.push_back(&cell->CellView->Owner());
            sum += cells.back()->Position();
        }
    }
    if (cells.empty()) return;
    const Vector3 middle = sum / static_cast<float>(cells.size());
    // The average can fall on water or outside the areas, so the camera goes to the accessible
    // cell nearest to it.
    auto isFrom = [middle](const Object* cell) { return Vector3::Distance(cell->Position(), middle); };
    _camera.FocusController->Focus(*std::ranges::min_element(cells, {}, isFrom), {.YieldsToTouch = true});
}

}  // namespace game
