#pragma once

#include "ui/view_models/view_model_behaviour.h"

namespace game {

class IConfigManager;
class MapLevelService;
class OffersDataProvider;
class OffersUIService;
struct OfferEnergyGeneratorConfig;

// The option in the energy window that opens the running offer of a generator.
class OfferEnergyGeneratorOptionViewModel final : public ViewModelBehaviour {
public:
    engine::Property<bool> IsActive{this};
    engine::Property<int> EnergyPerDay{this};
    engine::Property<int> AccessDays{this};
    engine::Event<> OnClicked;

    void Construct(OffersDataProvider& offers, IConfigManager& configs, OffersUIService& ui,
                   MapLevelService& mapLevels);
    void UpdateUI();
    void OnClick();

    BOUND(IsActive, EnergyPerDay, AccessDays, OnClick)
    RECORD_FROM(ViewModelBehaviour, OfferEnergyGeneratorOptionViewModel)

private:
    OffersDataProvider* _offers = nullptr;
    IConfigManager* _configs = nullptr;
    OffersUIService* _ui = nullptr;
    MapLevelService* _mapLevels = nullptr;
    const OfferEnergyGeneratorConfig* _config = nullptr;
};

}  // namespace game
