/*
 * Answers a tap on an area that is still locked by pointing out what is lacking. ShowWhatIsMissing
 * asks the area's unlock scheme for the reason, then either points to one currency through
 * ShowLackOf or opens the unlock popup. ShowWhatBarsTheWay handles an area that is blocked by a
 * source on the map. In both, the search gives way to a tutorial that is already pointing.
 */
#include "map/view/areas/area_unlock_help.h"

#include "map/areas/area.h"
#include "map/areas/unlock_schemes.h"
#include "map/camera/camera_focus_controller.h"
#include "map/camera/camera_root.h"
#include "map/i_entity_map.h"
#include "map/search/i_entity_search_service.h"
#include "map/view/areas/level_area_view.h"
#include "save/config/world/map_configs.h"
#include "save/constants.h"
#include "tutorial/i_tutorial_helper.h"
#include "ui/entity/popups/entities_popups_manager.h"
#include "ui/hud/currencies/currencies_panel_animator.h"
#include "ui/hud/game_ui_view_model.h"
#include "ui/hud/toasts/game_ui_info_bubbles_manager.h"

namespace game {

using namespace engine;

void AreaUnlockHelp::ShowWhatIsMissing(LevelAreaView& areaView, const ResourcesLevelAreaConfig& config) {
    const std::optional<Reason> lack = areaView.Area().UnlockScheme->WhyLocked();
    // If several things are missing, the panel lists all of them, while the bubble can only show one.
    const bool isOnSign = lack && (lack->About == Constants::kWandsId || config.UnlockResourcesIds->size() == 1);
    // Hard currency goes to the popup even when it is the whole price. Wands are handled here even
    // when the price has several parts. If the scheme gives no reason, the popup opens as well.
    if (isOnSign && lack->About != Constants::kHardCurrencyId) return ShowLackOf(lack->About);
    ShowUnlockPopup(areaView);
}

void AreaUnlockHelp::ShowUnlockPopup(LevelAreaView& areaView) {
    _hud->EntitiesPopupsManager().ShowLevelAreaUnlockPopup(areaView);
}

void AreaUnlockHelp::ShowWhatBarsTheWay(const StaticSourceLockedLevelAreaConfig& config) {
    _hud->InfoBubblesManager().ShowFinishGeneratorBubble();
    const EntityPtr source = _map.GetEntityOnCell(CellOfSource(config));
    // The cell can be empty; then only the info bubble appears.
    if (source && !_tutorial.IsPointing()) _search->PointAt(source);
}

void AreaUnlockHelp::ShowLackOf(const std::string& currencyId) {
    // While the camera is still on its way, nothing is shown, not even the pulse.
    if (!_cameraRoot.FocusController->ReachedFocusTarget()) return;
    _hud->CurrenciesPanel().PulseScale(currencyId);
    // This toast must be above the one that tells what helps.
    _hud->InfoBubblesManager().ShowNotEnoughResourcesBubble(currencyId, false);
    if (!_tutorial.IsPointing()) _search->SearchEntity(currencyId);
}

}  // namespace game
