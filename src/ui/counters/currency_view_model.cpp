#include "ui/counters/currency_view_model.h"

#include <utility>

#include "engine/scene/define_component.h"
#include "ui/counters/shown_wallet.h"
#include "ui/effects/bounce_effect_controller.h"

DEFINE_COMPONENT(game::CurrencyViewModel)

namespace game {

void CurrencyViewModel::Init(std::string id, ShownWallet& wallet, std::function<int()> getter,
                             std::function<void(int)> setter) {
    ID = std::move(id);
    _wallet = &wallet;
    _getter = std::move(getter);
    _setter = std::move(setter);
}

void CurrencyViewModel::HoldForFlight() {
    // Many callers pay first, and hold the counter afterwards in the same frame. The count that has begun must then
    // stop, because the coins haven't arrived yet.
    if (std::exchange(_isAboutToRise, false)) _counting.Kill();
    IsManual = true;
}

void CurrencyViewModel::UpdateValue() {
    if (!IsManual && _wallet) Show(_wallet->GetCurrencyAmount(ID));
}

void CurrencyViewModel::Animate(float duration, bool playParticles, std::function<void()> onRise) {
    if (ID.empty() || !_wallet) return;
    // Two counts at the same time would make the number flicker.
    _counting.Kill();
    const int amount = _wallet->GetCurrencyAmount(ID);
    _counting = engine::Animate(Value(), amount, duration, [this](int value) { Show(value); }).BoundTo(*this);
    _counting.OnComplete([this] { Release(); });
    _isAboutToRise = amount > Value();
    _counting.OnStart([this] { _isAboutToRise = false; });
    if (onRise && _isAboutToRise) _counting.OnStart(std::move(onRise));
    if (_bounceEffectController && playParticles) _bounceEffectController->PlayTime(duration, 1);
}

void CurrencyViewModel::Release() {
    _counting.Kill();
    IsManual = false;
    UpdateValue();
}

void CurrencyViewModel::Show(int value) {
    if (_setter) return _setter(value);
    Amount = value;
}

}  // namespace game
