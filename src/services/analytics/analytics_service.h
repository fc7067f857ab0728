/*
 * Declares the game's analytics events as functions with plain parameters, so that features don't
 * build parameter lists themselves. Ids and texts are passed as views and lists as spans, which
 * callers lend for the length of the call. Behind these functions, the private ones take an
 * event's name with an ordered map of JSON values. What depends on the game's scene is reached
 * through handles, because this service can exist without that scene.
 */
#pragma once

#include <memory>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/container/injected.h"
#include "engine/math/vector.h"
#include "engine/time/date_time.h"
#include "framework/disposables/disposable_collection.h"
#include "framework/rewards/reward_entry.h"
#include "save/config/i_config_requester.h"
#include "services/analytics/currency_event_data.h"
#include "simulation/entities/entity_ptr.h"

namespace engine {
class Json;
// Declaring the template is enough for the Parameters alias; code that builds such a map needs the
// full header.
template <class Key, class Value>
class OrderedMap;
}  // namespace engine

namespace game {

class AnalyticsIds;
class ApplicationEntry;
class CurrencyCounters;
class IAnalyticsFacts;
class IAnalyticsService;
class IAnalyticsServiceLoader;
class IConfigManager;
class IEventRouter;
class IFpsCounter;
class IOnlineStatus;
class IStartUpAnalytics;
class MapLevelDataProvider;
class PlayerDataProvider;
struct EntityChainConfig;
// A scoped enum declared like this has int as its underlying type, so it can be passed by value
// without its list of values. The full definition must keep that type.
enum class DecorationTag;
enum class OfferPopupShowType;

// All analytics events of the game are sent through this class. There is a function for each event, with simple
// parameters, and none of them waits. Each group of events has its own source file in game/.
class AnalyticsService final : public IConfigRequester {
public:
    using Text = std::string_view;
    using Ids = std::span<const std::string>;
    using Amounts = std::span<const int>;
    using Rewards = std::span<const RewardEntry>;
    using Date = engine::DateTime;
    // Not the AdsType of the dummy ads service: the values have the same names, but the two types
    // don't convert into each other.
    enum class AdType { Interstitial, Rewarded };

    // The services come as references and are not owned, so they must outlive this object.
    AnalyticsService(IAnalyticsService& service, IAnalyticsServiceLoader& loader, PlayerDataProvider& player,
                     CurrencyCounters& counters, IStartUpAnalytics& startUp, IConfigManager& configs,
                     IOnlineStatus& onlineStatus, IEventRouter& events, MapLevelDataProvider& mapLevel,
                     engine::Lazy<ApplicationEntry> appEntry, engine::InScene<IAnalyticsFacts> facts,
                     engine::InScene<IFpsCounter> fpsCounter);
    // Needs its body in a source file: _ids points to AnalyticsIds, which is incomplete here, and
    // a unique_ptr can delete only a complete type.
    ~AnalyticsService() override;

    void Init();
    void LoadConfigs() override;
    // From now on, every change of the wallet is added to the player's counters for earned and spent currencies.
    void SetCurrencies();

    // ---- economy
    void SendCurrency(Text currencyId, int amount, const CurrencyEventData& data);
    // For several entries that share one set of event data.
    void SendCurrency(Rewards entries, const CurrencyEventData& data);
    // An id and its amount have the same position in the two lists, as in the other functions that
    // take such pairs.
    void SendCurrency(Ids ids, Amounts amounts, const CurrencyEventData& data);
    void SendHelpItemEvent(Text helpItemId, int value, Text result, Text targetItemId, int resultAmount);

    // ---- board
    void EntitiesCreatedHandler(const Entities& entities, Text action, Text source);
    // For callers that have just an id and a number. There are no entities to look at, so the
    // caller also says whether they are active.
    void EntitiesCreatedHandler(Text entityId, int amount, bool isActive, Text action, Text source);
    // Unlike creation, removal takes no source.
    void EntitiesRemovedHandler(const Entities& entities, Text action);
    void EntitiesRemovedHandler(Text entityId, int amount, bool isActive, Text action);
    void SendItemFlow(Text itemId, int value, Text action, bool isActivated, Text source);
    void SendItemChain(Text itemId, const EntityChainConfig& chain);
    void SendCrystalUse(Text itemId);
    void SendRemovingMode(bool isOn, int removedCount);
    void SendBoosterEvent(Text boosterId, Text category, Text itemId, Text action, Text boosterType);
    // Gathers the parameters of SendGeneratorUse, so that callers set them by name; in a long
    // argument list, neighbours of the same type could be swapped unnoticed. What is left out
    // stays empty or 0. The views and spans own nothing, so their texts and lists must live until
    // the call returns.
    struct GeneratorUse {
        Text GeneratorId;
        Text GeneratorType;
        Text AreaId;
        int Charges = 0;
        int UsedCharge = 0;
        int EnergyCost = 0;
        // Paired by position with ToolAmounts; both are empty by default.
        Ids ToolIds = {};
        Amounts ToolAmounts = {};
        int TimeCost = 0;
        Text UseType;
        Text WorkersUsed;
        // A text, like WorkersUsed, so a caller with a number formats it first and keeps that
        // string alive until the event is sent.
        Text WorkersCount;
        float TimeLeft = 0;
    };
    void SendGeneratorUse(const GeneratorUse& use);
    void SendMapMigration(Text entityId, engine::Vector2Int cell, Text migrationType, Text strategy, Text message);

