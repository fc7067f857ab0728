/*
 * Ends the resource icons when their animation calls Hide, and tells the creator of a bubble about
 * it.
 */
#include "ui/entity/added_resources/added_resource_view_models.h"

#include "engine/animation/clip_events.h"
#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::AddedResourceFlyViewModel)
CLIP_EVENTS(game::AddedResourceFlyViewModel, Hide)
DEFINE_COMPONENT(game::AddedResourceBubbleViewModel)
CLIP_EVENTS(game::AddedResourceBubbleViewModel, Hide)

namespace game {

void AddedResourceFlyViewModel::Hide() { Owner().Destroy(); }

void AddedResourceBubbleViewModel::Hide() {
    // The callback is taken out before the call, so a second Hide can't run it again.
    if (auto onHide = std::exchange(_onHide, nullptr)) onHide();
    AddedResourceFlyViewModel::Hide();
}

}  // namespace game
