/*
 * Links the area service with the player's side: wallet, toasts, guide, camera, analytics and
 * presenter. Simple queries are passed straight on. Unlocking, healing and growing over leave the
 * change in the park to the service and then announce the outcome through events, reports or
 * animation. Healing also checks the price and orders the payment before the service is called.
 */
#include "liveops/twisted_park/areas/twisted_area_service_adapter.h"

#include <algorithm>

#include "board/entities/entity_lists.h"
#include "economy/commands/currency_commands.h"
#include "engine/log/log.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/events/catalogue/twisted_park_events.h"
#include "framework/events/i_event_provider.h"
#include "liveops/twisted_park/areas/park_reports.h"
#include "liveops/twisted_park/areas/twisted_progress_commands.h"
#include "liveops/twisted_park/i_twisted_area_service.h"
#include "liveops/twisted_park/i_twisted_park_guide.h"
#include "liveops/twisted_park/i_twisted_park_presenter.h"
#include "map/areas/area.h"
#include "save/config/world/map_configs.h"
#include "save/constants.h"
#include "save/wallet/i_wallet.h"
#include "services/analytics/analytics_service.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_calls.h"
#include "simulation/requests/view_requests.h"
#include "ui/hud/toasts/i_toasts.h"

namespace game {

using namespace engine;

bool TwistedAreaServiceAdapter::IsAllAreasHealed() const { return _areas.IsAllAreasHealed(); }
void TwistedAreaServiceAdapter::SetAllAreasHealed(bool isHealed) { _areas.SetAllAreasHealed(isHealed); }
std::shared_ptr<Area> TwistedAreaServiceAdapter::GetNextAreaToUnlock() const { return _areas.GetNextAreaToUnlock(); }
std::shared_ptr<Area> TwistedAreaServiceAdapter::TryGetNextAreaToHeal() const { return _areas.TryGetNextAreaToHeal(); }
std::shared_ptr<Area> TwistedAreaServiceAdapter::GetNextUnhealedArea() const { return _areas.GetNextUnhealedArea(); }

void TwistedAreaServiceAdapter::UnlockNextArea() {
    const ITwistedAreaService::UnlockResult next = _areas.TryUnlockNextArea();
    // The area may be null unless IsUnlocked is true, so it is read only in this branch.
    if (next.IsUnlocked) {
        _events.Trigger<TwistedAreaUnlockedEvent>(next.Area->Index);
        if (EntityPtr item = FirstOfType(_state, EntityType::TwistedHealingItem)) _guide->PointToHealingItem(item);
    } else if (EntityPtr harbor = FirstOfType(_state, EntityType::Harbor)) {
        _state.ViewsToUpdate.push_back({harbor, MoveCameraUpdateMethod{.IsAskedFor = true}});
    }
}

std::optional<int> TwistedAreaServiceAdapter::TryGetHealItemsToHealAmount() const {
    std::shared_ptr<Area> area = GetNextUnhealedArea();
    if (!area) return std::nullopt;
    // The reference cast throws if the area has another kind of config, so the index of a twisted
    // config must belong to a twisted area.
    return dynamic_cast<const TwistedLevelAreaConfig&>(*area->Config).HealingItemsToHeal;
}

bool TwistedAreaServiceAdapter::CanHealNextArea() const {
    const std::optional<int> price = TryGetHealItemsToHealAmount();
    // An empty price ends the check before it is dereferenced. A next area that is locked or
    // hidden also gives false, however full the wallet is.
    return price && TryGetNextAreaToHeal() && _wallet.HasEnough(Constants::kHealingItemsCurrency, *price);
}

bool TwistedAreaServiceAdapter::TryHealNextArea() {
    std::shared_ptr<Area> area = GetNextUnhealedArea();
    if (!area) {
        LogError("All areas are healed");
        return false;
    }
    // Has a value, because it repeats the lookup that has just found an area.
    const int price = *TryGetHealItemsToHealAmount();
    // Comes before the lock check, so the bubble about a locked area appears only when the player
    // could pay.
    if (!_wallet.HasEnough(Constants::kHealingItemsCurrency, price)) return false;
    if (!area->IsUnlocked()) {
        _toasts->ShowCleanAreaBubble();
        return false;
    }
    const CurrencyEventData analytics{false, Constants::kHealingItemsCurrency, "twisted_area_heal", "twisted_popup"};
    _commands.Execute(RemoveCurrencyCommand(Constants::kHealingItemsCurrency, price, analytics)).Forget();
    _areas.HealNextArea();
    // A span of one element that points at the id in the config, so no list is built.
    _reports.Send({&area->Config->Id, 1}, "heal");
    _presenter->PlayHealAnimation(area->Index);
    return true;
}

Task<> TwistedAreaServiceAdapter::LockUnhealedAreas() {
    const std::vector<std::string> locked = co_await _areas.LockUnhealedAreas();
    // Goes out before the next command, because the report includes the current healed count,
    // which that command sets to zero.
    if (!locked.empty()) _reports.Send(locked, "grow");
    _commands.Execute(ClearCurrentHealedAreasCountCommand{}).Forget();
    // Fires even when no area was locked, unlike the report and the regrowth, which need at least
    // one.
    _events.Trigger<TwistedAreaLockedEvent>();
    if (!locked.empty()) _presenter->ShowRegrowth();
}

void TwistedAreaServiceAdapter::UpdateAreaVisual() {
    for (const EntityPtr& entity : _state.Entities) {
        if (entity->Type == EntityType::TwistedParkSource) RefreshVisual(*entity);
    }
}

}  // namespace game
