/*
 * Habits for the park event: they empty its window, press its button when there is a badge or an
 * area to heal, tap healing items and work towards the next area. That area is unlocked as soon as
 * its scheme allows it; until then, he collects tools that its price still lacks.
 */
#include <algorithm>

#include "liveops/twisted_park/i_twisted_area_service_adapter.h"
#include "map/areas/area.h"
#include "map/grid/level_cell.h"
#include "save/config/entities/item_configs.h"
#include "save/config/world/map_configs.h"
#include "save/wallet/i_wallet.h"
#include "simulation/entities/game_entity.h"
#include "support/game/casual_player.h"

using namespace engine;
using namespace game;

namespace {

// A tool on the board that the price still lacks, or null.
EntityPtr ToolFor(CasualPlayer& player, const TwistedLevelAreaConfig& price) {
    for (const EntityPtr& entity : player.Usable()) {
        const auto* tool = dynamic_cast<const ToolConfig*>(entity->Config);
        if (!tool) continue;
        // The ids and values are parallel lists: index i pairs a resource with its amount. If the
        // wallet already holds enough of a tool's resource, the tool stays on the board.
        for (size_t i = 0; i < price.UnlockResourcesIds->size(); ++i) {
            const std::string& id = (*price.UnlockResourcesIds)[i];
            if (id == tool->ResourceID && !player.Run.Get<IWallet>().HasEnough(id, price.UnlockResourcesValues[i]))
                return entity;
        }
    }
    return nullptr;
}

}  // namespace

// First the parcels and the gifts of the event, then the map with its gift, and last the heal, which closes the window.
HABIT(Window, "snarl garden's window") {
    if (!player.Hands.Sees("TwistedPark/Panel") || player.Hands.CountSeen("Panel") > 1) return false;
    auto press = [&player](const char* button) {
        // The wait follows only a successful press, and the comma then makes the result true.
        return player.Hands.Sees(button) && player.Press({button}) && (player.Run.Wait(2), true);
    };
    // Returning after one press means that the map tab is opened only once neither of these can be
    // pressed.
    if (press("Level/Press") || press("Find/Present")) return true;
    player.Press({"MapTab"});
    player.Run.Wait(2);
    return press("CollectGift") || press("Heal");
}

HABIT(Claim, "snarl garden's parcels") {
    return player.Hands.Sees("ParkButton/Body/Badge") && player.Press({"ParkButton"});
}

HABIT(Goal, "heal") {
    return player.Run.Get<ITwistedAreaServiceAdapter>().CanHealNextArea() && player.Press({"ParkButton"});
}

HABIT(Claim, "little sun") {
    for (const EntityPtr& entity : player.Usable()) {
        if (entity->Type == EntityType::TwistedHealingItem) return player.Tap(*entity), true;
    }
    return false;
}

HABIT(Goal, "snarl garden") {
    std::shared_ptr<Area> area = player.Run.Get<ITwistedAreaServiceAdapter>().GetNextAreaToUnlock();
    // This must come first, since the scheme, cells and config are all read through the area.
    if (!area || !area->IsRevealed()) return false;
    if (area->UnlockScheme->CanUnlock()) {
        const auto& cells = area->Cells();
        // The upper bound is exclusive: with six cells, the index runs from 0 to 5.
        player.Hands.TapCell(cells[player.Whim.Below(0, static_cast<int>(cells.size()))]->Position());
        return player.Press({"Unlock"});
    }
    // Cast to a reference, a config of another type throws std::bad_cast instead of giving null as
    // in ToolFor.
    EntityPtr tool = ToolFor(player, dynamic_cast<const TwistedLevelAreaConfig&>(*area->Config));
    if (!tool) return false;
    player.Tap(*tool);
    return player.Press({"Collect"});
}
