/*
 * Draws the look of a place as a copy of a template, and opens the group's default look once the
 * area is unlocked. The unlock event is handled beside the subscription of the base class, and
 * both end with the same Dispose.
 */
#include "features/buildings/decorating/views/decoration_area_view_model.h"

#include <algorithm>
#include <memory>

#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "features/buildings/decorating/decorating_ui_service.h"
#include "features/buildings/i_decorating_service.h"
#include "framework/events/catalogue/map_events.h"
#include "framework/events/i_event_router.h"
#include "map/areas/area.h"
#include "simulation/game_state.h"

DEFINE_COMPONENT(game::AreaSkinController)
DEFINE_COMPONENT(game::DecorationAreaViewModel)

namespace game {

using namespace engine;

void DecorationAreaViewModel::Construct(GameState& state, DecoratingUIService& marks) {
    _state = &state;
    _marks = &marks;
}

void DecorationAreaViewModel::OnConstruct() {
    _eventRouter->Get<AreaUnlockedEvent>()
        .Subscribe([this](const std::shared_ptr<Area>& area) { OnAreaUnlocked(*area); })
        .AddTo(_subscriptions);
}

void DecorationAreaViewModel::OnAreaUnlocked(const Area& area) {
    // The event comes for any area, so others are ignored, and so is a group that can be shown
    // already.
    if (area.Index != AreaIndex || _marks->CanGroupBeShown(GroupId())) return;
    const DecorationGroup* group = _decoratingService->FindGroup(GroupId());
    if (const Decoration* fallback = group ? group->FirstDefault() : nullptr)
        _decoratingService->OpenDecoration(fallback->Config->Id);
}

bool DecorationAreaViewModel::IsReadyToShow() const {
    auto area = std::ranges::find(_state->Areas, AreaIndex, &Area::Index);
    // An index that matches no area counts as ready, so such a place doesn't wait for an unlock.
    return area == _state->Areas.end() || (*area)->IsUnlocked();
}

Task<> DecorationAreaViewModel::SyncVisual(Decoration decoration) {
    // The old look goes before the new one is loaded, so the place is empty in between.
    if (_skin) _skin->Destroy();
    Ref<Object> skin = co_await LoadNewest(decoration, _visualParent);
    // An empty result can mean that this view is gone, so no member may be touched then. It can
    // also mean that a newer call is going to set _skin.
    if (skin) _skin = skin;
}

}  // namespace game
