/*
 * Turns the energy service, the shown wallet, the offers and the clock into the bound values of
 * the energy panel. A wallet change starts a count in the animator, which hands its numbers back
 * through ShowEnergy; HoldEnergy and ReleaseEnergy enclose a time in which new changes wait.
 * OnUpdate follows free energy, the refill countdown and the next lottery check, while events
 * refresh the maximum and the offer mark. Construct must come before all of this, because the
 * other methods use its pointers unchecked.
 */
#include "ui/hud/energy/energy_panel_view_model.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "controllers/i_ui_controller.h"
#include "economy/energy/i_energy_service.h"
#include "economy/energy_shop/generator_offer.h"
#include "economy/energy_shop/i_energy_shop_service.h"
#include "engine/animation/clip_events.h"
#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "framework/events/catalogue/offer_events.h"
#include "framework/events/catalogue/player_events.h"
#include "framework/events/i_event_router.h"
#include "map/levels/map_level_service.h"
#include "save/config/i_config_manager.h"
#include "save/config/meta_config.h"
#include "save/constants.h"
#include "save/sections/offers_data.h"
#include "services/audio/audio_service.h"
#include "simulation/game_state.h"
#include "simulation/time/i_time_service.h"
#include "ui/counters/shown_wallet.h"
#include "ui/hud/energy/energy_panel_animator.h"
#include "ui/hud/energy/energy_panel_state_controller.h"

DEFINE_COMPONENT(game::EnergyPanelViewModel)
CLIP_EVENTS(game::EnergyPanelViewModel, UpdatePanelState, DisableCommonPanel)

