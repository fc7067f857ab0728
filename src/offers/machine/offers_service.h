/*
 * Declares the service that holds the state of offers at run time. Configs come in through
 * LoadConfigs, Initialize matches saved records with them, and the public calls then work by offer
 * id. A processor holds the behaviour of one offer, while its record lives in the save section, so
 * the two have to be kept in step. Calls that change an offer mostly end in ProcessOffers, which
 * takes the mode that says why the pass runs.
 */
#pragma once

#include <memory>
#include <set>
#include <string>
#include <string_view>
#include <vector>

#include "engine/collections/ordered_map.h"
#include "engine/container/injected.h"
#include "engine/container/lifecycle.h"
#include "engine/math/vector.h"
#include "engine/time/date_time.h"
#include "framework/disposables/disposable_collection.h"
#include "offers/i_offers_service.h"
#include "offers/offer_popup_show_type.h"
#include "save/config/i_config_requester.h"
#include "save/sections/offers_data.h"

namespace engine {
class Container;
}

namespace game {

class AnalyticsService;
class BaseOfferProcessor;
class GameState;
class ICommandsProcessor;
class IConfigManager;
class IEventRouter;
class IOfferModifier;
class IOfferWindows;
class ITimeService;
class MapLevelService;
class UiWindowBase;
struct OfferCommonConfig;

// Launches offers, moves their records from status to status, and decides when their windows open. offer_steps.cpp has
// what happens in each status.
class OffersService final : public IOffersService, public IConfigRequester, public engine::IDisposable {
public:
    OffersService(engine::Container& container, IConfigManager& configs, OffersDataProvider& section, GameState& state,
                  ICommandsProcessor& commands, IEventRouter& events, ITimeService& time, MapLevelService& mapLevels,
                  AnalyticsService& analytics, engine::Lazy<IOfferWindows> windows,
                  engine::All<IOfferModifier> modifiers);
    ~OffersService() override;

    // Refills _configs, which Initialize and Launch look ids up in.
    void LoadConfigs() override;
    // Restores the saved offers. Called once.
    void Initialize();
    // Ends the window-closed subscription, whose handler points to this service.
    void Dispose() override { _subscriptions.Dispose(); }

    // Does nothing for an unknown id, a completed offer without a processor, or a group tag
    // already in use by another processor.
    void Launch(std::string_view id) override;
    void ProcessOffers(OfferProcessMode mode) override;
    void Stop(std::string_view id) override;
    // Records the purchase, announces it and then ends the offer as Stop does. An id without a
    // processor is ignored.
    void Complete(std::string_view id) override;
    void MarkDeactivated(std::string_view id) override;

    // Takes the offers out of the save by a command, and their processors out of memory. A group
    // tag they held is free again afterwards.
    void RemoveOffers(const std::vector<std::string>& ids);

private:
    using IdSet = std::set<std::string, std::less<>>;

    // Null when the id has no processor, which is also the case for a saved offer before
    // Initialize.
    BaseOfferProcessor* FindProcessor(std::string_view id) const override;
    // Replaces a processor already stored under the same id. Null when none can be made for the
    // config, and then the map is unchanged.
    BaseOfferProcessor* CreateProcessor(const OfferCommonConfig& config);
    // Adds the id to met as it goes, so one set has to be shared by the whole walk over the
    // records.
    bool Restore(const std::shared_ptr<BaseOfferData>& record, IdSet& met);
    bool TryLaunchAwaitingTriggerOffer(BaseOfferProcessor& offer);
    // Expects a processor from _processors and tolerates a record that is already gone from the
    // save.
    void End(BaseOfferProcessor& offer);
    void OnWindowClosed(const UiWindowBase& window);

    // ---- a pass. Each step returns whether it has changed the status.
    bool Step(BaseOfferProcessor& offer, OfferProcessMode mode);
    bool StepAwaitingStart(BaseOfferProcessor& offer, OfferProcessMode mode);
    bool StepAwaitingIsland(BaseOfferProcessor& offer);
    bool StepActive(BaseOfferProcessor& offer, OfferProcessMode mode);
    bool StepRewards(BaseOfferProcessor& offer, OfferProcessMode mode);
    bool StepCooldown(BaseOfferProcessor& offer);
    bool StepLastShow(BaseOfferProcessor& offer);
    bool StepWaitingLastShow(BaseOfferProcessor& offer, OfferProcessMode mode);
    void StepFinished(BaseOfferProcessor& offer);
    void PostProcessOffers();

    void LaunchOrRest(BaseOfferProcessor& offer, bool clearsData);
    void ActivateInternal(BaseOfferProcessor& offer, engine::DateTime expiration);
    void FinishOrRest(BaseOfferProcessor& offer);
    void EnterCooldown(BaseOfferProcessor& offer);
    void SetStatus(BaseOfferProcessor& offer, OfferStatus status);
    void Show(BaseOfferProcessor& offer, OfferPopupShowType why);

    bool RunsHere(const BaseOfferProcessor& offer) const;
    bool HasActiveOfferWithOfferGroup(const std::string& group) const;
    bool CanBeShowedOnFinish(const BaseOfferProcessor& offer) const;

    engine::Container& _container;
    const IConfigManager& _configManager;
    OffersDataProvider& _section;
    GameState& _state;
    ICommandsProcessor& _commands;
    IEventRouter& _events;
    const ITimeService& _time;
    const MapLevelService& _mapLevels;
    AnalyticsService& _analytics;
    engine::Lazy<IOfferWindows> _windows;
    engine::All<IOfferModifier> _modifiers;

    // Points to configs that the config manager owns; the service never deletes them.
    engine::OrderedMap<std::string, const OfferCommonConfig*> _configs;
    // Includes offers that have finished since the game started.
    engine::OrderedMap<std::string, std::unique_ptr<BaseOfferProcessor>> _processors;
    // The set's std::less<> lets a string_view be looked up without building a string.
    IdSet _shownOnRestartOffers;
    // An id leaves when a window of its offer closes without being left behind, or when the offer
    // is removed.
    IdSet _awaitingLastWindowCloseOffers;
    DisposableCollection _subscriptions;
};

}  // namespace game
