/*
 * Holds what the energy offer binds to: rows of resources, a price and its colour. Construct has
 * to run before Init, which dereferences the services. A press goes from CreateButtonClick to the
 * CreateButtonClicked event, so the bubble itself makes and pays for nothing.
 */
#pragma once

#include <string>

#include "engine/binding/observable_list.h"
#include "engine/binding/property.h"
#include "engine/events/event.h"
#include "engine/math/color.h"
#include "framework/rewards/reward_entry.h"
#include "ui/view_models/view_model.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class IConfigManager;
class IEnergyService;
class IWallet;
struct VisualSystemSettings;

// One row of the offer: an icon path and an amount as text, such as "x3" for 3.
class HouseCreateResourcesBubbleOnTapItemViewModel : public ViewModel {
public:
    engine::Property<std::string> ResourceIcon{this};
    engine::Property<std::string> ResourceAmountText{this};

    BOUND(ResourceIcon, ResourceAmountText)
    RECORD_FROM(ViewModel, HouseCreateResourcesBubbleOnTapItemViewModel)
};

// Offers things that the house makes for energy.
class HouseCreateResourcesBubbleOnTapViewModel : public ViewModelBehaviour {
public:
    engine::ObservableList<HouseCreateResourcesBubbleOnTapItemViewModel> Items;
    // The price in energy. ColorPrice passes it on to choose EnergyColor, so a new price needs a
    // new colour as well.
    engine::Property<int> CurrencyCount{this};
    engine::Property<engine::Color> EnergyColor{this};
    engine::Event<> CreateButtonClicked;

    // Only the addresses are kept, so the services have to outlive the bubble.
    void Construct(IConfigManager& configs, IWallet& wallet, IEnergyService& energy,
                   const VisualSystemSettings& settings) {
        _configs = &configs;
        _wallet = &wallet;
        _energy = &energy;
        _settings = &settings;
    }

    void Init(const RewardEntries& resources, int currencyAmount);
    void CreateButtonClick() { CreateButtonClicked(); }

    BOUND(Items, CurrencyCount, EnergyColor, CreateButtonClick)
    RECORD_FROM(ViewModelBehaviour, HouseCreateResourcesBubbleOnTapViewModel)

private:
    // Takes the id of the currency that changed, and ignores all but energy.
    void ColorPrice(const std::string& changedCurrency);

    // Null until Construct has run, like the three below.
    IConfigManager* _configs = nullptr;
    IWallet* _wallet = nullptr;
    IEnergyService* _energy = nullptr;
    const VisualSystemSettings* _settings = nullptr;
};

}  // namespace game
