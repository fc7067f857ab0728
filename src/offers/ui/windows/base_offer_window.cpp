#include "offers/ui/windows/base_offer_window.h"

#include <utility>
#include <vector>

#include "economy/currencies/currency_service.h"
#include "economy/reward_objects/gifts.h"
#include "economy/rewards/reward_processor.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "framework/rewards/reward_entry.h"
#include "map/levels/map_level_service.h"
#include "offers/i_offers_service.h"
#include "offers/products/offer_product.h"
#include "offers/ui/offers_ui_service.h"
#include "offers/ui/overlay/offer_info_controller.h"
#include "offers/ui/rewards/offer_reward_icon_helper.h"
#include "offers/ui/rewards/rewards_popup_helper.h"
#include "offers/ui/windows/offer_close_confirmation_pop_up_view_model.h"
#include "save/config/i_config_manager.h"
#include "save/config/map_level_type.h"
#include "save/sections/offers_data.h"
#include "simulation/game_state.h"
#include "simulation/rewards/reward_object.h"
#include "simulation/time/i_time_service.h"
#include "ui/counters/currency_view_model.h"
#include "ui/flights/ui_animations_manager.h"
#include "ui/hud/currencies/currencies_panel_animator.h"
#include "ui/hud/currencies/currencies_panel_view_model.h"
#include "ui/hud/game_ui_view_model.h"
#include "ui/rewards/reward_object_ui_controller.h"
#include "ui/sequence/ui_service.h"
#include "ui/view_models/shown_time.h"

DEFINE_COMPONENT(game::BaseOfferWindow)

