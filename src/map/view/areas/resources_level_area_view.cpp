/*
 * Shows the price of a locked area in a bubble, or through an airship when the price is in gems,
 * and keeps the bubble in step with the wallet. OnInit reads the config and subscribes to the
 * wallet, so Construct must have run before it. CreateBubble fills the new bubble, and after that
 * each change of a currency refreshes the counter it concerns. The counters write to _bubbleLocked
 * without a check, so their callers test it first. OnUnlocked lets the wands or resources counter
 * fill up before the area is updated.
 */
#include "map/view/areas/resources_level_area_view.h"

#include <algorithm>

#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"
#include "features/air_ships/views/paid_area_view.h"
#include "map/areas/area.h"
#include "map/view/areas/area_air_ships.h"
#include "map/view/areas/area_bubble_factory.h"
#include "map/view/areas/area_unlock_help.h"
#include "map/view/areas/fill_counter.h"
#include "save/config/world/map_configs.h"
#include "save/constants.h"
#include "save/wallet/i_wallet.h"
#include "simulation/settings/visual_system_settings.h"
#include "ui/entity/areas/level_area_locked_bubble_view_model.h"
#include "ui/entity/bubble_values.h"

DEFINE_COMPONENT(game::ResourcesLevelAreaView)

namespace game {

using namespace engine;

void ResourcesLevelAreaView::Construct(IWallet& wallet, const VisualSystemSettings& settings, AreaUnlockHelp& help,
                                       AreaAirShips& airShips) {
    _wallet = &wallet;
    _settings = &settings;
    _help = &help;
    _airShips = &airShips;
}

void ResourcesLevelAreaView::OnInit() {
    // A cast to a reference throws when the area has another kind of config, so a wrong pairing
    // shows up here and not at the first use of a price.
    _config = &dynamic_cast<const ResourcesLevelAreaConfig&>(*Area().Config);
    _wallet->OnCurrencyChanged.Add(*this, [this](const std::string& currencyId) { OnCurrencyChanged(currencyId); });
}

void ResourcesLevelAreaView::Dispose() {
    LevelAreaView::Dispose();
    // The handler captures this, so it must not outlive the view.
    _wallet->OnCurrencyChanged.RemoveAllOf(*this);
}

void ResourcesLevelAreaView::OnStarted() {
    // When the level is created, the table of the player's levels may not be selected yet.
    if (_config && !Bubbles().IsRevealLevelReachable(*_config)) DestroyBubble();
}

void ResourcesLevelAreaView::CreateBubble() {
    if (CurrentState() == State::Unrevealed && Bubbles().IsRevealLevelReachable(*_config)) CreateUnrevealedBubble();
    // If the price is in gems, an airship offers the area, so it has no bubble.
    if (CurrentState() != State::Locked || PriceIn(Constants::kHardCurrencyId)) return;
    _bubbleLocked = Bubbles().CreateLocked(Owner());
    if (!_bubbleLocked) return;
    ShowBubble(_bubbleLocked->Owner());
    _bubbleLocked->CanUnlock = Area().UnlockScheme->CanUnlock();
    // The order decides what is seen if an area has several prices. Each counter that applies
    // hides the others, so the last one stays: with wands and resources, the resources are left.
    CountWands();
    CountResources();
    CountKeys();
}

void ResourcesLevelAreaView::OnCurrencyChanged(std::string_view currencyId) {
    // The subscription lasts as long as the view, but there is a bubble only while the area is
    // locked and not priced in gems.
    if (!_bubbleLocked) return;
    // This comes before the branches, because two of them return at once.
    _bubbleLocked->CanUnlock = Area().UnlockScheme->CanUnlock();
    if (currencyId == Constants::kWandsId) return CountWands();
    if (currencyId == Constants::kUniversalKeys) return CountKeys();
    // Any other currency ends up here, even one that isn't in the price.
    CountResources();
}

void ResourcesLevelAreaView::CountWands() {
    LevelAreaLockedBubbleViewModel& bubble = *_bubbleLocked;
    bubble.IsWithWands = _config->WandsToUnlock != 0;
    if (!bubble.IsWithWands) return;
    ShowOnly(Counter::Wands);
    bubble.WandsCurrent = _wallet->GetCurrencyAmount(Constants::kWandsId);
    bubble.WandsTarget = _config->WandsToUnlock;
    bubble.WandsProgress = ShareOf(bubble.WandsCurrent, bubble.WandsTarget);
}

void ResourcesLevelAreaView::CountResources() {
    LevelAreaLockedBubbleViewModel& bubble = *_bubbleLocked;
    const auto& ids = _config->UnlockResourcesIds;
    // Keys and gems stand in the same list as the resources, but keys have their own counter and
    // gems an airship. One such id is enough to turn this counter off.
    bubble.IsWithResources = ids && !PriceIn(Constants::kUniversalKeys) && !PriceIn(Constants::kHardCurrencyId);
    if (!bubble.IsWithResources) return;
    ShowOnly(Counter::Resources);
    Bubbles().ShowPrice(bubble, CombineResources(*ids, _config->UnlockResourcesValues), *_wallet);
}

void ResourcesLevelAreaView::CountKeys() {
    LevelAreaLockedBubbleViewModel& bubble = *_bubbleLocked;
    // A missing price counts as 0, so both cases hide the counter.
    int price = PriceIn(Constants::kUniversalKeys).value_or(0);
    bubble.IsWithKeys = price != 0;
    if (!bubble.IsWithKeys) return;
    ShowOnly(Counter::Keys);
    bubble.KeysCurrent = _wallet->GetCurrencyAmount(Constants::kUniversalKeys);
    bubble.KeysTarget = price;
    bubble.KeysProgress = ShareOf(bubble.KeysCurrent, price);
}

void ResourcesLevelAreaView::ShowOnly(Counter counter) {
    _bubbleLocked->IsWithWands = counter == Counter::Wands;
    _bubbleLocked->IsWithResources = counter == Counter::Resources;
    _bubbleLocked->IsWithKeys = counter == Counter::Keys;
    _bubbleLocked->IsWithInstruments = false;
}

std::optional<int> ResourcesLevelAreaView::PriceIn(std::string_view currencyId) const {
    if (!_config->UnlockResourcesIds) return std::nullopt;
    const std::vector<std::string>& ids = *_config->UnlockResourcesIds;
    auto found = std::ranges::find(ids, currencyId);
    if (found == ids.end()) return std::nullopt;
    // The two lists run in parallel: the id at index 2 has its price at index 2. They must keep
    // the same order and length.
    return _config->UnlockResourcesValues.at(found - ids.begin());
}

void ResourcesLevelAreaView::OnUnlocked() {
    if (_purchaseAirShip) _purchaseAirShip->Unlock();
    if (!_bubbleLocked) return UpdateArea();

    // The price has just been paid from the wallet, so the counter is filled once more before the bubble disappears.
    LevelAreaLockedBubbleViewModel& bubble = *_bubbleLocked;
    // Paying changes the wallet, and OnCurrencyChanged may then have found that the rest no longer
    // covers the price. The bubble must not show that while it fills.
    bubble.CanUnlock = true;
    float seconds = _settings->AreaUnlocked.ScaleDelay;
    Sequence filling;
    if (bubble.IsWithWands) {
        filling.Join(FillCounter(bubble.WandsProgress, bubble.WandsCurrent, bubble.WandsTarget, seconds));
    }
    if (bubble.IsWithResources) {
        filling.Join(FillCounter(bubble.ResourcesProgress, bubble.ResourcesCurrent, bubble.ResourcesTarget, seconds));
    }
    // UpdateArea waits for the counters joined above. With a price in keys nothing was joined, so
    // the sequence holds only this call.
    filling.Call([this] { UpdateArea(); }).BoundTo(bubble);
}

void ResourcesLevelAreaView::UpdateLevelViewObjects() {
    // While _purchaseAirShip is set, further calls don't create a second airship.
    if (PriceIn(Constants::kHardCurrencyId) && CurrentState() == State::Locked && !_purchaseAirShip) {
        _purchaseAirShip = _airShips->CreatePurchaseAirShip(*this);
    }
}

void ResourcesLevelAreaView::ShowUnlockHelp() { _help->ShowWhatIsMissing(*this, *_config); }

}  // namespace game
