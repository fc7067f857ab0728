#pragma once

#include "ui/entity/panels/resource_source_bubble_idle_on_tap_view_model.h"
#include "ui/entity/popups/entity_popup_ui.h"

namespace game {

// The popup of something that is started from the panel with its price.
class ProducerPopupUI : public EntityPopupUI {
protected:
    using StartPanel = ResourceSourceBubbleIdleOnTapViewModel;

    // With the entity's name and countdown, and a button that starts it. The caller goes on with Init.
    StartPanel& ShowStartPanel(const GameEntity& entity, const BubbleData& placement);
    // Calls now, and whenever a worker comes or goes while the popup is shown.
    void FollowFreeWorkers(std::function<void(int freeWorkers)> show);
};

}  // namespace game
