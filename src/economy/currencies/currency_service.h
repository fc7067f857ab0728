#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "economy/currencies/i_completion_price_overrider.h"
#include "engine/time/time_span.h"
#include "save/config/i_config_requester.h"
#include "save/constants.h"

namespace game {

class IConfigManager;
class IProductService;
class IWallet;

// Knows which ids the wallet contains, and what it costs to finish a timer at once. Overridden prices aren't saved.
class CurrencyService final : public IConfigRequester, public ICompletionPriceOverrider {
public:
    static constexpr const char* DefaultCompleteCurrency = Constants::kHardCurrencyId;

    CurrencyService(IConfigManager& configs, IWallet& wallet, IProductService& products)
        : _configs(configs), _wallet(wallet), _products(products) {}

    void LoadConfigs() override;

    static bool IsCurrency(std::string_view id);
    static bool IsEnergy(std::string_view id);
    bool IsTool(std::string_view id) const;
    bool IsProduct(std::string_view id) const;
    void AddCurrency(std::string_view id, int amount);

    // A timer with this much time left, or less, is finished for free.
    engine::TimeSpan ProcessCompleteFreeTime;
    double ProcessCompleteFreeSeconds() const { return ProcessCompleteFreeTime.TotalSeconds(); }
    // The currency of a price with the modifier. Other prices are in DefaultCompleteCurrency.
    std::string ProcessCompleteCurrency = DefaultCompleteCurrency;
    int GetProcessCompletePrice(double seconds, bool withModifierOverride) const;

    void OverridePrice(int value) override { _fixedPrice = value; }
    void ClearPriceOverride() override { _fixedPrice.reset(); }
    void OverrideSkipCurrency(std::string currencyId) { ProcessCompleteCurrency = std::move(currencyId); }
    void ClearSkipCurrencyOverride() { ProcessCompleteCurrency = DefaultCompleteCurrency; }
    void OverrideCompletionPriceModifier(int modifier) { _priceModifier = modifier; }
    void ClearCompletionPriceModifierOverride() { _priceModifier.reset(); }

private:
    IConfigManager& _configs;
    IWallet& _wallet;
    IProductService& _products;

    std::vector<std::string> _toolIds;
    std::vector<std::string> _productIds;
    std::optional<int> _priceModifier;
    std::optional<int> _fixedPrice;
};

}  // namespace game
