/*
 * Gives the state switchers for two panel enums plain names and registers both as components under
 * those names.
 */
#include "ui/entity/panels/assign_worker_bubble_on_tap_view_model.h"
#include "ui/entity/panels/start_panel_parts.h"
#include "ui/switchers/state_switchers.h"

namespace game {

using AssignButtonStateSwitcher = BasePanelStateSwitcher<AssignButtonState>;
using ResourceSourceBubbleStateSwitcher = BaseStateSwitcher<BubbleViewType>;

}  // namespace game

DEFINE_COMPONENT(game::AssignButtonStateSwitcher)
DEFINE_COMPONENT(game::ResourceSourceBubbleStateSwitcher)
