#pragma once

#include <functional>
#include <string>

#include "engine/motion/tween.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class BounceEffectController;
class ShownWallet;

// The counter of one currency.
class CurrencyViewModel : public ViewModelBehaviour {
public:
    engine::Property<int> Amount{this};
    engine::Property<bool> IsAvailable{this};
    std::string ID;
    // While it is true, the counter doesn't follow the wallet, because coins are flying to it.
    bool IsManual = false;

    // The shown number is accessed through getter and setter; without them it is Amount. Call UpdateValue next.
    void Init(std::string id, ShownWallet& wallet, std::function<int()> getter = {},
              std::function<void(int)> setter = {});
    int Value() const { return _getter ? _getter() : *Amount; }
    void SetManualState(bool isManual) { IsManual = isManual; }
    // Holds the counter until a flight calls Animate, or releases it.
    void HoldForFlight();
    void UpdateValue();
    // Counts to the wallet's amount, then releases the counter. Calls onRise at the beginning if the number rises.
    void Animate(float duration, bool playParticles, std::function<void()> onRise = {});
    void Release();

    BOUND(Amount, IsAvailable, ID, Value)
    RECORD_FROM(ViewModelBehaviour, CurrencyViewModel, _bounceEffectController)

private:
    void Show(int value);

    engine::Ref<BounceEffectController> _bounceEffectController;  // may be absent
    ShownWallet* _wallet = nullptr;
    std::function<int()> _getter;
    std::function<void(int)> _setter;
    engine::Tween _counting;
    bool _isAboutToRise = false;  // true from a payment until the next frame
};

}  // namespace game
