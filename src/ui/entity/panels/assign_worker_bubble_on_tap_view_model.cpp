#include "ui/entity/panels/assign_worker_bubble_on_tap_view_model.h"

#include "economy/energy/i_energy_service.h"
#include "engine/scene/define_component.h"
#include "save/wallet/i_wallet.h"
#include "simulation/settings/visual_system_settings.h"
#include "ui/entity/bubble_values.h"

DEFINE_COMPONENT(game::AssignWorkerBubbleOnTapViewModel)

using namespace engine;

namespace game {

void AssignWorkerBubbleOnTapViewModel::Construct(IWallet& wallet, IEnergyService& energy,
                                                 const VisualSystemSettings& settings) {
    _wallet = &wallet;
    _energy = &energy;
    _settings = &settings;
}

void AssignWorkerBubbleOnTapViewModel::OfferOneWorker(int freeWorkers) {
    NormalWorkersAvailable = std::min(freeWorkers, 1);
    NormalWorkersRequired = 1;
    HasEnoughNormalWorkers = freeWorkers >= 1;
    SuperWorkersAvailable = 1;
    SuperWorkersRequired = 1;
}

void AssignWorkerBubbleOnTapViewModel::Init() {
    _wallet->OnCurrencyChanged.RemoveAllOf(*this);
    _wallet->OnCurrencyChanged.Add(*this, [this](const std::string&) { ColorPrice(); });
    ColorPrice();
}

void AssignWorkerBubbleOnTapViewModel::ColorPrice() {
    EnergyColor = EnergyPriceColor(*_energy, *_settings, CurrencyCount);
}

void AssignWorkerBubbleOnTapViewModel::OnDestroyed() {
    if (_wallet) _wallet->OnCurrencyChanged.RemoveAllOf(*this);
}

}  // namespace game
