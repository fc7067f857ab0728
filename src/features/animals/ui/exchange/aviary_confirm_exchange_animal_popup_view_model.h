/*
 * Declares the confirmation window of an animal trade and the item that presents one side of it.
 * The window holds two such items, one for the animal given and one for the animal received. It
 * makes no trade itself; the confirm action passed to Init does. Construct must come before Init,
 * and Init before any button is pressed.
 */
#pragma once

#include <functional>
#include <string>

#include "engine/binding/bound.h"
#include "engine/binding/property.h"
#include "engine/math/color.h"
#include "engine/scene/ref.h"
#include "features/animals/ui/zoo_window_base.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class AnimalsExchangeService;
class AnimalsInfoService;
class IConfigManager;
struct AnimalConfig;
struct VisualSystemSettings;

// One side of a trade.
class ExchangeItemViewModel final : public ViewModelBehaviour {
public:
    engine::Property<std::string> Icon{this};
    engine::Property<int> MinAmount{this}, MaxAmount{this};
    // Tells the view whether to present a range or a single number; SetAmount derives it from the
    // two bounds.
    engine::Property<bool> HasSpread{this};
    engine::Property<engine::Color> Color{this}, AmountColor{this};

    void Construct(const VisualSystemSettings& settings) { _settings = &settings; }

    void SetAnimal(const AnimalConfig& animal);
    void SetAmount(int fewest, int most);

    BOUND(Icon, MinAmount, MaxAmount, HasSpread, Color, AmountColor)
    RECORD_FROM(ViewModelBehaviour, ExchangeItemViewModel)

private:
    const VisualSystemSettings* _settings = nullptr;
};

class AviaryConfirmExchangeAnimalPopupViewModel final : public ZooWindowBase {
public:
    void Construct(const AnimalsInfoService& animals, const AnimalsExchangeService& exchange,
                   const IConfigManager& configs) {
        _animals = &animals;
        _exchange = &exchange;
        _configs = &configs;
    }

    // Closing the window without a confirmation calls the cancel action, which may be empty.
    void Init(const std::string& animalId, const std::string& collectionId, std::function<void()> cancel,
              std::function<void()> confirm);
    // Calls the confirm action without testing it, so Init must be given one that is not empty.
    void ConfirmButtonClick();
    void CancelButtonClick() { Close(); }
    // Overridden so that every way of closing that goes through Close reports the cancellation,
    // not just the cancel button.
    void Close() override;

    BOUND(ConfirmButtonClick, CancelButtonClick)
    RECORD_FROM(ZooWindowBase, AviaryConfirmExchangeAnimalPopupViewModel, _animalToExchangeItem, _animalToReceiveItem)

private:
    engine::Ref<ExchangeItemViewModel> _animalToExchangeItem, _animalToReceiveItem;

    const AnimalsInfoService* _animals = nullptr;
    const AnimalsExchangeService* _exchange = nullptr;
    const IConfigManager* _configs = nullptr;
    // Becomes empty once it has been used or once the trade is confirmed.
    std::function<void()> _cancel;
    std::function<void()> _confirm;
};

}  // namespace game
