#include "features/buildings/characters/character_product_service.h"

#include <algorithm>
#include <stdexcept>

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "features/buildings/characters/control/character_orders_chances_control_service.h"
#include "features/buildings/characters/order_phase.h"
#include "framework/events/catalogue/building_events.h"
#include "framework/events/catalogue/player_events.h"
#include "framework/events/i_event_router.h"
#include "save/config/entities/character_configs.h"
#include "save/config/entities/collection_configs.h"
#include "save/config/entities/item_configs.h"
#include "save/config/i_config_manager.h"
#include "save/constants.h"
#include "save/entities/entity_dirty_collection.h"
#include "save/sections/character_production_data.h"
#include "save/sections/map_level_data_provider.h"
#include "save/wallet/i_wallet.h"
#include "services/analytics/analytics_service.h"
#include "services/analytics/currency_event_data.h"
#include "simulation/components/building_components.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "simulation/entities/i_entity_creator.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_calls.h"
#include "simulation/time/i_time_service.h"

namespace game {

using namespace engine;

CharacterProductService::CharacterProductService(IConfigManager& configs, GameState& state, IEntityCreator& creator,
                                                 IWallet& wallet, ITimeService& time, MapLevelDataProvider& mapLevel,
                                                 CharacterProductionDataProvider& production,
                                                 ICharacterOrdersChancesControlService& chances,
                                                 AnalyticsService& analytics, IEventRouter& events)
    : _configs(configs),
      _state(state),
      _creator(creator),
      _wallet(wallet),
      _time(time),
      _mapLevel(mapLevel),
      _production(production),
      _chances(chances),
      _analytics(analytics),
      _events(events) {
    events.Get<CharacterCooldownFinishedEvent>()
        .Subscribe([this](const EntityPtr& character) { ChooseOrder(character); })
        .AddTo(_subscriptions);
    events.Get<PlayerLevelChangedEvent>().Subscribe([this](int level) { AdjustRests(level); }).AddTo(_subscriptions);
}

void CharacterProductService::LoadConfigs() {
    _levels.clear();
    for (const ProductByLevelConfig* row : _configs.Get<ProductByLevelConfig>()) {
        auto earlier = std::ranges::find(_levels, row->Level, &ProductByLevelConfig::Level);
        (earlier == _levels.end() ? _levels.emplace_back() : *earlier) = row;
    }
}

const ProductByLevelConfig* CharacterProductService::RowOf(int level) const {
    if (_levels.empty()) return nullptr;
    auto found = std::ranges::find(_levels, level, &ProductByLevelConfig::Level);
    return found == _levels.end() ? _levels.back() : *found;
}

// ---- orders

std::vector<WeightedItem> CharacterProductService::FreeOrders() const {
    const int level = _mapLevel.Data->Level;
    const ProductByLevelConfig* row = RowOf(level);
    const Entities characters = CharactersOf(_state);
    auto orderOf = [](const EntityPtr& character) { return character->Get<CharacterComponent>().Product; };

    std::vector<WeightedItem> orders;
    for (size_t i = 0; row && i < row->ProductIDs.size(); ++i) {
        const auto* order = _configs.Get<ProductConfig>(row->ProductIDs[i]);
        if (!order || level < order->MinPlayerLevel || std::ranges::count(characters, order->Id, orderOf) > 0) continue;
        orders.push_back({row->ProductWeights.at(i), order->Id});
    }
    return orders;
}

void CharacterProductService::ChooseOrder(const EntityPtr& character) {
    const std::vector<WeightedItem> orders = FreeOrders();
    if (orders.empty()) return;
    auto weightOf = [this](const WeightedItem& order) { return _chances.GetWeightByStock(order); };
    std::vector<std::string> weights;
    for (const WeightedItem& order : orders) weights.push_back(Format("{0}:{1}", order.Id, weightOf(order)));
    LogInfo("Product weights: " + Join(weights, " "));

    const WeightedItem* picked = PickByWeight(orders, weightOf);
    if (!picked) return;
    LogInfo(Format("Product selected: {0}:{1}", picked->Id, picked->Weight));
    character->Get<CharacterComponent>().Product = picked->Id;
    _events.Trigger<CharacterProductSelectedEvent>(character);
    ReportOrder(picked->Id);
}

void CharacterProductService::ReportOrder(const std::string& orderId) {
    const ProductConfig& order = *_configs.Get<ProductConfig>(orderId);
    const auto* parcel = _configs.Get<FixedCollectionConfig>(order.ProductID);
    if (!parcel)
        return LogError(Format("The order {0} has no FixedCollectionConfig \"{1}\"", orderId, order.ProductID));
    _analytics.SendOrders("recipe", "receive", order.ResourceIDs, order.ResourceValues, parcel->ResourceIDs,
                          parcel->ResourceValues, {}, {});
}

// ---- the rest between two orders

int CharacterProductService::GetCharacterCooldown() const { return GetCharacterCooldown(_mapLevel.Data->Level); }

int CharacterProductService::GetCharacterCooldown(int level) const {
    const ProductByLevelConfig* row = RowOf(level);
    return row ? row->CharacterCooldown : 0;
}

void CharacterProductService::AdjustRests(int newLevel) {
    const auto change = static_cast<float>(GetCharacterCooldown(newLevel) - GetCharacterCooldown(newLevel - 1));
    for (const EntityPtr& character : CharactersOf(_state)) {
        if (PhaseOf(*character) == OrderPhase::Resting) {
            auto& timer = character->Get<IUpdatableEntity>();
            timer.TotalTime += change;
            timer.TimeLeft += change;
            _state.DirtyStates.Add(character, EntityDirtyState::Update);
        }
        _creator.UpdateComponents(*character);
        RefreshVisual(*character);
    }
}

// ---- the boost

void CharacterProductService::BoostProduction(int duration) {
    DateTime& end = _production.Data.GetOrCreate().BoostedProductionFinishTime;
    end = std::max(end, _time.Current()) + TimeSpan::FromSeconds(duration);
}

bool CharacterProductService::IsBoostedProduction() const { return BoostProductionFinishTime() > _time.Current(); }

DateTime CharacterProductService::BoostProductionFinishTime() const {
    return _production.Data ? _production.Data->BoostedProductionFinishTime : DateTime();
}

TimeSpan CharacterProductService::BoostProductionTimeLeft() const {
    return std::max(BoostProductionFinishTime() - _time.Current(), TimeSpan());
}

// ---- missing ingredients

RewardEntry CharacterProductService::GetIngredientsPrice(const RewardEntries& ingredients) const {
    if (_overridePrice) return *_overridePrice;
    if (ingredients.empty()) return {};
    RewardEntry price(Constants::kHardCurrencyId, 0);
    for (const RewardEntry& ingredient : ingredients) {
        const auto* config = _configs.Get<AutoCollectableConfig>(ingredient.ResourceID);
        if (!config)
            throw std::invalid_argument(Format("\"{0}\" is no ingredient, and has no price.", ingredient.ResourceID));
        price.Amount += config->PriceHard * ingredient.Amount;
    }
    return price;
}

void CharacterProductService::BuyIngredients(const RewardEntries& ingredients, const std::string& itemId) {
    const RewardEntry price = GetIngredientsPrice(ingredients);
    if (ingredients.empty() || !_wallet.HasEnough(price.ResourceID, price.Amount)) return;

    CurrencyEventData report{
        .IsAdded = false, .ItemId = itemId, .Action = "buy_order_ingredients", .Source = "character_orders_popup"};
    if (price.Amount > 0) _wallet.RemoveCurrency(price.ResourceID, price.Amount);
    _analytics.SendCurrency(price.ResourceID, price.Amount, report);
    report.IsAdded = true;
    for (const RewardEntry& ingredient : ingredients) {
        _wallet.AddCurrency(ingredient.ResourceID, ingredient.Amount);
        _analytics.SendCurrency(ingredient.ResourceID, ingredient.Amount, report);
    }
    _state.IsDirty = true;
}

}  // namespace game
