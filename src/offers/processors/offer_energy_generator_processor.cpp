#include "offers/processors/offer_energy_generator_processor.h"

#include <algorithm>
#include <string>

#include "economy/energy/i_energy_generator_service.h"
#include "save/config/i_config_manager.h"

namespace game {

using namespace engine;

bool OfferEnergyGeneratorProcessor::CanBeShowedOnFinish() const {
    return std::ranges::none_of(Config().ConcreteOfferIds, [this](const std::string& id) {
        const auto* variant = _context.Configs.Get<OfferConcreteConfig>(id);
        return variant && variant->BestPrice;
    });
}

void OfferEnergyGeneratorProcessor::HandlePurchaseReject() { _generators.OnOfferRejected(Id()); }

void OfferEnergyGeneratorProcessor::ProcessPurchase(const OfferConcreteConfig& concrete) {
    BaseOfferProcessor::ProcessPurchase(concrete);
    _generators.OnOfferAccepted(!concrete.BestPrice);
    Complete();
}

}  // namespace game
