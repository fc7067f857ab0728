#include <algorithm>

#include "map/areas/area.h"
#include "map/grid/level_cell.h"
#include "save/config/entities/item_configs.h"
#include "save/config/world/map_configs.h"
#include "save/constants.h"
#include "save/wallet/i_wallet.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "support/game/casual_player.h"

using namespace engine;
using namespace game;

namespace {

const CollectableConfig* AsCollectable(const EntityPtr& entity) {
    return dynamic_cast<const CollectableConfig*>(entity->Config);
}

// The cheapest first.
Entities Collectables(Entities entities) {
    std::erase_if(entities, std::not_fn(AsCollectable));
    std::ranges::stable_sort(entities, {}, [](const EntityPtr& item) { return AsCollectable(item)->Count; });
    return entities;
}

void Collect(CasualPlayer& player, const GameEntity& item) {
    player.Tap(item);
    player.Press({"Collect"});
}

// Collects items until the wallet has the amount, when the board has enough of them.
bool SaveUp(CasualPlayer& player, const std::string& currency, int amount) {
    int missing = amount - player.Run.Get<IWallet>().GetCurrencyAmount(currency);
    Entities items = Collectables(player.Usable());
    std::erase_if(items, [&](const EntityPtr& item) { return AsCollectable(item)->ResourceID != currency; });
    int onBoard = 0;
    for (const EntityPtr& item : items) onBoard += AsCollectable(item)->Count;
    if (missing <= 0 || onBoard < missing) return false;
    auto enough =
        std::ranges::find_if(items, [&](const EntityPtr& item) { return AsCollectable(item)->Count >= missing; });
    Collect(player, enough == items.end() ? *items.back() : **enough);
    return true;
}

}  // namespace

HABIT(Goal, "area") {
    for (const auto& area : player.Run.Get<GameState>().Areas) {
        auto* price = dynamic_cast<const ResourcesLevelAreaConfig*>(area->Config);
        if (!price || !area->IsRevealed() || area->IsUnlocked()) continue;
        if (area->UnlockScheme->CanUnlock()) {
            const auto& cells = area->Cells();
            player.Hands.TapCell(cells[player.Whim.Below(0, static_cast<int>(cells.size()))]->Position());
            player.Press({"Unlock"});
            return true;
        }
        if (price->UnlockResourcesIds
                ? SaveUp(player, price->UnlockResourcesIds->front(), price->UnlockResourcesValues.front())
                : SaveUp(player, Constants::kWandsId, price->WandsToUnlock)) {
            return true;
        }
    }
    return false;
}

// Collects things that can't be merged any further.
HABIT(Goal, "fully grown") {
    for (const EntityPtr& item : Collectables(player.Usable())) {
        if (item->Config->MergedID.empty()) return Collect(player, *item), true;
    }
    return false;
}

HABIT(Room, "collect") {
    Entities items = Collectables(player.Usable());
    if (player.FreeCells() >= CasualPlayer::kCrowded || items.empty()) return false;
    Collect(player, *items.front());
    return true;
}

// On a full board, merging makes little progress. So every third move collects the cheapest thing.
HABIT(Merge, "make room") {
    if (!player.IsSwamped() || player.Whim.Below(0, 3) > 0) return false;
    const Entities items = Collectables(player.Usable());
    if (items.empty()) return false;
    Collect(player, *items.front());
    return true;
}
