/*
 * Copies the state of the shop's handlers into properties that the energy window displays, and
 * passes clicks back. UpdateData runs from Init and then in each update of the window, reading the
 * handlers afresh, so nothing here has to listen for changes. OnClick leads to Take, which buys
 * from a handler, shows an ad or opens another window. The paid options go through Pay, which can
 * send a player without enough coins to the coin shop.
 */
#include "economy/energy_shop/ui/energy_options.h"

#include "controllers/i_ui_controller.h"
#include "economy/energy_shop/energy_shop_processor.h"
#include "economy/energy_shop/ui/bonus_energy_view_model.h"
#include "economy/energy_shop/ui/lottery_energy_view_model.h"
#include "economy/shops/i_shop_windows.h"
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"
#include "map/levels/map_level_service.h"
#include "save/constants.h"
#include "save/sections/bonus_energy_data.h"
#include "save/wallet/i_wallet.h"
#include "simulation/time/i_time_service.h"
#include "ui/buttons/ad_button.h"
#include "ui/view_models/shown_time.h"
#include "ui/windows/i_ui_manager.h"

DEFINE_COMPONENT(game::EnergyOptionViewModel)
DEFINE_COMPONENT(game::AdEnergyOptionViewModel)
DEFINE_COMPONENT(game::PaidEnergyOptionViewModel)
DEFINE_COMPONENT(game::SoftEnergyOptionViewModel)
DEFINE_COMPONENT(game::FractionalSoftEnergyOptionViewModel)
DEFINE_COMPONENT(game::FreeEnergyOptionViewModel)
DEFINE_COMPONENT(game::LotteryEnergyOptionViewModel)
DEFINE_COMPONENT(game::TutorialEnergyOptionViewModel)

