/*
 * Turns rewards into entities on cells that were reserved beforehand. Process walks through the
 * rewards unit by unit and takes one reservation for each, so both lists must have the same order.
 * Each unit is checked against the board, created, placed and given a way for its view to appear.
 * After each reward, Report splits its amount among the analytics sources. The command is used up
 * on the way: its reservations and source overrides shrink as they are consumed.
 */
#include "board/entities/create_entities_command.h"

#include <algorithm>
#include <stdexcept>

#include "board/entities/entity_lists.h"
#include "engine/json/record_json.h"
#include "engine/log/log.h"
#include "engine/math/vector_text.h"
#include "engine/records/define.h"
#include "engine/strings/format.h"
#include "features/air_ships/courier_extensions.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/i_event_provider.h"
#include "map/grid/map_exception.h"
#include "map/i_entity_map.h"
#include "map/place_or_wait.h"
#include "save/config/entities/game_entity_config.h"
#include "save/config/i_config_manager.h"
#include "services/analytics/analytics_service.h"
#include "services/analytics/errors/i_error_handler_service.h"
#include "simulation/entities/board_door.h"
#include "simulation/entities/game_entity.h"
#include "simulation/entities/i_entity_creator.h"
#include "simulation/game_state.h"

DEFINE_RECORD(game::ReservePositioning)
DEFINE_RECORD(game::CreateEntitiesCommand)

