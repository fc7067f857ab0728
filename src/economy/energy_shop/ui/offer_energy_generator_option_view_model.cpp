#include "economy/energy_shop/ui/offer_energy_generator_option_view_model.h"

#include "economy/energy_generators/energy_generator_yield.h"
#include "economy/energy_shop/generator_offer.h"
#include "engine/scene/define_component.h"
#include "map/levels/map_level_service.h"
#include "offers/ui/offers_ui_service.h"
#include "save/config/entities/generator_configs.h"
#include "save/config/i_config_manager.h"
#include "save/config/liveops/offer_configs.h"

DEFINE_COMPONENT(game::OfferEnergyGeneratorOptionViewModel)

namespace game {

using namespace engine;

void OfferEnergyGeneratorOptionViewModel::Construct(OffersDataProvider& offers, IConfigManager& configs,
                                                    OffersUIService& ui, MapLevelService& mapLevels) {
    _offers = &offers;
    _configs = &configs;
    _ui = &ui;
    _mapLevels = &mapLevels;
}

void OfferEnergyGeneratorOptionViewModel::UpdateUI() {
    _config = FindGeneratorOffer(*_offers, *_configs, _mapLevels->GetLevelType());
    const auto* generator = _config ? _configs->Get<EnergyGeneratorConfig>(_config->GeneratorId) : nullptr;
    IsActive = generator != nullptr;
    if (!generator) return;
    EnergyPerDay = EnergyPerDayOf(*generator);
    AccessDays = AccessDaysOf(*generator);
}

void OfferEnergyGeneratorOptionViewModel::OnClick() {
    if (!_config) return;
    OnClicked();
    _ui->ShowOnTap(*_config, false);
}

}  // namespace game
