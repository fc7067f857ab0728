#include "map/view/areas/unveiling_delay.h"

#include <utility>

#include "engine/loop/frame_loop.h"
#include "engine/scene/define_component.h"
#include "map/areas/area.h"
#include "map/grid/level_cell.h"
#include "simulation/entities/entity_extensions.h"
#include "simulation/views/game_entity_view.h"
#include "ui/sequence/i_game_sequence_service.h"

DEFINE_COMPONENT(game::UnveilingDelay)

namespace game {

using namespace engine;

void UnveilingDelay::Await(const Area& area, std::function<void()> unveil) {
    _area = &area;
    _unveil = std::move(unveil);
    bool isWindowDue = !_sequence->AutoQueue().IsEmpty() || !_sequence->AdditionalQueue().IsEmpty();
    if (!area.IsRevealed() || !(isWindowDue || IsWindowOpen())) return End();
    constexpr float kUntilHePauses = 2;  // and the first window comes
    _end = FrameLoop::Current().Clock().Time + kUntilHePauses;
    SetEnabled(true);
}

// A window that waits in the queue doesn't make the delay longer, because the queue may be held back for minutes.
void UnveilingDelay::OnLateUpdate() {
    double now = FrameLoop::Current().Clock().Time;
    if (IsWindowOpen()) _end = now + _pause;
    if (now >= _end || _area->IsUnlocked()) return End();
    HideItems();
}

bool UnveilingDelay::IsWindowOpen() const {
    return _sequence->AutoQueue().IsPlaying() || _sequence->AdditionalQueue().IsPlaying() ||
           !_sequence->CurrentInputActions().empty();
}

// Called every frame, because views are created later than their entities.
void UnveilingDelay::HideItems() {
    for (const LevelCell* cell : _area->Cells()) {
        const GameEntity* entity = cell->Entity();
        if (!entity || !entity->View || IsEntityStationary(*entity)) continue;
        Object& picture = *entity->View->VisualRoot;
        if (!picture.IsSwitchedOn()) continue;
        picture.SetActive(false);
        _hidden.emplace_back(picture);
    }
}

void UnveilingDelay::End() {
    SetEnabled(false);
    for (const Ref<Object>& picture : std::exchange(_hidden, {})) {
        if (picture) picture->SetActive(true);
    }
    std::exchange(_unveil, nullptr)();
}

}  // namespace game