namespace game {

using namespace engine;

namespace {

// Takes this many units from the first override for the id, and returns what it took.
std::optional<RewardEntrySourceData> PopOverride(RewardSourceData& source, const std::string& id, int atMost) {
    auto& overrides = source.OverridenSources;
    auto match = std::ranges::find(overrides, id, &RewardEntrySourceData::RewardID);
    // Report asks again after each override, so a remainder of 0 ends its loop here.
    if (atMost <= 0 || match == overrides.end()) return std::nullopt;
    if (match->Amount <= 0) {
        LogError("There is overridenResourceData with 0 amount!");
        overrides.erase(match);
        return std::nullopt;
    }
    // An override of 5 units for a reward of 3 gives 3 and keeps 2 for a later reward with the
    // same id.
    RewardEntrySourceData popped{match->Source, id, std::min(match->Amount, atMost)};
    match->Amount -= popped.Amount;
    if (match->Amount == 0) overrides.erase(match);
    return popped;
}

// Rewards of two A and one B need the reservations A, A, B in this order. A missing or different
// one at the front stops the whole command.
ReservePositioning TakeReservation(CreateEntitiesCommand& command, size_t entry, int unit) {
    auto& places = command.ReservePlacements;
    if (places.empty() || places.front().EntityID != command.Rewards[entry].ResourceID) {
        throw std::invalid_argument(
            Format("Can't find position to place. {0}. i/j: {1}/{2}", ToJson(command), entry, unit));
    }
    // Moved out first, because pop_front destroys the element.
    ReservePositioning place = std::move(places.front());
    places.pop_front();
    return place;
}

}  // namespace

std::string CreateEntitiesCommand::FailureContext() const {
    return Position ? Format("Position: {0}", *Position) : Format("WorldPosition: {0}", WorldPosition);
}

Task<> CreateEntitiesCommandHandler::Process(CreateEntitiesCommand& command, const CommandContext&) {
    // Found before the loop, so a command without a position fails before it creates anything.
    Vector2 origin = OriginOf(command);
    Entities created;
    for (size_t i = 0; i < command.Rewards.size(); ++i) {
        const RewardEntry& entry = command.Rewards[i];
        // TryPlaceReward has logged such an id, and reserved no cell for it.
        if (!_configs.Get<GameEntityConfig>(entry.ResourceID)) continue;
        for (int unit = 0; unit < entry.Amount; ++unit) {
            ReservePositioning place = TakeReservation(command, i, unit);
            // With amounts 2 and 3, this is true only for i = 1 and unit = 2.
            bool isLast = i + 1 == command.Rewards.size() && unit + 1 == entry.Amount;
            CreateEntitiesBehaviour behaviour = command.AnimationBehaviour;
            // Only the last unit may take the source's place. The others are ejected from it as
            // usual.
            if (behaviour == CreateEntitiesBehaviour::EjectFromSourceWithCustomLast && !isLast) {
                behaviour = CreateEntitiesBehaviour::EjectFromSource;
            }
            // Must come before Create, since the new entity would itself be found on the cell
            // afterwards.
            ThrowIfTaken(place, behaviour, created);
            created.push_back(Create(place, behaviour, origin, command.Delay));
        }
        Report(entry, command.RewardSourceData);
    }
    // Overrides are left when their id matches no created reward, or when they hold more units
    // than were created.
    if (!command.RewardSourceData.OverridenSources.empty()) LogError("Overriden reward sources processed incorrectly!");
    _events.Trigger<EntitiesCreatedEvent>(created);
    co_return;
}

// The world position wins if both are set.
Vector2 CreateEntitiesCommandHandler::OriginOf(const CreateEntitiesCommand& command) const {
    if (command.WorldPosition) return *command.WorldPosition;
    if (command.Position) return _map.GetWorldPositionByCellIndex(*command.Position).value().XY();
    throw std::invalid_argument("Trying to create entities w/o target position " + ToJson(command));
}

// Compares origins only, and ignores obstructed entities, which don't hold the cell yet. The text
// also carries the map's last search and the entities created so far, because the exception ends
// the command.
void CreateEntitiesCommandHandler::ThrowIfTaken(const ReservePositioning& place, CreateEntitiesBehaviour behaviour,
                                                const Entities& created) {
    EntityPtr found = StandingAt(_state, place.Position);
    if (!found) return;

    std::string message = Format(
        "Created entities command: cant add {0} at {1}. Anim behaviour: {2}\nFound: {3}\n"
        "Search: Found same entity {4}. Position: {5}\nEntities: {6}",
        place.EntityID, place.Position, behaviour, *found, _map.FoundSameEntity(), _map.SearchPosition(),
        ListEntities(created, ";"));
    LogError(message);
    _errors.SendErrorInfo("adding_entity_at_same_place", "level_cells", message);
    throw MapException(message);
}

// The origin matters only to flying and ejected views, and the delay only to the two ways that
// start from a source.
ViewSpawnMethod CreateEntitiesCommandHandler::SpawnMethodOf(CreateEntitiesBehaviour behaviour, Vector2 origin,
                                                            Vector2Int cell, float delay) const {
    switch (behaviour) {
        case CreateEntitiesBehaviour::FlyToPosition: return FlyToPositionSpawnMethod{origin};
        case CreateEntitiesBehaviour::EjectFromSource: return EjectFromSourceMethod{origin, delay};
        // With a delay of 0.3 the ejected views get 0.3, and this one gets 0.6.
        case CreateEntitiesBehaviour::EjectFromSourceWithCustomLast: return SemiMergeSpawnMethod{2 * delay};
        case CreateEntitiesBehaviour::Delivery:
            return DeliverySpawnMethod{
                _map.GetWorldPositionByCellIndex(cell).value(), GetCourier(_state),
                [&events = _events](const EntityPtr& entity) { events.Trigger<DeliveryFinishedEvent>(entity); }};
    }
    throw std::out_of_range(Format("behaviour: {0} is no way to create entities", behaviour));
}

EntityPtr CreateEntitiesCommandHandler::Create(const ReservePositioning& place, CreateEntitiesBehaviour behaviour,
                                               Vector2 origin, float delay) {
    EntityPtr entity = _creator.Create(place.EntityID, place.Position.X, place.Position.Y);
    entity->IsActive = true;
    PlaceOrWait(_map, *entity);
    // The cell comes from the entity after PlaceOrWait, not from the reservation.
    EnterBoard(_state, entity, SpawnMethodOf(behaviour, origin, entity->Position(), delay));
    return entity;
}

// Overrides are used up first, and the rest goes to the command's own source. For 5 units with
// overrides of 2 and 1, analytics gets 2, 1 and then 2.
void CreateEntitiesCommandHandler::Report(const RewardEntry& entry, RewardSourceData& source) {
    int remaining = entry.Amount;
    while (auto popped = PopOverride(source, entry.ResourceID, remaining)) {
        // An override without a source name still gets a report of its own, under the general
        // action.
        const std::string& action = popped->Source.empty() ? source.Action : popped->Source;
        _analytics.EntitiesCreatedHandler(entry.ResourceID, popped->Amount, true, action, {});
        remaining -= popped->Amount;
    }
    if (remaining > 0)
        _analytics.EntitiesCreatedHandler(entry.ResourceID, remaining, true, source.Action, source.Source);
}

}  // namespace game
