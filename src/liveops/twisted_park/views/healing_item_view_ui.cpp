#include "liveops/twisted_park/views/healing_item_view_ui.h"

#include "engine/scene/define_component.h"
#include "liveops/framework/i_obsolete_entities_service.h"
#include "ui/entity/bubbles/resource_source_bubble_ready_view_model.h"
#include "ui/entity/entity_ui_services.h"

DEFINE_COMPONENT(game::HealingItemViewUI)

namespace game {

HealingItemBubbleState HealingItemViewUI::DeriveState() const {
    return Services().ObsoleteEntities.IsEntityObsolete(*Entity()) ? State::Obsolete : State::Idle;
}

void HealingItemViewUI::CreateBubbles(State state) {
    if (state != State::Obsolete) return;
    if (auto* bubble = ShowReplacementBubble(*_rewards, _obsoleteBubbleData)) bubble->ShowRoom(true);
}

}  // namespace game
