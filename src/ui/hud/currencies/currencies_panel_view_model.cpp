/*
 * Ties the currency counters of one panel to the shown wallet. OnCreated registers the panel with
 * the animator of the game UI and initialises the counters; OnStarted shows the current values and
 * starts to listen. A wallet change goes to the Animate with one argument, which filters it and
 * passes it on to the one with three, which the animator calls directly.
 */
#include "ui/hud/currencies/currencies_panel_view_model.h"

#include "economy/shops/i_shop_windows.h"
#include "engine/scene/define_component.h"
#include "features/buildings/workers/ui/workers_panel_view_model.h"
#include "save/constants.h"
#include "services/audio/audio_service.h"
#include "ui/counters/currency_view_model.h"
#include "ui/counters/shown_wallet.h"
#include "ui/effects/rect_pulse_animation.h"
#include "ui/hud/energy/energy_panel_view_model.h"
#include "ui/hud/game_ui_view_model.h"

DEFINE_COMPONENT(game::CurrenciesPanelViewModel)

namespace game {
namespace {

// The counters that follow the wallet by themselves. All others change only when they are told to.
constexpr std::string_view kPanelCurrencies[] = {Constants::kSoftCurrencyId, Constants::kHardCurrencyId,
                                                 Constants::kWandsId, Constants::kZooCurrency,
                                                 Constants::kUniversalKeys};

}  // namespace

void CurrenciesPanelViewModel::Construct(ShownWallet& wallet, AudioService& audio, GameUIViewModel& gameUI,
                                         IShopWindows& shops) {
    _shops = &shops;
    _wallet = &wallet;
    _audio = &audio;
    _gameUI = &gameUI;
}

void CurrenciesPanelViewModel::OnCreated() {
    _gameUI->CurrenciesPanel().RegisterSubstitutePanel(*this);
    for (const auto& [id, counter] : _currencyPanels) counter->Init(id, *_wallet);
}

void CurrenciesPanelViewModel::OnStarted() {
    for (const auto& [id, counter] : _currencyPanels) counter->UpdateValue();
    // Set after the counters have their first values; the ring callback in Animate stays silent
    // while it is false.
    _playAudio = true;
    _wallet->OnCurrencyChanged.Add(*this, [this](const std::string& id) { Animate(id); });
}

CurrencyViewModel* CurrenciesPanelViewModel::CounterOf(std::string_view currencyId) const {
    // Null tells the callers that this panel has no counter for the currency, which they take as
    // nothing to do.
    const auto* counter = _currencyPanels.Find(currencyId);
    return counter ? counter->Get() : nullptr;
}

EnergyPanelViewModel* CurrenciesPanelViewModel::EnergyPanelViewModel() const { return _energyPanelViewModel.Get(); }

WorkersPanelViewModel* CurrenciesPanelViewModel::WorkersPanelViewModel() const { return _workersPanelViewModel.Get(); }

void CurrenciesPanelViewModel::Animate(std::string_view currencyId) {
    CurrencyViewModel* counter = CounterOf(currencyId);
    // Drops a change when the panel has no such counter, when the counter is under manual control,
    // or when the currency is not in kPanelCurrencies. A direct call with a duration skips the
    // last two checks.
    if (!counter || counter->IsManual || std::ranges::count(kPanelCurrencies, currencyId) == 0) return;
    Animate(currencyId, animationDuration, false);
}

void CurrenciesPanelViewModel::Animate(std::string_view currencyId, float duration, bool playParticles) {
    CurrencyViewModel* counter = CounterOf(currencyId);
    if (!counter) return;
    // The id is copied because the view may point to text that is gone when ring is called.
    // _playAudio is read at that time, not here.
    auto ring = [this, id = std::string(currencyId)] {
        if (_playAudio) _audio->PlayAddResource(id);
    };
    counter->Animate(duration, playParticles, ring);
}

void CurrenciesPanelViewModel::PulseScale(std::string_view currencyId) {
    // A currency without a pulse animation is ignored.
    if (const auto* pulse = pulseAnimations.Find(currencyId)) (*pulse)->Play();
}

void CurrenciesPanelViewModel::SetManualState(bool isManual) {
    for (const auto& [id, counter] : _currencyPanels) counter->SetManualState(isManual);
}

void CurrenciesPanelViewModel::AddSoftCurrencyButtonClick() { _shops->ShowCoinShop(); }

void CurrenciesPanelViewModel::AddHardCurrencyButtonClick() { _shops->ShowGemShop(true); }

}  // namespace game
