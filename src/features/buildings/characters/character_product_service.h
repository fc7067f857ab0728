#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/time/date_time.h"
#include "engine/time/time_span.h"
#include "features/buildings/characters/i_ingredients_price_overrider.h"
#include "features/buildings/i_character_product_service.h"
#include "framework/disposables/disposable_collection.h"
#include "framework/rewards/reward_entry.h"
#include "framework/utils/random_choice.h"
#include "save/config/i_config_requester.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class AnalyticsService;
class CharacterProductionDataProvider;
class GameState;
class ICharacterOrdersChancesControlService;
class IConfigManager;
class IEntityCreator;
class IEventRouter;
class ITimeService;
class IWallet;
class MapLevelDataProvider;
struct ProductByLevelConfig;

// Chooses the next order and the rest for each character, sells ingredients, and knows how long production is boosted.
class CharacterProductService final : public ICharacterProductService,
                                      public IConfigRequester,
                                      public IIngredientsPriceOverrider {
public:
    static constexpr int BoostedProductCount = 2;

    CharacterProductService(IConfigManager& configs, GameState& state, IEntityCreator& creator, IWallet& wallet,
                            ITimeService& time, MapLevelDataProvider& mapLevel,
                            CharacterProductionDataProvider& production, ICharacterOrdersChancesControlService& chances,
                            AnalyticsService& analytics, IEventRouter& events);

    void LoadConfigs() override;

    int GetCharacterCooldown() const override;
    int GetCharacterCooldown(int level) const;

    // ---- the boost

    void BoostProduction(int duration) override;
    bool IsBoostedProduction() const override;
    engine::DateTime BoostProductionFinishTime() const;
    engine::TimeSpan BoostProductionTimeLeft() const;
    // How many products an order gives if it is started now.
    int ProductCount() const { return IsBoostedProduction() ? BoostedProductCount : 1; }

    // ---- missing ingredients

    // Without missing ingredients, the price has no currency.
    RewardEntry GetIngredientsPrice(const RewardEntries& ingredients) const;
    // Does nothing when the player can't pay. itemId tells what the ingredients are for.
    void BuyIngredients(const RewardEntries& ingredients, const std::string& itemId);
    void OverridePrice(std::string currencyId, int value) override {
        _overridePrice.emplace(std::move(currencyId), value);
    }
    void ClearPriceOverride() override { _overridePrice.reset(); }

private:
    // A level without a row uses the last row. Null when there are no rows.
    const ProductByLevelConfig* RowOf(int level) const;
    std::vector<WeightedItem> FreeOrders() const;
    void ChooseOrder(const EntityPtr& character);
    void ReportOrder(const std::string& orderId);
    void AdjustRests(int newLevel);

    IConfigManager& _configs;
    GameState& _state;
    IEntityCreator& _creator;
    IWallet& _wallet;
    ITimeService& _time;
    MapLevelDataProvider& _mapLevel;
    CharacterProductionDataProvider& _production;
    ICharacterOrdersChancesControlService& _chances;
    AnalyticsService& _analytics;
    IEventRouter& _events;
    std::vector<const ProductByLevelConfig*> _levels;
    std::optional<RewardEntry> _overridePrice;
    DisposableCollection _subscriptions;
};

}  // namespace game