namespace game {

using namespace engine;

void EnergyPanelViewModel::Construct(IEnergyService& energy, IEnergyShopService& shop, ShownWallet& wallet,
                                     GameState& state, ITimeService& time, IConfigManager& configs,
                                     IEventRouter& events, OffersDataProvider& offers, MapLevelService& mapLevels,
                                     AudioService& audio, IUIController& ui) {
    _energy = &energy;
    _shop = &shop;
    _wallet = &wallet;
    _state = &state;
    _time = &time;
    _configs = &configs;
    _events = &events;
    _offers = &offers;
    _mapLevels = &mapLevels;
    _audio = &audio;
    _ui = &ui;
}

void EnergyPanelViewModel::Init() {
    // A count left from before could overwrite the amount set below, so it ends first. The hold
    // and the pending sound are dropped with it.
    _animator->StopCounting();
    _isHeld = _ringsWhenCounting = false;
    if (_energy->IsWithoutEnergy()) return;
    IsLiveOpsIslandEnergy = _energy->EnergyId() == Constants::kLiveOpsIslandEnergyId;
    // Set directly, without a count, and before UpdateMaxEnergy, which picks the colour from both
    // numbers.
    EnergyValue = _wallet->GetCurrencyAmount(_energy->EnergyId());
    UpdateMaxEnergy();
    RestoreInfinityEnergyState();
    UpdateLotteryStatus();
}

void EnergyPanelViewModel::OnStarted() {
    _wallet->OnCurrencyChanged.Add(*this, [this](const std::string& id) { CurrencyChangedHandler(id); });
    const auto* restoreTime = _configs->Get<MetaConfig>(Constants::kEnergyRestorationTime);
    // An entry that is not configured counts as zero seconds. CountdownTo also uses this time as
    // the least total of a countdown.
    _energyRestorationTime = TimeSpan::FromSeconds(restoreTime ? restoreTime->GetInt() : 0);

    _events->Get<LotteryUsedEvent>().Subscribe([this](int) { UpdateLotteryStatus(); }).AddTo(_disposables);
    _events->Get<PlayerLevelChangedEvent>().Subscribe([this](int) { UpdateMaxEnergy(); }).AddTo(_disposables);
    _events->Get<MaxEnergyBonusChangedEvent>().Subscribe([this] { UpdateMaxEnergy(); }).AddTo(_disposables);
    _events->Get<OfferLaunchedEvent>()
        .Subscribe([this](const OfferLaunchedEventData& offer) { OnOfferStatusChanged(offer.Id, true); })
        .AddTo(_disposables);
    _events->Get<OfferCooldownEvent>()
        .Subscribe([this](const std::string& id) { OnOfferStatusChanged(id, false); })
        .AddTo(_disposables);

    // The energy may have changed since the level was loaded.
    Init();
}

void EnergyPanelViewModel::OnUpdate() {
    FollowFreeEnergy();
    // Energy that has been paid but isn't shown yet also counts for the refill, which stops at the maximum.
    int amount = std::max(*EnergyValue, _energy->GetCurrentAmount());
    // With 25 shown, 30 owned and a maximum of 30, the panel is already full. Free energy counts
    // as full too, and in both cases EnergyUpdateTime keeps its last value.
    IsMaxEnergy = amount >= *MaxEnergy || IsFreeEnergy;
    if (!IsMaxEnergy) EnergyUpdateTime = CountdownTo(_state->LastEnergyUpdateTime + _energyRestorationTime);

    // UpdateLotteryStatus moves this time to the next start or finish, so the lottery isn't
    // updated in every frame.
    if (_time->CurrentLocal() > _lotteryUpdateTime) UpdateLotteryStatus();
    const IEnergyShopProcessor* processor = IsLiveOpsIslandEnergy ? _shop->GetActualProcessor() : nullptr;
    HasIslandsFreeEnergy = processor && processor->IsFreeBundleAvailable();
}

EnergyPanelStateController& EnergyPanelViewModel::StateController() const { return *_stateController; }

EnergyPanelAnimator& EnergyPanelViewModel::Animator() const { return *_animator; }

// ---- the amount

void EnergyPanelViewModel::CurrencyChangedHandler(const std::string& currency) {
    // A change during a hold is not queued: ReleaseEnergy compares the amounts and finds it.
    if (currency != _energy->EnergyId() || _isHeld) return;
    int amount = _wallet->GetCurrencyAmount(currency);
    // The reward windows have a panel of their own, which is hidden most of the time and must make no sound.
    _ringsWhenCounting = amount > *EnergyValue && Owner().IsActive();
    // The count starts from the number on the panel, so a change in the middle of a count goes on
    // from there without a jump.
    _animator->UpdateEnergyValue(EnergyValue, amount, [this](int value) { ShowEnergy(value); });
}

// A flag that is still set means that the count has not shown its first number, so stopping it
// loses nothing. A count that has already begun to show runs on, because ShowEnergy has cleared
// the flag.
void EnergyPanelViewModel::HoldEnergy() {
    // The energy was paid in this frame, so it must not count before its flight has arrived.
    if (std::exchange(_ringsWhenCounting, false)) _animator->StopCounting();
    _isHeld = true;
}

void EnergyPanelViewModel::ReleaseEnergy() {
    // Does nothing without a hold, so a second release is harmless. If 10 is shown and the wallet
    // has 15, the panel counts from 10 to 15 now; if they are equal, no count starts.
    if (std::exchange(_isHeld, false) && _wallet->GetCurrencyAmount(_energy->EnergyId()) != *EnergyValue)
        CurrencyChangedHandler(_energy->EnergyId());
}

// Runs for each number of a count. The exchange clears the flag at the first one, so a count rings
// at most once.
void EnergyPanelViewModel::ShowEnergy(int value) {
    // The map to which the energy belongs may have been left by now.
    if (std::exchange(_ringsWhenCounting, false) && !_energy->IsWithoutEnergy())
        _audio->PlayAddResource(_energy->EnergyId());
    if (EnergyValue.Set(value)) _animator->UpdateEnergyColor(value, MaxEnergy);
}

void EnergyPanelViewModel::UpdateMaxEnergy() {
    MaxEnergy = _energy->CalculateMaxEnergy();
    _animator->UpdateEnergyColor(EnergyValue, MaxEnergy);
}

TimeInfo EnergyPanelViewModel::CountdownTo(DateTime end) const {
    // An end that has passed gives zero instead of a negative time. Rounding down turns 61.8
    // seconds into 61.
    double seconds = std::max((end - _time->Current()).TotalSeconds(), 0.0);
    TimeSpan left = TimeSpan::FromSeconds(std::floor(seconds));
    // The clock shows hours only if the total has some.
    return {std::max(_energyRestorationTime, left), left};
}

// ---- free energy

void EnergyPanelViewModel::FollowFreeEnergy() {
    // With manual activation, the start of free energy is left to UpdatePanelState. Once it is
    // shown, this method follows it in either mode, so that its end is noticed.
    if (!IsFreeEnergy && manualFreeEnergyActivation) return;
    // The reset belongs to the change from free to not free, so it isn't triggered again in the
    // frames that follow.
    if (IsFreeEnergy.Set(_energy->IsFreeEnergy()) && !IsFreeEnergy) _animator->ResetAnim();
    if (IsFreeEnergy) FreeEnergyTime = CountdownTo(_energy->FreeEnergyFinishTime());
}

void EnergyPanelViewModel::ActivateFreeEnergy() {
    // A booster that arrives while free energy is already shown doesn't play the beginning again.
    // IsFreeEnergy is not set here, but by the animation through UpdatePanelState.
    if (_energy->IsFreeEnergy() && !IsFreeEnergy) _animator->PlayFreeEnergyAnim();
}

void EnergyPanelViewModel::UpdatePanelState() { IsFreeEnergy = _energy->IsFreeEnergy(); }

void EnergyPanelViewModel::DisableCommonPanel() { commonPanel->SetActive(false); }

void EnergyPanelViewModel::RestoreInfinityEnergyState() {
    if (!_energy->IsFreeEnergy()) return;
    // Set at once, even with manual activation, since no beginning is played that could set it.
    IsFreeEnergy = true;
    _animator->PlayIdleAnim();
}

// ---- the shop and its marks

void EnergyPanelViewModel::OpenEnergyPopup() {
    _ui->OpenEnergyWindow().Forget();
    // Opening the window counts as having seen the generator offer. The mark stays if there is a
    // lottery.
    _energyOfferChecked = true;
    UpdateHasEnergyOffer();
}

void EnergyPanelViewModel::UpdateLotteryStatus() {
    IEnergyShopProcessor* processor = _shop->GetActualProcessor();
    if (!processor) return LogError("energy processor is null");
    // Brought up to date before it is read again below, so that the times and IsActive belong to
    // the present moment.
    if (processor->Lottery()) processor->UpdateLottery();
    // Without a lottery, this start time puts the next check a day ahead.
    const EnergyLotteryState none{.StartTime = _time->CurrentLocal() + TimeSpan::FromDays(1)};
    EnergyLotteryState lottery = processor->Lottery().value_or(none);
    // The next change is the finish of an active lottery or the start of one that is still to
    // come.
    _lotteryUpdateTime = lottery.IsActive ? lottery.FinishTime : lottery.StartTime;
    HasLottery = lottery.IsActive && _stateController->IsAvailable;
    UpdateHasEnergyOffer();
}

void EnergyPanelViewModel::OnOfferStatusChanged(const std::string& offerId, bool isLaunched) {
    auto offer = _offers->Data ? _offers->Data->Find(offerId) : nullptr;
    // An unknown id gives null, which fails the cast just as an offer of another kind does.
    if (!std::dynamic_pointer_cast<OfferEnergyGeneratorData>(offer)) return;
    // The news makes the mark possible again, even if the player has opened the window before.
    _energyOfferChecked = false;
    // A launch sets the mark without a search; a cooldown has to search for what remains.
    if (isLaunched) return HasEnergyOffer.SetAndNotify(true);
    UpdateHasEnergyOffer();
}

void EnergyPanelViewModel::UpdateHasEnergyOffer() {
    bool hasOffer = FindGeneratorOffer(*_offers, *_configs, _mapLevels->GetLevelType());
    // Opening the window silences only the generator offer, not the lottery.
    HasEnergyOffer.SetAndNotify(HasLottery || (!_energyOfferChecked && hasOffer));
}

}  // namespace game
