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
    // It doesn't follow the wallet: the coins are still in the air.
    bool IsManual = false;

    // Getter and setter reach the shown number; without them that is Amount. UpdateValue comes next.
    void Init(std::string id, ShownWallet& wallet, std::function<int()> getter = {},
              std::function<void(int)> setter = {});
    int Value() const { return _getter ? _getter() : *Amount; }
    void SetManualState(bool isManual) { IsManual = isManual; }
    // Manual until a flight animates or releases it.
    void HoldForFlight();
    void UpdateValue();
    // Counts up to the wallet's amount, then releases. Calls when that begins, if it is upwards.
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
    bool _isAboutToRise = false;  // from the payment to the next frame
};

}  // namespace game
