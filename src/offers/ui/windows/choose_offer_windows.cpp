/*
 * Spreads the variants of an offer over the card panels, and lets a press on a card grant that
 * card's variant and close the window.
 */
#include "offers/ui/windows/choose_offer_windows.h"

#include "engine/scene/define_component.h"
#include "offers/ui/cards/offer_content_view_model.h"

DEFINE_COMPONENT(game::BaseChooseOfferPopUpViewModel)
DEFINE_COMPONENT(game::GeneralChooseOfferPopupViewModel)
DEFINE_COMPONENT(game::RisingValueChooseOfferPopupViewModel)

namespace game {

using namespace engine;

void BaseChooseOfferPopUpViewModel::FillContent() {
    for (size_t i = 0; i < _panels.size(); ++i) {
        // Panels beyond the list of variants get nullopt: with three panels and two variants, the
        // panel at index 2 is filled with none.
        _panels[i]->Fill(i < TargetCommonConfig->ConcreteOfferIds.size() ? Resolve(i) : std::nullopt,
                         static_cast<int>(i));
        // The variant is read at the click, so the card must hold one by then.
        _panels[i]->BuyClicked.Set([this](OfferContentViewModel& card) { TakeAndClose(*card.TargetConcreteConfig); });
    }
}

void RisingValueChooseOfferPopupViewModel::FillContent() {
    BaseChooseOfferPopUpViewModel::FillContent();
    IsLiveOpsIsland = IsOnEventIsland();
}

}  // namespace game
