#pragma once

#include "ui/entity/panels/resource_source_bubble_idle_on_tap_view_model.h"
#include "ui/entity/popups/entity_popup_ui.h"

namespace game {

// The popup of something that is started from a panel with its price.
class ProducerPopupUI : public EntityPopupUI {
protected:
    using StartPanel = ResourceSourceBubbleIdleOnTapViewModel;

    // Creates the panel with the entity's name and countdown, and a button that starts it. The caller must then call
    // Init.
    StartPanel& ShowStartPanel(const GameEntity& entity, const BubbleData& placement);
    // Calls "show" now, and whenever a worker becomes free or busy while the popup is shown.
    void FollowFreeWorkers(std::function<void(int freeWorkers)> show);
};

}  // namespace game