namespace game {

using namespace engine;

void BaseOfferWindow::OnCreated() {
    _offerInfoController->Setup([this] { return TryClose(); });
}

Presence BaseOfferWindow::LookAtOffer() const {
    if (!TargetCommonConfig->RunsOn(_context->MapLevels.GetLevelType())) return Presence::Elsewhere;
    return IsOnTimer || !IsLastOpening() ? Presence::Here : Presence::Gone;
}

void BaseOfferWindow::OnSubjectGone() {
    if (IsClosing) return;
    if (Data && LookAtOffer() == Presence::Elsewhere) {
        Data->Showed = false;            // so that it is shown again on its own map
        _context->State.IsDirty = true;  // otherwise the offer would count as declined if the game is closed now
    }
    Close();
}

void BaseOfferWindow::Fill(const std::string& offerId, bool hideSwitchPanel) {
    ID = offerId;
    _hasCompleted = false;
    TargetCommonConfig = _context->Configs.Get<OfferCommonConfig>(offerId);
    if (!TargetCommonConfig) return LogError("Not found config for offer " + offerId);
    Subject = [this] { return LookAtOffer(); };
    const OfferCommonConfig& config = *TargetCommonConfig;
    HideSwitchPanel = hideSwitchPanel && !MustShowSwitchPanel();
    Data = _context->Section.Data->Find(offerId);
    Title = config.Title;
    Description = config.Description;
    IsOnTimer = !config.OneTime();

    const auto* first = config.ConcreteOfferIds.empty()
                            ? nullptr
                            : _context->Configs.Get<OfferConcreteConfig>(config.ConcreteOfferIds[0]);
    _offerInfoController->Open();
    _offerInfoController->SetResources(first ? first->ContentIds : std::span<const std::string>());
    _context->OffersUI.RegisterPopupOpen(config);
    FillContent();
}

void BaseOfferWindow::OnUpdate() {
    using enum OfferStatus;
    if (!TargetCommonConfig || IsClosing) return;
    OfferStatus status = Data ? Data->Status : Finished;
    bool isRunning = IsOnTimer && status != Cooldown && status != Finished;
    Timer = isRunning ? TwoUnitsLeft(Data->ExpirationDate - _context->Time.Current()) : TimeSpan();
    IsLastChance = IsOnTimer && *Timer == TimeSpan();
}

std::optional<OfferConcreteConfig> BaseOfferWindow::Resolve(size_t variant) const {
    const std::vector<std::string>& ids = TargetCommonConfig->ConcreteOfferIds;
    const auto* authored = variant < ids.size() ? _context->Configs.Get<OfferConcreteConfig>(ids[variant]) : nullptr;
    if (!authored) {
        LogError("Missing concrete config for offer " + ID);
        return std::nullopt;
    }
    OfferConcreteConfig resolved = *authored;
    for (std::string& id : resolved.ContentIds) {
        if (std::string drawn = _context->Rewards.PreProcessRewards(id); !drawn.empty()) id = std::move(drawn);
    }
    return resolved;
}

bool BaseOfferWindow::Take(const OfferConcreteConfig& variant, std::span<const std::string> furtherCurrencies) {
    if (IsClosing || !Processor()) return false;
    OfferProduct product(*TargetCommonConfig, variant, _context->Offers, _context->MapLevels);
    if (!variant.ProductId.empty() && !product.CanAdd()) {
        IsOnTimer ? OnCloseClicked() : Close();
        return false;
    }
    HoldCounters(variant.ContentIds);
    HoldCounters(furtherCurrencies);
    product.AddReward().Forget();
    return true;
}

void BaseOfferWindow::HoldCounters(std::span<const std::string> ids) const {
    CurrenciesPanelAnimator& panels = _context->Hud.CurrenciesPanel();
    for (const CurrenciesPanelViewModel* panel : {&panels.MainPanel(), &panels.CurrentPanel()}) {
        for (const std::string& id : ids) {
            if (CurrencyViewModel* counter = panel->CounterOf(id)) counter->SetManualState(true);
        }
    }
}

void BaseOfferWindow::TakeAndClose(const OfferConcreteConfig& variant) {
    if (!Take(variant)) return;
    ShowRewardsOf(variant, _context->Offers.CurrentRewardObject);
    Close();
}

void BaseOfferWindow::ShowRewardsOf(const OfferConcreteConfig& variant, RewardsPopupHelper::Gift gift) const {
    _context->RewardWindows.ShowRegularReward(CombineResources(variant.ContentIds, variant.ContentAmount),
                                              std::move(gift),
                                              IconOverrideSource{variant.OverrideIcons, variant.ContentIds});
}

void BaseOfferWindow::FlyCurrenciesOf(const OfferConcreteConfig& variant, Object& from) const {
    for (const RewardEntry& reward : CombineResources(variant.ContentIds, variant.ContentAmount)) {
        if (CurrencyService::IsCurrency(reward.ResourceID))
            _context->Flights.SendCurrencyFromUI(from, reward.ResourceID, reward.Amount).Forget();
    }
}

void BaseOfferWindow::KeepRewardObjectIn(RewardObjectUIController& gift) const {
    const std::shared_ptr<RewardObject>& object = _context->Offers.CurrentRewardObject;
    if (object && object != gift.RewardObject()) gift.CacheRewardObject(object);
}

void BaseOfferWindow::DropRewardObject() const {
    ShowGift(_context->State, std::exchange(_context->Offers.CurrentRewardObject, nullptr));
}

void BaseOfferWindow::CompleteOffer() {
    if (!std::exchange(_hasCompleted, true)) _context->Offers.Complete(ID);
}

bool BaseOfferWindow::IsLastOpening() const {
    using enum OfferStatus;
    return !Data || (Data->Status != Active && Data->Status != Rewards && Data->Status != LastShow);
}

bool BaseOfferWindow::IsOnEventIsland() const {
    return _context->MapLevels.GetLevelType() == MapLevelType::LiveOpsIsland;
}

bool BaseOfferWindow::TryClose() {
    if (IsClosing || !TargetCommonConfig || !TargetCommonConfig->OneTime()) {
        Close();
        return true;
    }
    AskBeforeClose();
    return false;
}

Task<bool> BaseOfferWindow::TryCloseAsync() {
    AnswerTryClose(false);
    Task<bool> answer = _closeAnswer.emplace().Task();
    TryClose();
    return answer;
}

void BaseOfferWindow::AnswerTryClose(bool hasClosed) {
    if (auto answer = std::exchange(_closeAnswer, std::nullopt)) answer->TrySet(hasClosed);
}

void BaseOfferWindow::AskBeforeClose(bool aboutGenerator) {
    auto confirm = [self = Ref(*this)] {
        if (self && self->Owner().IsActive() && !self->IsClosing) self->OnCloseConfirmed();
    };
    auto decline = [self = Ref(*this)] {
        if (self) self->AnswerTryClose(false);
    };
    _context->UI.ShowWindow<OfferCloseConfirmationPopUpViewModel>([=](OfferCloseConfirmationPopUpViewModel& question) {
        question.Init(confirm, decline);
        question.ShowEnergyGenText(aboutGenerator);
    });
}

void BaseOfferWindow::OnCloseConfirmed() {
    if (TargetCommonConfig->OneTime()) _context->Offers.Stop(ID);
    Close();
}

void BaseOfferWindow::OnWindowClose() {
    AnswerTryClose(true);
    _context->Offers.CurrentRewardObject = nullptr;
    _offerInfoController->Close();
}

}  // namespace game
