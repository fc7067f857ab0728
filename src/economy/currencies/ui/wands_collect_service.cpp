/*
 * Reacts to collected wands by offering the first area that can be paid for with them.
 * OnEntityCollected looks for wands in the batch, TryFocusCamera picks the area and hands the
 * camera two callbacks, and CanBePaidInWands is the test used both for the choice and for the
 * later check.
 */
#include "economy/currencies/ui/wands_collect_service.h"

#include <algorithm>

#include "framework/events/catalogue/board_events.h"
#include "framework/events/i_event_router.h"
#include "map/areas/area.h"
#include "map/camera/camera_focus_controller.h"
#include "map/camera/camera_root.h"
#include "map/levels/map_level_service.h"
#include "map/view/areas/level_area_view.h"
#include "save/config/entities/item_configs.h"
#include "save/constants.h"
#include "save/sections/map_level_data_provider.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "ui/entity/popups/entities_popups_manager.h"

namespace game {

using namespace engine;

WandsCollectService::WandsCollectService(IEventRouter& events, CameraRoot& camera, GameState& state,
                                         MapLevelDataProvider& mapLevel, Lazy<EntitiesPopupsManager> popups)
    : _camera(camera), _state(state), _mapLevel(mapLevel), _popups(popups) {
    events.Get<EntitiesCollectedEvent>()
        .Subscribe([this](const Entities& entities) { OnEntityCollected(entities); })
        .AddTo(_subscriptions);
}

void WandsCollectService::OnEntityCollected(const Entities& entities) {
    auto isWand = [](const EntityPtr& entity) {
        // The type is compared first, because only a collectable's config may be read as
        // CollectableConfig.
        return entity->Type == EntityType::Collectable &&
               entity->ConfigAs<CollectableConfig>().ResourceID == Constants::kWandsId;
    };
    // One wand in the batch is enough, so a batch with several starts a single focus.
    if (std::ranges::any_of(entities, isWand)) TryFocusCamera();
}

void WandsCollectService::TryFocusCamera() {
    auto found = std::ranges::find_if(_state.Areas, [this](const auto& area) { return CanBePaidInWands(*area); });
    if (found == _state.Areas.end() || !(*found)->AreaView) return;
    // The callback may run later, so it holds the area by shared pointer and looks again at its
    // lock and its view.
    auto offer = [popups = _popups, area = *found] {
        if (!area->IsUnlocked() && area->AreaView) popups->ShowLevelAreaUnlockPopup(*area->AreaView);
    };
    auto isStillPayable = [this, area = *found] { return CanBePaidInWands(*area); };
    _camera.FocusController->FocusWhenIdle((*found)->AreaView->Owner(), offer, isStillPayable);
}

// The cast gives null for an area whose config is of another kind, and such an area is refused.
// The player's level must also have reached the level at which the area is revealed.
bool WandsCollectService::CanBePaidInWands(const Area& area) const {
    const auto* price = dynamic_cast<const ResourcesLevelAreaConfig*>(area.Config);
    return price && price->WandsToUnlock > 0 && area.IsRevealed() && !area.IsUnlocked() &&
           area.UnlockScheme->UnlockType() == AreaUnlockType::Resources && area.UnlockScheme->CanUnlock() &&
           MapLevelService::GetLevelToReveal(*price) <= _mapLevel.Data->Level;
}

}  // namespace game
