/*
 * Looks up an event's icon by its type and visual type, and publishes it for the bubble.
 */
#include "ui/entity/bubbles/live_ops_bubble_view_model.h"

#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"
#include "ui/settings/live_ops_ui_settings.h"

DEFINE_COMPONENT(game::LiveOpsBubbleViewModel)

using namespace engine;

namespace game {

void LiveOpsBubbleViewModel::Init(LiveOpsType type, LiveOpsType visualType) {
    SpriteRef icon = _icons->TryGetValue(type, visualType);
    // A missing icon is only logged, and the return keeps whatever icon was set before.
    if (!icon) return LogError(Format("Icon for type {0}->{1} not found", type, visualType));
    LiveOpsIcon = icon;
}

}  // namespace game
