/*
 * Decides what a tap on the board leads to. HandleCellClick first applies the limit on areas, then
 * goes by the state of the cell's area: one that isn't revealed gets an explanation, one that is
 * revealed but locked gets an offer to unlock it, and in an unlocked one a blocked cell has its
 * blocker marked. A tap that fits none of these does nothing. ShowEntityPopup is a separate entry
 * that doesn't consult the limit.
 */
#include "controllers/ui/board_taps.h"

#include <optional>

#include "economy/experience/player_experience_service.h"
#include "liveops/twisted_park/i_twisted_area_service_adapter.h"
#include "map/grid/level_cell.h"
#include "map/i_blocked_entities_marker_service.h"
#include "map/i_entity_map.h"
#include "map/levels/map_level_service.h"
#include "map/view/areas/level_area_view.h"
#include "save/sections/map_level_data_provider.h"
#include "simulation/entities/game_entity.h"
#include "ui/entity/popups/entities_popups_manager.h"
#include "ui/hud/game_ui_view_model.h"
#include "ui/hud/toasts/game_ui_info_bubbles_manager.h"

namespace game {

using namespace engine;

namespace {

// An entity counts as blocking only if it is one of the two static source types, its cell is open
// and the cell blocks at least one direction. An empty cell gives false before the type is read.
bool HoldsBlockingEntity(const LevelCell& cell) {
    const GameEntity* entity = cell.Entity();
    return entity &&
           (entity->Type == EntityType::StaticResourceSource || entity->Type == EntityType::StaticSourceGenerator) &&
           cell.IsOpen() && cell.BlockDirections != BlockDirections::None;
}

}  // namespace

// No list at all allows each area, while a list without entries allows none. With {3}, area 3
// passes and area 4 doesn't.
bool BoardTaps::CanClickArea(int areaIndex) const {
    return !_allowedAreas || std::ranges::count(*_allowedAreas, areaIndex) > 0;
}

Task<> BoardTaps::ShowEntityPopup(int x, int y) {
    if (EntityPtr entity = _map.GetEntityOnCell({x, y}))
        _hud.EntitiesPopupsManager().ShowEntityPopup(entity->View.Get());
    // Nothing is awaited here; co_return is what makes this function a coroutine that can return a
    // Task.
    co_return;
}

Task<> BoardTaps::HandleCellClick(int x, int y) {
    const LevelCell& cell = _map.GetCell({x, y});
    // Checked before anything else, so a tap outside the allowed areas shows no bubble or popup
    // either.
    if (!CanClickArea(cell.Area.Index)) co_return;
    if (!cell.Area.IsRevealed()) {
        ExplainFog(cell.Area);
    } else if (!cell.Area.IsUnlocked()) {
        OfferUnlock(cell.Area);
    } else if (cell.IsAccessible && cell.IsBlockedByOtherObjects()) {
        MarkBlockingEntity(cell.Position());
    }
}

void BoardTaps::ExplainFog(const Area& area) {
    GameUIInfoBubblesManager& toasts = _hud.InfoBubblesManager();
    const LevelAreaConfig& config = *area.Config;

    // The level comes before the other reasons, and a level that is too low ends the search even
    // if no bubble is shown. With a maximum level of 50 and a player at 9, a required 12 shows the
    // level bubble. A required 60 can't be reached, so it shows a bubble only for a Twisted area.
    if (int level = MapLevelService::GetLevelToReveal(config); _mapLevel.Data->Level < level) {
        if (level <= _experience->MaxLevel()) {
            toasts.ShowLevelAreaLockedByLevelBubble(area);
        } else if (config.AreaUnlockType == AreaUnlockType::Twisted) {
            toasts.ShowLevelAreaLockedTwistedBubble();
        }
    } else if (config.AreaUnlockType == AreaUnlockType::TwistedIAP) {
        toasts.ShowPaidTwistedAreaBubble();
    } else if (const auto* behindSource = dynamic_cast<const StaticSourceLockedLevelAreaConfig*>(&config)) {
        // The area may lie behind a source of another area. Unless that main area exists and is
        // revealed, the player is told to finish the totem first.
        std::shared_ptr<Area> mainArea = _map.GetArea(behindSource->MainAreaIndex);
        mainArea && mainArea->IsRevealed() ? area.AreaView->ShowUnlockHelp() : toasts.ShowFinishTotemBubble();
    } else if (MapLevelService::HasRevealType(config, AreaRevealType::Totem)) {
        toasts.ShowFinishTotemBubble();
    } else if (const auto* entityId = MapLevelService::TryGetRevealValue(config, AreaRevealType::EntityExploration)) {
        toasts.ShowLevelAreaLockedByEntityBubble(*entityId);
    } else {
        toasts.ShowAreaOutOfOrderBubble();
    }
}

void BoardTaps::OfferUnlock(const Area& area) {
    // Twisted areas are unlocked in order. The comparison is by address, so if there is no next
    // area (null), the out-of-order bubble is shown as well.
    if (area.Config->AreaUnlockType == AreaUnlockType::Twisted && _twistedAreas.GetNextAreaToUnlock().get() != &area) {
        _hud.InfoBubblesManager().ShowAreaOutOfOrderBubble();
    } else if (area.UnlockScheme->CanUnlock()) {
        _hud.EntitiesPopupsManager().ShowLevelAreaUnlockPopup(*area.AreaView);
    } else {
        area.AreaView->ShowUnlockHelp();
    }
}

void BoardTaps::MarkBlockingEntity(Vector2Int cell) {
    auto isBlocking = [](const LevelCell& other) { return HoldsBlockingEntity(other); };
    // The predicate looks at each candidate alone and not at the tapped cell, so closeness is all
    // that links the blocker to the tap. If none is found, neither the marker nor the bubble
    // appears.
    const std::optional<Vector2Int> blocker = _map.GetClosestCellIndex(cell, {}, isBlocking);
    if (!blocker) return;
    _marker.ShowMarker(*blocker);
    _hud.InfoBubblesManager().ShowFinishGeneratorBubble();
}

}  // namespace game
