#pragma once

#include <string>
#include <string_view>

#include "engine/collections/ordered_map.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class AudioService;
class CurrencyViewModel;
class EnergyPanelViewModel;
class GameUIViewModel;
class IShopWindows;
class RectPulseAnimation;
class ShownWallet;
class WorkersPanelViewModel;

// A row of counters that follow the wallet: the HUD's, or a window's own.
class CurrenciesPanelViewModel : public ViewModelBehaviour {
public:
    void Construct(ShownWallet& wallet, AudioService& audio, GameUIViewModel& gameUI, IShopWindows& shops);

    // Both return null when the panel has no such counter.
    CurrencyViewModel* CounterOf(std::string_view currencyId) const;
    game::EnergyPanelViewModel* EnergyPanelViewModel() const;
    game::WorkersPanelViewModel* WorkersPanelViewModel() const;

    // Shows the wallet's amount, unless the counter is held.
    void Animate(std::string_view currencyId);
    // Counts to the wallet's amount, even if the counter is held, and releases it.
    void Animate(std::string_view currencyId, float duration, bool playParticles);
    void PulseScale(std::string_view currencyId);
    void SetManualState(bool isManual);
    void SetAudioState(bool shouldPlay) { _playAudio = shouldPlay; }

    void AddSoftCurrencyButtonClick();
    void AddHardCurrencyButtonClick();

    BOUND(AddSoftCurrencyButtonClick, AddHardCurrencyButtonClick)
    RECORD_FROM(ViewModelBehaviour, CurrenciesPanelViewModel, _currencyPanels, _energyPanelViewModel,
                _workersPanelViewModel, pulseAnimations, animationDuration)

private:
    void OnCreated() override;
    void OnStarted() override;

    engine::OrderedMap<std::string, engine::Ref<CurrencyViewModel>> _currencyPanels;
    engine::Ref<game::EnergyPanelViewModel> _energyPanelViewModel;
    engine::Ref<game::WorkersPanelViewModel> _workersPanelViewModel;
    engine::OrderedMap<std::string, engine::Ref<RectPulseAnimation>> pulseAnimations;
    float animationDuration = 0.5f;

    ShownWallet* _wallet = nullptr;
    AudioService* _audio = nullptr;
    GameUIViewModel* _gameUI = nullptr;
    IShopWindows* _shops = nullptr;
    bool _playAudio = false;
};

}  // namespace game
