#include "economy/currencies/currency_service.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>

#include "engine/strings/format.h"
#include "features/buildings/i_product_service.h"
#include "save/config/entities/item_configs.h"
#include "save/config/i_config_manager.h"
#include "save/config/meta_config.h"
#include "save/wallet/i_wallet.h"

using namespace engine;

namespace game {
namespace {

constexpr std::string_view kCurrencyIds[] = {
    Constants::kSoftCurrencyId,
    Constants::kHardCurrencyId,
    Constants::kEnergyId,
    Constants::kLiveOpsIslandEnergyId,
    Constants::kWandsId,
    Constants::kPlayerExperienceId,
    Constants::kWeeklyCurrencyId,
    Constants::kZooCurrency,
    Constants::kLotteryTickets,
    Constants::kPelkoShowCurrency,
    Constants::kDovoredoVaruCurrency,
    Constants::kDovoredoVaruFreeSpins,
    Constants::kDovoredoVaruLogs,
    Constants::kUniversalKeys,
};

// These prices apply from three minutes on.
constexpr double kSkipPricePerMinute = 0.59;
constexpr double kSkipBasePrice = 1.7;

}  // namespace

void CurrencyService::LoadConfigs() {
    _toolIds.clear();
    for (const ToolConfig* tool : _configs.Get<ToolConfig>()) _toolIds.push_back(tool->Id);
    _productIds = _products.GetAllIngredients();

    const auto* freeTime = _configs.Get<MetaConfig>(Constants::kProcessCompleteFreeTimeKey);
    if (!freeTime) {
        throw std::out_of_range(Format("The MetaConfig \"{0}\" is missing.", Constants::kProcessCompleteFreeTimeKey));
    }
    ProcessCompleteFreeTime = TimeSpan::FromSeconds(freeTime->GetInt());
    ClearSkipCurrencyOverride();
}

bool CurrencyService::IsCurrency(std::string_view id) { return std::ranges::count(kCurrencyIds, id) > 0; }

bool CurrencyService::IsEnergy(std::string_view id) {
    return id == Constants::kEnergyId || id == Constants::kLiveOpsIslandEnergyId;
}

bool CurrencyService::IsTool(std::string_view id) const { return std::ranges::count(_toolIds, id) > 0; }

bool CurrencyService::IsProduct(std::string_view id) const { return std::ranges::count(_productIds, id) > 0; }

void CurrencyService::AddCurrency(std::string_view id, int amount) { _wallet.AddCurrency(id, amount); }

int CurrencyService::GetProcessCompletePrice(double seconds, bool withModifierOverride) const {
    if (_fixedPrice) return *_fixedPrice;
    int modifier = withModifierOverride ? _priceModifier.value_or(1) : 1;
    // Each minute that has begun counts, and at least one.
    double minutes = std::max(1.0, std::ceil(std::trunc(seconds) / 60));
    double price = minutes <= 2 ? minutes : minutes * kSkipPricePerMinute + kSkipBasePrice;
    return static_cast<int>(std::ceil(price * modifier));
}

}  // namespace game