    // ---- buildings and features
    void SendOrders(Text orderType, Text action, Ids goalIds, Amounts goalAmounts, Ids rewardIds, Amounts rewardAmounts,
                    Text questId, Text questType);
    void SendManufacturingEvent(Text action, Text houseId, Text goodsId, int seconds, Ids ingredientIds,
                                Amounts ingredientAmounts, int boxCount, int freeBoxCount, Rewards rewards);
    void SendBuildingBuilt(Text entityId, Text entityType);
    void SendBuildingUpgrade(Text entityId, Text upgradeType, int level, Ids priceIds, Amounts priceAmounts);
    // The item may be missing: pass nullopt then, not an empty text.
    void SendDecorationAction(Text action, DecorationTag tag, std::optional<Text> itemId);
    void SendExchangeAnimalEvent(Text givenAnimalId, Text receivedCollectionId);
    void SendTotemActionEvent(Text action, Rewards items, Date launchDate);
    void SendFloatingGift(bool hasAppeared, bool isAd, Text rewardId, Text chainId);
    void SendMapAction(Text action, Text currentLevelId, Text destinationLevelId);
    void SendAreaUnlock(Text areaId, Text levelId, int wandPrice, int hardPrice, Ids resourceIds,
                        Amounts resourceAmounts, int cellCount);

    // ---- progression
    void SendLevelUp(int level);
    // AnalyticsExtensions::GetQuestTypeValue makes texts for quest types, such as
    // quest_daily_rewards for QuestType::Daily.
    void SendQuestEvent(Text questId, Text questType, Text action, int day, Ids rewardIds, Amounts rewardAmounts);
    void SendIslandQuestEvent(Text questId, Text action, Ids rewardIds, Amounts rewardAmounts, Date launchDate);
    void SendBattlePassEvent(Text battlePassId, Text result, int secondsLeft, Text pointsSource, int pointsChange,
                             int level, Date launchDate);

    // ---- live ops and offers
    void SendLiveOpsEvent(Text id, Text result, Text source, int secondsLeft, Date launchDate);
    // Adds a trigger and a level before the date. With only one of the two the call doesn't
    // compile, so it can't fall back to the shorter form by mistake.
    void SendLiveOpsEvent(Text id, Text result, Text source, int secondsLeft, Text trigger, int level, Date launchDate);
    void SendLiveOpsPointsEvent(Text id, Text result, Text source, int secondsLeft, int points, Text trigger, int level,
                                Date launchDate);
    // For a single reward; the overload below takes lists of ids and amounts.
    void SendLiveOpsRewardEvent(Text id, Text result, Text source, int secondsLeft, Text rewardId, int rewardAmount,
                                Text trigger, int level, Date launchDate);
    void SendLiveOpsRewardEvent(Text id, Text result, Text source, int secondsLeft, Ids rewardIds,
                                Amounts rewardAmounts, Text trigger, int level, Date launchDate);
    // The counts are texts too, so a caller with numbers has to keep the formatted strings until
    // SendLotteryEvent returns.
    struct LotterySpin {
        Text RewardId;
        Text RewardCount;
        Text RewardType;
        Text TotalSegments;
        Text LeftSegments;
    };
    // Without a spin the argument is nullopt, which differs from a spin whose fields are empty.
    void SendLotteryEvent(Text action, int secondsLeft, int tokensLeft, int spinCount, Date launchDate, int wheelId,
                          const std::optional<LotterySpin>& spin = std::nullopt);
    void SendTwistedParkAction(Ids areaIds, Text action, int healedCount, int healedCurrent, int generatorsCount,
                               Date launchDate);
    // Mind the order: fuel, path number, total points, points and seconds are five ints in a row,
    // and a swap compiles.
    void SendPelkoShowAction(Text action, Text itemId, int fuel, int pathNumber, int pathPointsTotal, int pathPoints,
                             int secondsLeft, Text eventId, Date launchDate);
    // The defaults describe a spin that is neither free nor automatic, with a multiplier of 1, so
    // callers set only what differs. Slots is borrowed, as in the other structs here.
    struct LuckSpin {
        Ids Slots;
        bool IsFree = false;
        bool IsAuto = false;
        int Multiplier = 1;
    };
    void SendDovoredoVaruAction(Text action, int bestScore, int level, Rewards rewards, Date launchDate,
                                const std::optional<LuckSpin>& spin = std::nullopt);
    void SendDovoredoVaruCurrencyChanged(Text currencyName, int delta, Date launchDate);
    void SendEntityOfferEvent(Text offerId, Text offerType, Text action, Ids rewardIds, Amounts rewardAmounts);
    void SendOfferEvent(Text offerId, Text offerType, Text result);
    // The seconds are a float here, while the live ops events take whole seconds.
    void SendOfferEvent(Text offerId, Text offerType, Ids triggerIds, Text result, Text purchaseId, float secondsLeft,
                        OfferPopupShowType showType, int contentValue);

