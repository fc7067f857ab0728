/*
 * Turns the state of producing entities into analytics events. The two generator reports fill in
 * the fields that differ between a timed generator and an event source, then pass the half-filled
 * record to Send, which adds what it can read from the entity and the map. The totem reports
 * bypass Send: they pair a list of resources with the start time that the islands service gives.
 */
#include <algorithm>

#include "engine/strings/format.h"
#include "features/production/producing_helper.h"
#include "liveops/islands/i_live_ops_islands_service.h"
#include "map/grid/level_cell.h"
#include "map/i_entity_map.h"
#include "save/config/world/map_configs.h"
#include "save/constants.h"
#include "services/analytics/analytics_service.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/components/timer_components.h"
#include "simulation/entities/game_entity.h"

namespace game {

using namespace engine;

namespace {

// Gives 0 both for an entity without a cost component and for a cost that lists no energy. If
// energy is listed twice, the first entry counts.
int EnergyCostOf(const GameEntity& entity) {
    const auto* cost = entity.Find<IHasResourcesCost>();
    if (!cost) return 0;
    auto energy = std::ranges::find(cost->RequiredResources, Constants::kEnergyId, &RewardEntry::ResourceID);
    return energy != cost->RequiredResources.end() ? energy->Amount : 0;
}

// Fills in what every source tells in the same way.
void Send(AnalyticsService& analytics, const IEntityMap& map, const GameEntity& entity,
          AnalyticsService::GeneratorUse use) {
    const auto& producer = entity.Get<IProducingComponent>();
    const std::string type = ToText(entity.Type);
    use.GeneratorId = entity.Id();
    use.GeneratorType = type;
    use.AreaId = map.GetCell(entity.Position()).Area.Config->Id;
    use.Charges = static_cast<int>(producer.Configs.size());
    // Level 0 goes out as charge 1, so with 3 configs a CurrentLevel of 2 reads as charge 3 of 3.
    use.UsedCharge = producer.CurrentLevel + 1;
    use.EnergyCost = EnergyCostOf(entity);
    analytics.SendGeneratorUse(use);
}

}  // namespace

void ProducingHelper::SendGeneratorAnalytics(const GameEntity& entity, std::string_view useType,
                                             std::string_view workersCombination, std::string_view workersCount) {
    // The cast for TimeCost drops the fraction, so a total of 90.7 is sent as 90, while TimeLeft
    // goes out uncut.
    const auto& timer = entity.Get<IUpdatableEntity>();
    Send(_analytics, _map, entity,
         {.TimeCost = static_cast<int>(timer.TotalTime),
          .UseType = useType,
          .WorkersUsed = workersCombination,
          .WorkersCount = workersCount,
          .TimeLeft = timer.TimeLeft});
}

void ProducingHelper::SendEventSourceAnalytics(const GameEntity& entity, std::string_view useType) {
    // Looked up with Find because a source may have no lifetime; it then reports 0 as its time
    // left.
    const auto* lifetime = entity.Find<TemporaryEntityComponent>();
    Send(_analytics, _map, entity,
         {.UseType = useType,
          .WorkersUsed = "no_worker",
          .WorkersCount = "0",
          .TimeLeft = lifetime ? static_cast<float>(lifetime->TimeLeft.TotalSeconds()) : 0});
}

void ProducingHelper::SendTotemStartAnalytics(const GameEntity& entity) {
    _analytics.SendTotemActionEvent("load", entity.Get<IHasResourcesCost>().RequiredResources,
                                    _islands.GetActiveStartTime());
}

void ProducingHelper::SendTotemFinishAnalytics(const GameEntity& entity) {
    _analytics.SendTotemActionEvent("drop", entity.Get<IHasRewards>().Rewards, _islands.GetActiveStartTime());
}

}  // namespace game
