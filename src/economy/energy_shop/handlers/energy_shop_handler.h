/*
 * Gives the items of the energy shop a common base and one bundle of services. Buy carries out a
 * purchase and ends in Grant for the energy, UpdateData brings an item up to date, and DataChanged
 * tells listeners about it. Items with saved progress fetch the record of their map through
 * RecordIn.
 */
#pragma once

#include <algorithm>
#include <optional>
#include <string>
#include <vector>

#include "engine/container/injected.h"
#include "engine/events/event.h"
#include "save/config/world/shop_configs.h"
#include "ui/hud/i_ui_animations_manager.h"

namespace game {

class AnalyticsService;
class BonusEnergyDataProvider;
class ICommandsProcessor;
class GameState;
class IConfigManager;
class IEnergyService;
class IEnergyShopProcessor;
class IEventRouter;
class ITimeService;
class IWallet;
class MapLevelService;
class PlayerExperienceService;

// What the handlers use.
struct EnergyShopContext {
    // The services are held by reference and must outlive the context; only Flights is wrapped in
    // Lazy.
    EnergyShopContext(BonusEnergyDataProvider& section, IConfigManager& configs, ITimeService& time, IWallet& wallet,
                      IEnergyService& energy, PlayerExperienceService& experience, MapLevelService& mapLevels,
                      ICommandsProcessor& commands, IEventRouter& events, AnalyticsService& analytics, GameState& state,
                      engine::Lazy<IUIAnimationsManager> flights)
        : Section(section),
          Configs(configs),
          Time(time),
          Wallet(wallet),
          Energy(energy),
          Experience(experience),
          MapLevels(mapLevels),
          Commands(commands),
          Events(events),
          Analytics(analytics),
          State(state),
          Flights(flights) {}

    BonusEnergyDataProvider& Section;
    IConfigManager& Configs;
    ITimeService& Time;
    IWallet& Wallet;
    IEnergyService& Energy;
    PlayerExperienceService& Experience;
    MapLevelService& MapLevels;
    ICommandsProcessor& Commands;
    IEventRouter& Events;
    AnalyticsService& Analytics;
    GameState& State;
    engine::Lazy<IUIAnimationsManager> Flights;
};

// One kind of item of the energy shop.
class EnergyShopHandler {
public:
    // The processor builds its handlers while it is itself under construction, so it may only be
    // stored here, not used.
    EnergyShopHandler(EnergyShopContext& context, IEnergyShopProcessor& processor, const EnergyShopConfig& config,
                      EnergyShopSlot slot);
    virtual ~EnergyShopHandler() = default;

    engine::Event<> DataChanged;

    bool IsEnabledOnMap() const { return _isEnabledOnMap; }
    virtual bool IsAvailable() const { return true; }
    // What "forced" means is up to the item: the ad then checks again even if it is available,
    // while the free bundle ignores it.
    virtual void UpdateData(bool forced) = 0;
    // The energy flies from "source" to its counter.
    virtual void Buy(FlightPoint source) = 0;

protected:
    static constexpr char kAnalyticsSource[] = "bonus_energy_popup";

    // Call this last in a purchase, because it saves the game.
    void Grant(int amount, std::string itemId, std::string action, FlightPoint source);

    // This map's record, which is created if it is missing. Don't keep the reference, because the list may grow.
    template <class Part, class Record>
    Record& RecordIn(std::optional<Part>& part, std::vector<Record> Part::* list) const {
        // Creates the missing part too, so even a mere read can add to the save. That works in a
        // const method because the save is reached through a reference.
        std::vector<Record>& records = (part ? *part : part.emplace()).*list;
        auto found = std::ranges::find(records, _config.MapID, &Record::MapLevelType);
        if (found != records.end()) return *found;
        // Only the map is set, all else keeps its defaults. The next call for the same map finds
        // this record.
        records.emplace_back().MapLevelType = _config.MapID;
        return records.back();
    }

    EnergyShopContext& _context;
    IEnergyShopProcessor& _processor;
    const EnergyShopConfig& _config;

private:
    // Read from the config once, in the constructor, and fixed from then on.
    bool _isEnabledOnMap;
};

}  // namespace game