namespace game {

using namespace engine;

namespace {

constexpr char kAdPlacement[] = "energy_shop";
// The full length given to the timers of the free bundle and the lottery, whatever the real wait
// is.
constexpr TimeSpan kOptionTimerTotal{TimeSpan::kTicksPerDay};

const char* OptionStatus(bool isActive) { return isActive ? "Active" : "Used"; }

}  // namespace

// Filling the properties here spares the window a first frame with old values.
void EnergyOptionViewModel::Init(BonusEnergyViewModel& parentWindow, IEnergyShopProcessor& processor) {
    _window = parentWindow;
    _processor = &processor;
    UpdateData();
}

void EnergyOptionViewModel::OnClick() {
    if (_processor) Take();
}

// ---- the ad

void AdEnergyOptionViewModel::UpdateData() {
    const auto& ad = _processor->EnergyShopAdItemHandler();
    IsAvailable = ad.IsEnabledOnMap();
    EnergyValue = ad.EnergyForAd();
    IsActive = ad.IsAvailable();
    Status = OptionStatus(IsActive);
    _adButton->UpdateAdState();
}

// The callback keeps the handler and a FlightPoint made at the click, not this option, whose
// _processor is null after Clear. The handler has to outlive the ad.
void AdEnergyOptionViewModel::Take() {
    auto& ad = _processor->EnergyShopAdItemHandler();
    // The window may be closed before the ad ends. The player gets the energy anyway.
    if (ad.IsAvailable()) _adButton->ShowAd([&ad, source = FlightPoint(Owner())] { ad.Buy(source); }, {}, kAdPlacement);
}

// ---- for coins

void PaidEnergyOptionViewModel::Construct(IWallet& wallet, MapLevelService& mapLevels, IShopWindows& shops) {
    _wallet = &wallet;
    _mapLevels = &mapLevels;
    _shops = &shops;
}

void PaidEnergyOptionViewModel::Pay(int price, EnergyShopHandler& handler) {
    if (_wallet->HasEnough(Constants::kSoftCurrencyId, price)) return handler.Buy(Owner());
    MapLevelType type = _mapLevels->GetLevelType();
    // The coin shop opens only on these two kinds of map; elsewhere a click without enough coins
    // does nothing.
    if (type != MapLevelType::Main && type != MapLevelType::LiveOpsIsland) return;
    _shops->ShowCoinShop(ShopOpening::Direct);
    _window->Close();
}

void SoftEnergyOptionViewModel::UpdateData() {
    const auto& soft = _processor->EnergyShopSoftItemHandler();
    EnergyAmount = soft.BundleAmount();
    BonusEnergyValue = soft.BundleBonus();
    Price = soft.BundlePrice();
    // While the tutorial gives the same bundle away, the paid one is hidden, so the two don't
    // appear together.
    IsAvailable = soft.IsEnabledOnMap() && !_processor->EnergyShopTutorialItemHandler().IsAvailable();
}

void SoftEnergyOptionViewModel::Take() { Pay(Price, _processor->EnergyShopSoftItemHandler()); }

void FractionalSoftEnergyOptionViewModel::UpdateData() {
    const auto& fractional = _processor->EnergyShopFractionalSoftItemHandler();
    IsActive = true;
    IsAvailable = fractional.IsAvailable();
    BundlePrice = fractional.Price();
    BundleBonus = fractional.BonusAmount();
}

void FractionalSoftEnergyOptionViewModel::Take() {
    Pay(BundlePrice, _processor->EnergyShopFractionalSoftItemHandler());
}

// ---- for nothing

void FreeEnergyOptionViewModel::UpdateData() {
    const auto& bundle = _processor->EnergyShopFreeBundleItemHandler();
    IsAvailable = bundle.IsEnabledOnMap();
    // On a map without this bundle the other properties keep their old values.
    if (!IsAvailable) return;
    EnergyValue = bundle.FreeEnergyAmount();
    IsActive = bundle.IsAvailable();
    ShowTimer = !IsActive;
    Status = OptionStatus(IsActive);
    Timer = TimeInfo{kOptionTimerTotal, WholeSecondsLeft(bundle.Data().FinishTime - _time->Current())};
}

void FreeEnergyOptionViewModel::Take() { _processor->EnergyShopFreeBundleItemHandler().Buy(Owner()); }

void LotteryEnergyOptionViewModel::Construct(ITimeService& time, IUIController& ui, IUiManager& windows) {
    _time = &time;
    _ui = &ui;
    _windows = &windows;
}

void LotteryEnergyOptionViewModel::UpdateData() {
    const auto& lottery = _processor->EnergyShopLotteryItemHandler();
    IsAvailable = !lottery.IsLocked();
    IsActive = lottery.LotteryStatus() == LotteryStatus::Active;
    IsMissed = lottery.LotteryStatus() == LotteryStatus::Missed;
    Status = Format("{0}", lottery.LotteryStatus());
    // The finish time is fresh only for an active round. Used and Missed both count down to the
    // next start.
    DateTime change = IsActive ? lottery.LotteryFinishTime() : lottery.LotteryStartTime();
    // The lottery's times are local, so the difference needs CurrentLocal() and not Current().
    Timer = TimeInfo{kOptionTimerTotal, WholeSecondsLeft(change - _time->CurrentLocal())};
}

// The click only opens the lottery's window; the draw itself is the handler's Buy.
void LotteryEnergyOptionViewModel::Take() { _ui->OpenEnergyLotteryWindow().Forget(); }

void LotteryEnergyOptionViewModel::ShowHelpWindow() { _windows->ShowInstanceAsync<LotteryHelpViewModel>().Forget(); }

void TutorialEnergyOptionViewModel::UpdateData() {
    // The gift is the whole bundle, so its amounts come from the handler that sells it.
    EnergyValue = _processor->EnergyShopSoftItemHandler().BundleAmount();
    BonusEnergyValue = _processor->EnergyShopSoftItemHandler().BundleBonus();
    // The option is shown only while it can be taken, so its status reads Active whenever it is
    // visible.
    IsActive = IsAvailable = _processor->EnergyShopTutorialItemHandler().IsAvailable();
    Status = OptionStatus(IsActive);
}

void TutorialEnergyOptionViewModel::Take() { _processor->EnergyShopTutorialItemHandler().Buy(Owner()); }

}  // namespace game
