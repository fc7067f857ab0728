/*
 * Puts a variant's rewards into tiles. Fill uses the panel's own slots first and asks
 * OnNotEnoughItems for the rest, which the base class logs and drops while the dynamic panel
 * copies a new tile. ShowOnPlacement picks the panel by placement id and lets Fill switch it on.
 */
#include "offers/ui/cards/offer_content_panel.h"

#include <algorithm>
#include <utility>

#include "economy/currencies/currency_service.h"
#include "engine/container/container.h"
#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "engine/strings/format.h"
#include "offers/ui/rewards/offer_reward_icon_helper.h"
#include "offers/ui/rewards/reward_tiles.h"
#include "save/config/liveops/offer_configs.h"

DEFINE_COMPONENT(game::BaseOfferContentPanel)
DEFINE_COMPONENT(game::DefaultOfferContentPanel)
DEFINE_COMPONENT(game::DynamicOfferContentPanel)

namespace game {

using namespace engine;

void BaseOfferContentPanel::Fill(const OfferConcreteConfig& variant) {
    Owner().SetActive(true);
    // Tiles spawned for the previous variant must go first, or they would stay beside the new
    // ones.
    Clear();
    IconOverrideSource source{variant.OverrideIcons, variant.ContentIds};
    // An id without an amount, or the reverse, is left out: 4 ids with 3 amounts count as 3
    // rewards. With 2 slots, the third goes to OnNotEnoughItems.
    size_t count = std::min(variant.ContentIds.size(), variant.ContentAmount.size());
    for (size_t i = 0; i < items.size(); ++i) items[i]->Owner().SetActive(i < count);
    for (size_t i = 0; i < count; ++i) {
        const std::string& id = variant.ContentIds[i];
        std::string icon = _icons->GetStackIconPath(&source, id, i);
        OfferContentItem* tile = i < items.size() ? items[i].Get() : OnNotEnoughItems(icon);
        if (!tile) continue;
        tile->ShowCounted(std::move(icon), variant.ContentAmount[i]);
        tile->IsCurrency = CurrencyService::IsCurrency(id);
        if (tile->IsCurrency) tile->Prefix = "";
    }
}

OfferContentItem* BaseOfferContentPanel::OnNotEnoughItems(const std::string& iconPath) {
    LogError(Format("Can't display {0} offer item. Max {1} item count exceeded.", iconPath, items.size()));
    return nullptr;
}

void DynamicOfferContentPanel::Clear() {
    // The exchange empties the list before the tiles are destroyed, so no reference to them is
    // left in it.
    for (const auto& tile : std::exchange(_spawned, {})) tile->Owner().Destroy();
}

OfferContentItem* DynamicOfferContentPanel::OnNotEnoughItems(const std::string&) {
    auto& tile = _itemTemplate->CopyAs<OfferContentItem>({.Parent = _itemsParent.Get(), .Injector = _container});
    _spawned.emplace_back(tile);
    return &tile;
}

bool ShowOnPlacement(const OfferPlacements& placements, const OfferConcreteConfig& variant) {
    for (const auto& [id, panel] : placements) panel->Owner().SetActive(false);
    const auto* own = placements.Find(variant.PlacementId);
    if (own) (*own)->Fill(variant);
    return own;
}

}  // namespace game
