/*
 * Lays out an offer's variants on panels found by placement, and lets the player take them one at
 * a time while the window stays open. Filling opens or closes each part by what the processor
 * reports as taken. Each take then closes its own part and checks the last one again. If the
 * window closes on the offer's last opening, the uncollected rewards are claimed before the base
 * class closes it.
 */
#include "offers/ui/windows/double_offer_popup_view_model.h"

#include <optional>

#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "offers/processors/double_offer_processor.h"
#include "offers/ui/cards/offer_content_view_model.h"
#include "save/config/liveops/offer_configs.h"
#include "ui/flights/ui_animations_manager.h"
#include "ui/rewards/reward_object_ui_controller.h"

DEFINE_COMPONENT(game::DoubleOfferContentPanel)
DEFINE_COMPONENT(game::DoubleOfferPopupViewModel)

namespace game {

using namespace engine;

void DoubleOfferPopupViewModel::FillContent() {
    for (const auto& [placement, part] : _contentPanels) part->Owner().SetActive(false);
    // Cleared before the early returns, so that no part from an earlier fill is left for Close to
    // act on.
    _freePart = nullptr;
    const auto* offer = Processor<DoubleOfferProcessor>();
    if (!offer) return;
    int count = static_cast<int>(TargetCommonConfig->ConcreteOfferIds.size());
    IsBig = count == 3;
    IsLiveOpsIsland = IsOnEventIsland();
    for (int i = 0; i < count; ++i) {
        std::optional<OfferConcreteConfig> variant = Resolve(i);
        // The panel of a variant that can't be resolved stays hidden. If it is the last variant,
        // there is no free part either.
        if (!variant) continue;
        const auto* found = _contentPanels.Find(variant->PlacementId);
        // An unknown placement ends the whole fill: the parts after it stay hidden and _freePart
        // stays null, so Close claims nothing.
        if (!found) return LogError("Not found placement " + variant->PlacementId);
        DoubleOfferContentPanel& part = **found;
        OfferContentViewModel& card = *part.ContentViewModel;
        part.Owner().SetActive(true);
        card.Fill(variant, 0);
        card.Completed = offer->IsTaken(variant->Id);
        part.SetOpen(!card.Completed);
        card.BuyClicked.Set([this, &part](OfferContentViewModel&) { OnTake(part); });
        // Only the last variant gets past this: with three, i = 0 and i = 1 go on to the next, and
        // i = 2 becomes the free part.
        if (i + 1 < count) continue;
        _freePart = part;
        BestPrice = variant->BestPrice;
    }
    UpdateFreePart(*offer);
}

void DoubleOfferPopupViewModel::UpdateFreePart(const DoubleOfferProcessor& offer) {
    if (!_freePart) return;
    bool isTaken = offer.IsTaken(TargetCommonConfig->ConcreteOfferIds.back());
    // Replaces the state that the loop in FillContent gave this part. With three variants it stays
    // closed while one of the first two is untaken, opens when both are taken, and closes again
    // once it is taken itself.
    _freePart->SetOpen(offer.AreAllButLastTaken() && !isTaken);
    if (offer.AreAllButLastTaken() && isTaken) CompleteOffer();
}

void DoubleOfferPopupViewModel::OnTake(DoubleOfferContentPanel& part) {
    const OfferConcreteConfig& variant = *part.ContentViewModel->TargetConcreteConfig;
    // The button's flag is also the guard: a press on a part that is closed or already taken
    // grants nothing.
    if (!part.ShowBuyButton || !Take(variant)) return;
    part.SetOpen(false);
    part.ContentViewModel->Completed = true;
    KeepRewardObjectIn(*_rewardObjectUIController);
    ShowRewardsOf(variant, _rewardObjectUIController);
    // This take may have been the one that the last part was waiting for, so its state is worked
    // out again.
    if (const auto* offer = Processor<DoubleOfferProcessor>()) UpdateFreePart(*offer);
}

void DoubleOfferPopupViewModel::Close() {
    // Without the IsClosing check, a second call during closing would claim the rewards again.
    if (!IsClosing && _freePart && IsLastOpening()) GiveUncollected();
    BaseOfferWindow::Close();
}

void DoubleOfferPopupViewModel::GiveUncollected() {
    auto* offer = Processor<DoubleOfferProcessor>();
    if (!offer) return;
    auto fly = [this](const std::string& placementId, const std::string& currencyId, int icons) {
        _context->Flights.SendCurrencyFromUI(_contentPanels.At(placementId)->Owner(), currencyId, icons).Forget();
    };
    // The card's resolved copy is handed over, or null when the card has no variant.
    const std::optional<OfferConcreteConfig>& shown = _freePart->ContentViewModel->TargetConcreteConfig;
    offer->ClaimUncollectedRewards(fly, shown ? &*shown : nullptr);
    KeepRewardObjectIn(*_rewardObjectUIController);
}

void DoubleOfferPopupViewModel::OnBeforeClose() { _rewardObjectUIController->TrySpawnReward(); }

}  // namespace game
