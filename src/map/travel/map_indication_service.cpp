/*
 * Keeps the maps' indications under their map ids and answers whether a given map, or some map
 * other than the current one, has something to show. A change of the player's level refreshes them
 * and then raises IndicationsUpdated. After Initalize, an indication's own event raises it as
 * well.
 */
#include "map/travel/map_indication_service.h"

#include <stdexcept>

#include "engine/strings/format.h"
#include "framework/events/catalogue/player_events.h"
#include "framework/events/i_event_router.h"
#include "map/travel/i_map_indication.h"
#include "save/sections/map_level_data_provider.h"

namespace game {

using namespace engine;

MapIndicationService::MapIndicationService(All<IMapIndication> indications, MapLevelDataProvider& mapLevel,
                                           IEventRouter& events)
    : _mapLevel(mapLevel) {
    for (IMapIndication& indication : indications) {
        // A lookup by level id can give just one indication, so a second one with the same MapID
        // stops the construction.
        if (!_indications.TryAdd(std::string(indication.MapID()), &indication))
            throw std::logic_error(Format("Two indications are bound for the level '{0}'", indication.MapID()));
    }
    events.Get<PlayerLevelChangedEvent>().Subscribe([this] { UpdateIndications(); }).AddTo(_subscriptions);
}

void MapIndicationService::LoadConfigs() {
    for (const auto& [id, indication] : _indications) indication->LoadConfigs();
}

void MapIndicationService::Initalize() {
    // The handlers are added with this service as their owner, which is how Dispose finds them
    // again.
    for (const auto& [id, indication] : _indications)
        indication->IndicationUpdated.Add(*this, [this] { IndicationsUpdated(); });
}

void MapIndicationService::UpdateIndications() {
    for (const auto& [id, indication] : _indications) indication->UpdateIndications();
    IndicationsUpdated();
}

bool MapIndicationService::HasIndication(std::string_view levelId) const {
    // Find gives a pointer to the stored pointer, or null for an unknown id, hence the check and
    // the double dereference.
    IMapIndication* const* indication = _indications.Find(levelId);
    return indication && (*indication)->HasIndication();
}

bool MapIndicationService::HasIndication() const {
    for (const auto& [id, indication] : _indications) {
        // The player is already on the current level, so its indication doesn't count here.
        if (id != _mapLevel.Data->LevelId && indication->HasIndication()) return true;
    }
    return false;
}

void MapIndicationService::Dispose() {
    for (const auto& [id, indication] : _indications) indication->IndicationUpdated.RemoveAllOf(*this);
    _subscriptions.Dispose();
}

}  // namespace game
