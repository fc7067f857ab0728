/*
 * Selecting the area opens the coming soon popup; Construct must run first, or value() throws.
 */
#include "liveops/framework/ui/seasonal_liveops_area.h"

#include "engine/scene/define_component.h"
#include "ui/popups/info_popups.h"
#include "ui/sequence/ui_service.h"

DEFINE_COMPONENT(game::SeasonalLiveopsArea)

namespace game {

void SeasonalLiveopsArea::OnSelect() { _ui.value()->ShowWindow<ComingSoonPopup>(); }

}  // namespace game
