#include "features/buildings/decorating/views/island_decoration_bridge.h"

#include <memory>

#include "engine/animation/animator.h"
#include "engine/animation/clip_events.h"
#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"
#include "map/areas/area.h"
#include "map/map_controller.h"
#include "simulation/game_state.h"

DEFINE_COMPONENT(game::IslandDecorationBridge)
CLIP_EVENTS(game::IslandDecorationBridge, OnShowed)

namespace game {

using namespace engine;

void IslandDecorationBridge::Construct(GameState& state, MapController& map) {
    _state = &state;
    _map = &map;
}

void IslandDecorationBridge::Init() {
    LevelObjectView::Init();
    _state->LevelObjectViews.emplace_back(*this);
    std::shared_ptr<Area> area = _map->GetArea(AreaIndex);
    if (!area) return LogError(Format("Area {0} not found", AreaIndex));
    Showed = area->IsUnlocked();
    Owner().SetActive(Showed);
}

void IslandDecorationBridge::Show() {
    Owner().SetActive(true);
    _animator->Play(ShowAnimationName);
}

void IslandDecorationBridge::OnCleanup() {
    std::erase_if(_state->LevelObjectViews, [this](const auto& view) { return view.Get() == this; });
}

}  // namespace game
