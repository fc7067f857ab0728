/*
 * Declares the view model behind the orders button, with the properties its view binds to.
 * Construct supplies the services, OnStarted subscribes and computes the first state, and
 * OnDestroyed ends the collected subscriptions. In between, events drive the order flags and
 * OnUpdate drives the boost.
 */
#pragma once

#include <string>

#include "engine/binding/property.h"
#include "engine/motion/tween.h"
#include "engine/scene/component.h"
#include "engine/scene/ref.h"
#include "engine/time/time_span.h"
#include "framework/disposables/disposable_collection.h"
#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class Animator;
}

namespace game {

class CharacterProductService;
class CharacterWindows;
class GameState;
class ICharacterOrdersAmountControlService;
class IConfigManager;
class IEventRouter;
class IWallet;
class ProductService;

// The HUD's button that opens the orders. It shows what is most urgent among all neighbours.
class OrdersButtonViewModel final : public ViewModelBehaviour, public engine::IUpdated {
public:
    // The three order flags are exclusive: UpdateOrdersButton sets one of them at most, and all
    // are false when no neighbour has anything to show.
    engine::Property<bool> CanStartOrder{this};
    engine::Property<bool> CanFinishOrder{this};
    engine::Property<bool> OrdersInProcess{this};
    engine::Property<bool> ProductionBoosted{this};
    // Written only while the boost runs. After its end the last value stays, so it means something
    // only while ProductionBoosted is true.
    engine::Property<engine::TimeSpan> BoostTimeLeft{this};

    // Must run before OnStarted, which uses these pointers without a null check. The services are
    // not owned and have to outlive the button.
    void Construct(GameState& state, IConfigManager& configs, IWallet& wallet, IEventRouter& events,
                   CharacterWindows& windows, ProductService& products, CharacterProductService& orders,
                   ICharacterOrdersAmountControlService& amountControl) {
        _state = &state;
        _configs = &configs;
        _wallet = &wallet;
        _events = &events;
        _windows = &windows;
        _products = &products;
        _orders = &orders;
        _amountControl = &amountControl;
    }

    void OrdersButtonClick();
    void UpdateOrdersButton();
    // Called when the booster has flown here.
    void ActivateBoosterVisual();
    void OnUpdate() override;

    BOUND(CanStartOrder, CanFinishOrder, OrdersInProcess, ProductionBoosted, BoostTimeLeft, OrdersButtonClick,
          ActivateBoosterVisual)
    RECORD_FROM(ViewModelBehaviour, OrdersButtonViewModel, manualBoostStateChange, animator, triggerName)

private:
    void OnStarted() override;
    // The subscribed lambdas capture this, so they must not be called once the component is gone.
    void OnDestroyed() override { _subscriptions.Dispose(); }
    // Defined in the .cpp file, so it can be instantiated only there.
    template <class... Events>
    void UpdateAfter();

    bool manualBoostStateChange = false;  // the boost isn't shown before its booster has flown here
    engine::Ref<engine::Animator> animator;
    std::string triggerName;
    GameState* _state = nullptr;
    IConfigManager* _configs = nullptr;
    IWallet* _wallet = nullptr;
    IEventRouter* _events = nullptr;
    CharacterWindows* _windows = nullptr;
    ProductService* _products = nullptr;
    CharacterProductService* _orders = nullptr;
    ICharacterOrdersAmountControlService* _amountControl = nullptr;
    // Holds the tween returned by the last SetTrigger, and is passed back in with the next one.
    engine::Tween _switchOff;
    DisposableCollection _subscriptions;
};

}  // namespace game
