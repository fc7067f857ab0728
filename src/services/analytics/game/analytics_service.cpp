/*
 * Adds what is known about the board and the ids to events, and hands them to the dispatching
 * service. Init starts the senders without waiting, so early events rely on that service's queue.
 * Until LoadConfigs has run, the id tables are empty and ids are reported as they are. Once the
 * game has started, each FPS report is sent together with a summary of the board.
 */
#include "services/analytics/analytics_service.h"

#include <algorithm>

#include "engine/strings/format.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/i_event_router.h"
#include "services/analytics/dispatch/i_analytics_service.h"
#include "services/analytics/game/analytics_ids.h"
#include "services/analytics/game/analytics_values.h"
#include "services/analytics/game/currency_counters.h"
#include "services/analytics/game/i_analytics_facts.h"
#include "services/analytics/i_fps_counter.h"
#include "simulation/entities/game_entity.h"
#include "startup/application_entry.h"

using namespace engine;

namespace game {
namespace {

constexpr float kFpsReportRateTime = 60;

// A new type of generator must be added here, or AddGenerators leaves it out.
constexpr EntityType kGeneratorTypes[] = {EntityType::ResourceSource,         EntityType::ProductResourceSource,
                                          EntityType::SourceGenerator,        EntityType::House,
                                          EntityType::StaticResourceSource,   EntityType::LiveOpsResourceSource,
                                          EntityType::LiveOpsSourceGenerator, EntityType::LiveOpsCollectionSource,
                                          EntityType::StaticSourceGenerator,  EntityType::StaticRandomSourceGenerator};

// This list works the other way round: a new type is in the summary unless it is added here.
constexpr EntityType kTypesOutsideTheSummary[] = {
    EntityType::FixedCollection, EntityType::Aviary, EntityType::Harbor, EntityType::ZooBuilding,
    EntityType::AutoCollectable, EntityType::Goods,  EntityType::Tool};

// Obstructed entities count too. Those in other states are missing from both the summary and the
// generator lists.
bool IsInReach(const GameEntity& entity) {
    return entity.Availability() == ObjectAvailability::Available ||
           entity.Availability() == ObjectAvailability::Obstructed;
}

std::string BoardSummary(std::span<const EntityPtr> entities) {
    auto counts = [](const GameEntity& entity) {
        return entity.IsActive && IsInReach(entity) && std::ranges::count(kTypesOutsideTheSummary, entity.Type) == 0;
    };
    // Each group becomes one entry, with the id of its first entity and its size. The ids are not
    // rewritten here, unlike those in AddGenerators.
    RewardEntries items;
    for (const analytics::Group& group : analytics::Grouped(entities, counts))
        items.emplace_back(group.First->Id(), group.Count);
    return analytics::Paired(items);
}

}  // namespace

AnalyticsService::AnalyticsService(IAnalyticsService& service, IAnalyticsServiceLoader& loader,
                                   PlayerDataProvider& player, CurrencyCounters& counters, IStartUpAnalytics& startUp,
                                   IConfigManager& configs, IOnlineStatus& onlineStatus, IEventRouter& events,
                                   MapLevelDataProvider& mapLevel, Lazy<ApplicationEntry> appEntry,
                                   InScene<IAnalyticsFacts> facts, InScene<IFpsCounter> fpsCounter)
    : _service(service),
      _loader(loader),
      _playerDataProvider(player),
      _counters(counters),
      _startUpAnalytics(startUp),
      _configManager(configs),
      _onlineStatus(onlineStatus),
      _eventRouter(events),
      _mapLevelDataProvider(mapLevel),
      _appEntry(appEntry),
      _facts(facts),
      _fpsCounter(fpsCounter),
      _ids(std::make_unique<AnalyticsIds>()) {}

AnalyticsService::~AnalyticsService() = default;

void AnalyticsService::Init() {
    _loader.InitAsync().Forget();
    _eventRouter.Get<EntityActivatedEvent>()
        .Subscribe([this](const EntityPtr& entity) { SendItemFlow(entity->Id(), 1, "entity_activation", true, ""); })
        .AddTo(_disposables);
    // The FPS counter belongs to the scene, so it is looked up only when the game has started.
    _appEntry->InGame.Add([this] { GameStartedHandler(); });
}

// The new tables are complete before they replace the old ones, so an exception leaves the old
// ones in place. Views taken from the old tables must not be used afterwards.
void AnalyticsService::LoadConfigs() { *_ids = AnalyticsIds(_configManager); }

void AnalyticsService::SetCurrencies() { _counters.Start(); }

void AnalyticsService::GameStartedHandler() {
    IFpsCounter* counter = _fpsCounter.Get();
    if (!counter) return;
    counter->SetReportRateTime(kFpsReportRateTime);
    counter->ReportReady.Add([this](const FpsReport& report) {
        // The casts drop the fraction, so 59.9 is sent as 59. The board is read when the report is
        // ready, not when the handler is added.
        SendPerformance(static_cast<int>(report.AverageFps), static_cast<int>(report.MedianFps), 0, report.SpikesCount,
                        report.Ram, BoardSummary(Facts().BoardEntities()));
    });
}

void AnalyticsService::Send(std::string name, Parameters parameters) {
    _service.SendEvent(std::move(name), std::move(parameters), false);
}

// The difference from Send shows only after initialization. Before it, both just put the event in
// the queue.
void AnalyticsService::SendAtOnce(std::string name, Parameters parameters) {
    _service.SendEvent(std::move(name), std::move(parameters), true);
}

// The default object is static because a reference to it is returned. Callers ask again each time
// instead of keeping the reference, since the scene's facts can come and go.
IAnalyticsFacts& AnalyticsService::Facts() const {
    static IAnalyticsFacts withoutLevel;
    IAnalyticsFacts* facts = _facts.Get();
    return facts ? *facts : withoutLevel;
}

// Only spending is affected: while energy is free, -5 becomes 0, but 5 stays 5.
int AnalyticsService::GetActualEnergyValue(int value) const { return value < 0 && Facts().IsFreeEnergy() ? 0 : value; }

// The three lists run in parallel, so the same position in each describes the same group. Add to
// all of them or to none.
void AnalyticsService::AddGenerators(Parameters& parameters) const {
    auto counts = [](const GameEntity& entity) {
        return entity.View && IsInReach(entity) && std::ranges::count(kGeneratorTypes, entity.Type) > 0;
    };
    std::vector<std::string> ids, types;
    std::vector<int> amounts;
    for (const analytics::Group& group : analytics::Grouped(Facts().BoardEntities(), counts)) {
        ids.emplace_back(_ids->PreprocessEntityID(group.First->Id()));
        types.push_back(ToText(group.First->Type));
        amounts.push_back(group.Count);
    }
    parameters["generators"] = analytics::Listed(ids);
    parameters["generator_type"] = analytics::Listed(types);
    parameters["generators_cnt"] = analytics::Listed(amounts);
}

}  // namespace game
