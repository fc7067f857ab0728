#pragma once

#include <memory>
#include <string>
#include <string_view>

#include "engine/container/injected.h"
#include "engine/math/vector.h"
#include "framework/rewards/reward_entry.h"
#include "offers/offer_popup_show_type.h"
#include "save/config/liveops/offer_configs.h"
#include "simulation/rewards/reward_view_type.h"

namespace game {

class AnalyticsService;
class GameState;
class ICommandsProcessor;
class IConfigManager;
class IEventProvider;
class IOffersService;
class ITimeService;
struct BaseOfferData;

// What every processor works with.
struct OfferContext {
    OfferContext(engine::Lazy<IOffersService> offers, IConfigManager& configs, GameState& state,
                 ICommandsProcessor& commands, IEventProvider& events, ITimeService& time, AnalyticsService& analytics)
        : Offers(offers),
          Configs(configs),
          State(state),
          Commands(commands),
          Events(events),
          Time(time),
          Analytics(analytics) {}

    engine::Lazy<IOffersService> Offers;
    const IConfigManager& Configs;
    GameState& State;
    ICommandsProcessor& Commands;
    IEventProvider& Events;
    const ITimeService& Time;
    AnalyticsService& Analytics;
};

struct OfferRuntimeData {
    OfferPopupShowType ShowType = OfferPopupShowType::Initial;  // why its window was queued the last time
};

// One launched offer. It holds the offer's record, knows when the offer may end, and grants what the player takes. A
// new kind of offer derives from OfferProcessor and gets a line in offer_kinds.cpp.
class BaseOfferProcessor {
public:
    BaseOfferProcessor(const OfferCommonConfig& config, OfferContext& context) : _context(context), _config(config) {}
    virtual ~BaseOfferProcessor() = default;

    OfferRuntimeData RuntimeData;
    // The player has taken the offer since the game started.
    bool IsPurchaseInProgress = false;

    const OfferCommonConfig& Config() const { return _config; }
    const std::string& Id() const { return _config.Id; }

    // ---- its record: call one of these two right after Init
    std::shared_ptr<BaseOfferData> CreateData();
    // IsRecordOf must be true for the record.
    void SetData(std::shared_ptr<BaseOfferData> record) { _data = std::move(record); }
    BaseOfferData& Data() const { return *_data; }
    const std::shared_ptr<BaseOfferData>& SharedData() const { return _data; }
    // Called before each launch.
    virtual void ClearData();

    // ---- its life
    virtual void Init() {}
    void RequestStop() { _stopRequested = true; }
    bool CanBeCompleted() const { return !_config.OneTime() || _stopRequested; }
    bool ReadyToFinish() const;
    virtual bool CanBeShowedOnFinish() const { return true; }
    // Called when the player has seen the offer, but closed the game without an answer.
    virtual void HandlePurchaseReject() {}

    // ---- grants
    virtual void ProcessPurchase(const OfferConcreteConfig& concrete);
    // Board items are added to CurrentRewardObject of the offers' service.
    void GiveRewards(const OfferConcreteConfig* concrete, RewardEntries rewards);

    // ---- analytics
    virtual int GetProgress() const { return 0; }
    void SendOfferEvent(std::string_view result, std::string_view purchaseId) const;

protected:
    virtual std::string_view GetOfferPopupName() const = 0;
    virtual game::RewardViewType RewardViewType() const { return game::RewardViewType::UFO; }
    void Complete();

    OfferContext& _context;

private:
    virtual std::shared_ptr<BaseOfferData> NewRecord() const = 0;

    const OfferCommonConfig& _config;
    std::shared_ptr<BaseOfferData> _data;
    bool _stopRequested = false;
};

template <class ConfigType, class DataType>
class OfferProcessor : public BaseOfferProcessor {
public:
    using OwnConfig = ConfigType;
    using OwnData = DataType;

    OfferProcessor(const ConfigType& config, OfferContext& context) : BaseOfferProcessor(config, context) {}

    const ConfigType& Config() const { return static_cast<const ConfigType&>(BaseOfferProcessor::Config()); }
    DataType& Data() const { return static_cast<DataType&>(BaseOfferProcessor::Data()); }

private:
    std::shared_ptr<BaseOfferData> NewRecord() const final { return std::make_shared<DataType>(); }
};

}  // namespace game
