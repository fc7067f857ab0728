#include "offers/processors/double_offer_processor.h"

#include <algorithm>
#include <vector>

#include "economy/currencies/currency_service.h"
#include "framework/rewards/reward_entry.h"
#include "save/config/i_config_manager.h"

namespace game {

using namespace engine;

void DoubleOfferProcessor::ClearData() {
    BaseOfferProcessor::ClearData();
    Data().BoughtIndexes.clear();
}

bool DoubleOfferProcessor::CanBeShowedOnFinish() const {
    return AreAllButLastTaken() && !IsTaken(Config().ConcreteOfferIds.back());
}

void DoubleOfferProcessor::ProcessPurchase(const OfferConcreteConfig& concrete) {
    Data().BoughtIndexes.push_back(concrete.Id);
    BaseOfferProcessor::ProcessPurchase(concrete);
}

bool DoubleOfferProcessor::IsTaken(std::string_view concreteId) const {
    return std::ranges::count(Data().BoughtIndexes, concreteId) > 0;
}

bool DoubleOfferProcessor::AreAllButLastTaken() const {
    const std::vector<std::string>& parts = Config().ConcreteOfferIds;
    return !parts.empty() &&
           std::all_of(parts.begin(), parts.end() - 1, [this](const auto& id) { return IsTaken(id); });
}

const OfferConcreteConfig* DoubleOfferProcessor::FindFreePart() const {
    for (const std::string& id : Config().ConcreteOfferIds) {
        const auto* part = _context.Configs.Get<OfferConcreteConfig>(id);
        if (part && part->ProductId.empty()) return part;
    }
    return nullptr;
}

void DoubleOfferProcessor::ClaimUncollectedRewards(const CurrencyCallback& onCurrency,
                                                   const OfferConcreteConfig* shown) {
    constexpr int kIcons = 5;
    const OfferConcreteConfig* part = FindFreePart();
    if (!part || !AreAllButLastTaken() || IsTaken(part->Id)) return;
    if (shown && shown->Id == part->Id) part = shown;
    Data().BoughtIndexes.push_back(part->Id);
    RewardEntries rewards = CombineResources(part->ContentIds, part->ContentAmount);
    for (const RewardEntry& reward : rewards) {
        if (onCurrency && CurrencyService::IsCurrency(reward.ResourceID))
            onCurrency(part->PlacementId, reward.ResourceID, kIcons);
    }
    GiveRewards(part, std::move(rewards));
}

}  // namespace game
