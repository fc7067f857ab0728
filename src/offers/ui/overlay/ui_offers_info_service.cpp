#include "offers/ui/overlay/ui_offers_info_service.h"

#include <algorithm>
#include <utility>

#include "engine/log/log.h"
#include "engine/scene/object.h"
#include "offers/ui/buttons/offer_buttons_panel_view_model.h"
#include "offers/ui/overlay/offer_info_controller.h"
#include "offers/ui/overlay/window_offer_info_view_model.h"
#include "offers/ui/windows/base_offer_window.h"
#include "save/constants.h"
#include "ui/hud/currencies/currencies_panel_view_model.h"
#include "ui/windows/i_ui_manager.h"

namespace game {

using namespace engine;

int UIOffersInfoService::GetSortingOrder(const OfferInfoController& handle) { return handle.SortingOrder() + 1; }

void UIOffersInfoService::OnWindowOpen(OfferInfoController& handle) {
    std::erase(_activeOffers, &handle);
    _activeOffers.emplace_back(handle);
    // The overlay may still have the order of an earlier stack of windows, since windows move down when others close.
    auto isAbove = [&handle](const auto& other) { return other && other->SortingOrder() > handle.SortingOrder(); };
    if (std::ranges::none_of(_activeOffers, isAbove)) SetUp(handle);
}

void UIOffersInfoService::OnWindowClose(OfferInfoController& handle) {
    std::erase_if(_activeOffers, [&handle](const auto& active) { return !active || active == &handle; });
    if (!_offerInfo) return;
    _offerInfo->OfferButtons->SetWindow(nullptr);
    if (_activeOffers.empty()) {
        if (Ref overlay = std::exchange(_offerInfo, nullptr); overlay->Owner().IsActive()) overlay->Close();
        return;
    }
    Ref<OfferInfoController> next =
        std::ranges::max(_activeOffers, {}, [](const auto& active) { return active->SortingOrder(); });
    SetUp(*next);
    SetupBasicInfoData(*next);
    if (next->InfoData.CloseOnFocus) _offerInfo->CloseTargetWindow();
}

void UIOffersInfoService::SetUp(OfferInfoController& handle) {
    if (!_offerInfo || !_offerInfo->Owner().IsActive())
        _offerInfo = _windows.ShowInstanceAsync<WindowOfferInfoViewModel>().Result();
    _offerInfo->SetOrder(GetSortingOrder(handle));
    if (auto* offer = dynamic_cast<BaseOfferWindow*>(&handle.Window())) {
        _offerInfo->ShowOffersPanel = !offer->HideSwitchPanel && handle.InfoData.ShowOffersPanel;
        OfferButtonsPanelViewModel& buttons = *_offerInfo->OfferButtons;
        buttons.TargetOfferId = offer->ID;
        buttons.SetWindow(offer);
        buttons.PlayActivationAnimation();
    } else {
        _offerInfo->ShowOffersPanel = handle.InfoData.ShowOffersPanel;
        SetupBasicInfoData(handle);
    }
    _offerInfo->OnWindowOpen(handle);
}

void UIOffersInfoService::SetupBasicInfoData(const OfferInfoController& handle) {
    if (!_offerInfo) return;
    const OfferInfoData& data = handle.InfoData;
    _offerInfo->ShowWorkers = data.ShowWorkers;
    _offerInfo->ShowEnergy = data.ShowEnergy || handle.Matches("MainEnergy") || handle.Matches("LiveOpsIslandEnergy");
    _offerInfo->ShowWands = data.ShowWands || handle.Matches(Constants::kWandsId);
    _offerInfo->ShowSoft = data.ShowSoft || handle.Matches(Constants::kSoftCurrencyId);
    _offerInfo->ShowHard = data.ShowHard || handle.Matches(Constants::kHardCurrencyId);
    _offerInfo->ShowCloseButton = data.ShowCloseButton;
}

void UIOffersInfoService::UpdatePanel(std::string_view currencyId) {
    if (!_offerInfo) return LogError("Offer info closed. Update it just if open");
    _offerInfo->CurrenciesPanel->Animate(currencyId);
}

}  // namespace game
