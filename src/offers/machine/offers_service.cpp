/*
 * Turns offer ids into processors, keeps their records in the save, and starts a pass after a
 * launch, a stop, a purchase or the closing of an offer's window. LoadConfigs has to run before
 * Initialize, since a saved record without a known config is erased. A first launch puts a
 * processor into _processors and a new record into ActiveOffers. Stop and Complete meet in End,
 * which moves the record to Rewards, and RemoveOffers drops the processor.
 */
#include "offers/machine/offers_service.h"

#include <algorithm>

#include "engine/container/container.h"
#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/events/catalogue/offer_events.h"
#include "framework/events/catalogue/ui_events.h"
#include "framework/events/i_event_router.h"
#include "liveops/framework/machine/activateable_utils.h"
#include "map/levels/map_level_service.h"
#include "offers/commands/remove_offers_command.h"
#include "offers/i_offer_modifier.h"
#include "offers/i_offer_windows.h"
#include "offers/processors/base_offer_processor.h"
#include "offers/processors/offer_kinds.h"
#include "save/config/i_config_manager.h"
#include "save/config/liveops/offer_configs.h"
#include "services/analytics/analytics_service.h"
#include "simulation/game_state.h"
#include "simulation/time/i_time_service.h"

namespace game {

using namespace engine;

OffersService::OffersService(Container& container, IConfigManager& configs, OffersDataProvider& section,
                             GameState& state, ICommandsProcessor& commands, IEventRouter& events, ITimeService& time,
                             MapLevelService& mapLevels, AnalyticsService& analytics, Lazy<IOfferWindows> windows,
                             All<IOfferModifier> modifiers)
    : _container(container),
      _configManager(configs),
      _section(section),
      _state(state),
      _commands(commands),
      _events(events),
      _time(time),
      _mapLevels(mapLevels),
      _analytics(analytics),
      _windows(windows),
      _modifiers(std::move(modifiers)) {
    // The handler captures this, so the subscription must not outlive the service; Dispose ends it
    // through _subscriptions.
    events.Get<WindowClosedEvent>()
        .Subscribe([this](UiWindowBase& window) { OnWindowClosed(window); })
        .AddTo(_subscriptions);
}

// Defined here because destroying the unique_ptrs in _processors needs the full BaseOfferProcessor
// type, which the header only declares.
OffersService::~OffersService() = default;

void OffersService::LoadConfigs() {
    // Clearing first means that a second load leaves no pointers to configs of the earlier one.
    _configs.Clear();
    for (const OfferCommonConfig* config : _configManager.Get<OfferCommonConfig>()) _configs.TryAdd(config->Id, config);
}

void OffersService::Initialize() {
    auto& records = _section.Data->ActiveOffers;
    IdSet met;
    // Runs from the back, so erasing doesn't shift the records still to be checked, and the last
    // duplicate wins: with ids A, B, A, index 2 is kept and index 0 is dropped.
    for (size_t i = records.size(); i-- > 0;) {
        if (!records[i] || !Restore(records[i], met)) records.erase(records.begin() + i);
    }
}

// The config check comes first because the later checks read the type from it. False tells
// Initialize to erase the record.
bool OffersService::Restore(const std::shared_ptr<BaseOfferData>& record, IdSet& met) {
    const auto* config = _configs.Find(record->ID);
    if (!config) {
        LogError("Offer config with id " + record->ID + " not found, was removed from list");
    } else if (!met.insert(record->ID).second) {
        LogError("Offer " + record->ID + " is a duplicate, removed from list.");
        _analytics.SendOfferEvent(record->ID, ToText((*config)->Type), "remove_duplicate");
    } else if (!IsRecordOf((*config)->Type, *record)) {
        LogError("Offer " + record->ID + " changed its type, removed from list");
    } else if (BaseOfferProcessor* offer = CreateProcessor(**config)) {
        // The processor shares the saved record instead of making a new one, so the offer goes on
        // from its saved status.
        offer->SetData(record);
        return true;
    }
    return false;
}

BaseOfferProcessor* OffersService::FindProcessor(std::string_view id) const {
    const auto* offer = _processors.Find(id);
    return offer ? offer->get() : nullptr;
}

BaseOfferProcessor* OffersService::CreateProcessor(const OfferCommonConfig& config) {
    std::unique_ptr<BaseOfferProcessor> made = MakeOfferProcessor(_container, config);
    if (!made) {
        LogError("Offer processor is null");
        return nullptr;
    }
    // The map owns the processor, and callers get a plain pointer that is valid until
    // RemoveOffers. It is stored before Init, so a lookup by id during Init already finds it.
    BaseOfferProcessor* offer = (_processors[config.Id] = std::move(made)).get();
    offer->Init();
    return offer;
}

void OffersService::Launch(std::string_view id) {
    const auto* known = _configs.Find(id);
    if (!known) return;
    const OfferCommonConfig& config = **known;
    // An offer that already has a processor never gets a second record. It can only run again, and
    // only if it repeats by trigger, its group has no active offer and it is awaiting its trigger.
    if (BaseOfferProcessor* offer = FindProcessor(id)) {
        if (config.RepeatingByTrigger && !HasActiveOfferWithOfferGroup(config.OfferGroup) &&
            TryLaunchAwaitingTriggerOffer(*offer))
            ProcessOffers(OfferProcessMode::Default);
        return;
    }

    // Finished offers count too while their processors are in the map, so one of them still blocks
    // its tag.
    auto sharesTag = [&config](const auto& other) { return other.second->Config().GroupTag == config.GroupTag; };
    if (!config.GroupTag.empty() && std::ranges::any_of(_processors, sharesTag)) return;
    // If the record has no processor, it was saved, and Initialize hasn't run yet.
    if (_section.Data->Find(id) || std::ranges::count(_section.Data->CompletedOffers, id) > 0) return;
    BaseOfferProcessor* offer = CreateProcessor(config);
    // Nothing has been saved at this point, so a failed creation doesn't stop a later launch of
    // the same id.
    if (!offer) return;
    _section.Data->ActiveOffers.push_back(offer->CreateData());
    _state.IsDirty = true;
    ProcessOffers(OfferProcessMode::Default);
}

// False means that no new run began, even if the status has just changed to Finished.
bool OffersService::TryLaunchAwaitingTriggerOffer(BaseOfferProcessor& offer) {
    if (offer.Data().Status != OfferStatus::AwaitingTrigger) return false;
    if (offer.ReadyToFinish()) {
        SetStatus(offer, OfferStatus::Finished);
        return false;
    }
    LaunchOrRest(offer, true);
    return true;
}

void OffersService::Stop(std::string_view id) {
    if (BaseOfferProcessor* offer = FindProcessor(id)) End(*offer);
}

void OffersService::Complete(std::string_view id) {
    BaseOfferProcessor* offer = FindProcessor(id);
    if (!offer) return;
    std::vector<std::string>& taken = _section.Data->PurchasedOffers;
    // An offer can be bought more than once, but its id is listed once.
    if (std::ranges::count(taken, id) == 0) taken.emplace_back(id);
    _events.Trigger<OfferCompleteEvent>(offer->Id());
    // Set before End, because End runs a pass and the processor should already know of the
    // purchase by then.
    offer->IsPurchaseInProgress = true;
    End(*offer);
}

void OffersService::End(BaseOfferProcessor& offer) {
    offer.RequestStop();
    // Only if the save still has the record: no pass would change the status of a removed one, and its group would stay
    // blocked.
    if (_section.Data->Find(offer.Id())) SetStatus(offer, OfferStatus::Rewards);
    ProcessOffers(OfferProcessMode::Default);
}

// Sets a flag in the save and leaves the status alone; no pass is started. Ids without a record or
// a config are ignored.
void OffersService::MarkDeactivated(std::string_view id) {
    std::shared_ptr<BaseOfferData> record = _section.Data->Find(id);
    if (!record || !_configs.Contains(id)) return;
    record->IsDeactivated = true;
    _state.IsDirty = true;
}

void OffersService::OnWindowClosed(const UiWindowBase& window) {
    std::string id(_windows->OfferIdOf(window));
    // An empty id means that the window belongs to no offer, so no pass is needed.
    if (id.empty()) return;
    // A window left behind keeps its offer in the waiting set, but the pass runs in both cases.
    if (!_windows->WasLeftBehind(window)) _awaitingLastWindowCloseOffers.erase(id);
    ProcessOffers(OfferProcessMode::Default);
}

void OffersService::RemoveOffers(const std::vector<std::string>& ids) {
    _commands.Execute(RemoveOffersCommand{ids}).Forget();
    for (const std::string& id : ids) {
        // Destroys the processor, so pointers from FindProcessor for these ids must not be used
        // after this.
        _processors.Remove(id);
        _awaitingLastWindowCloseOffers.erase(id);
    }
}

}  // namespace game