    // ---- the application
    void SendLoading(int index, Text name, Text description);
    void SendTutorial(Text tutorialId, Text step);
    void SendError(Text type, Text place, Text details);
    void SendPerformance(int averageFps, int medianFps, int averagePing, int spikes, int memory, Text board);
    void SendAbGroupAction(Text action, Text test, Text group);
    void SendRateUs(Text reason, int rate);
    // First of the three events of an ad. The rewarded provider sends it for every request, with
    // success or not_available.
    void SendVideoAdAvailable(AdType type, Text placement, Text result);
    // Sent when the ad appears, with start, or when it can't be displayed, with fail.
    void SendVideoAdStart(AdType type, Text placement, Text result);
    // Sent when the ad has closed, with clicked, watched or canceled.
    void SendVideoAdWatch(AdType type, Text placement, Text result);

private:
    using Parameters = engine::OrderedMap<std::string, engine::Json>;

    // Takes the map by value, so a function that has just built one can move it in.
    void Send(std::string name, Parameters parameters);
    void SendAtOnce(std::string name, Parameters parameters);
    // SendCurrency calls these.
    void SendSoftCurrency(Text itemId, int value, Text category, Text screen);
    void SendHardCurrency(Text itemId, int value, Text category, Text screen);
    void SendWandsCurrency(Text itemId, int value, Text category, Text screen);
    void SendEnergyCurrency(Text itemId, int value, Text category, Text screen);
    void SendZooCurrency(Text itemId, int value, Text category, Text screen);
    // The category comes before the item here, the reverse of the functions above. Both are texts,
    // so the compiler doesn't notice a swap.
    void SendIslandEnergyEvent(Text category, Text itemId, int value);
    // Takes all entries in one call, where the functions above take one item and its value.
    void SendToolsCurrency(Rewards entries, const CurrencyEventData& data);
    // Has the parameters of the functions for single currencies, with the event's name in front.
    void SendCurrencyEvent(std::string name, Text itemId, int value, Text category, Text screen);

    // Has the parameters of the three public video ad functions, with the event's name in front.
    void SendVideoAd(std::string name, AdType type, Text placement, Text result);
    void GameStartedHandler();
    // Without the game's scene, it returns neutral values.
    IAnalyticsFacts& Facts() const;
    int GetActualEnergyValue(int value) const;
    // Writes into the caller's map and leaves this object unchanged.
    void AddGenerators(Parameters& parameters) const;

    IAnalyticsService& _service;
    IAnalyticsServiceLoader& _loader;
    PlayerDataProvider& _playerDataProvider;
    CurrencyCounters& _counters;
    IStartUpAnalytics& _startUpAnalytics;
    IConfigManager& _configManager;
    IOnlineStatus& _onlineStatus;
    IEventRouter& _eventRouter;
    MapLevelDataProvider& _mapLevelDataProvider;
    // Lazy, so that ApplicationEntry isn't needed yet when this object is constructed.
    engine::Lazy<ApplicationEntry> _appEntry;
    // May have nothing behind it, so it is read through Facts(), which copes with a missing scene.
    engine::InScene<IAnalyticsFacts> _facts;
    engine::InScene<IFpsCounter> _fpsCounter;
    std::unique_ptr<AnalyticsIds> _ids;
    // Declared last and so destroyed first, while the members above still exist.
    DisposableCollection _disposables;
};

}  // namespace game
