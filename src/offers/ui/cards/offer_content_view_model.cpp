/*
 * Fills a card from an optional variant and passes on a purchase only while the card can take one.
 */
#include "offers/ui/cards/offer_content_view_model.h"

#include "engine/scene/define_component.h"
#include "engine/scene/object.h"

DEFINE_COMPONENT(game::OfferContentViewModel)

namespace game {

using namespace engine;

void OfferContentViewModel::Fill(std::optional<OfferConcreteConfig> variant, int index) {
    bool isShown = variant && ShowOnPlacement(_states, *variant);
    Owner().SetActive(isShown);
    // Moved after ShowOnPlacement has used it; from here on the flags read the stored variant.
    TargetConcreteConfig = isShown ? std::move(variant) : std::nullopt;
    OfferIndex = index;
    IsFree = isShown && TargetConcreteConfig->ProductId.empty();
    BestPrice = isShown && TargetConcreteConfig->BestPrice;
    Selected = false;
    Completed = false;
}

void OfferContentViewModel::TryBuy() {
    if (TargetConcreteConfig && Interactable && !Completed) BuyClicked(*this);
}

}  // namespace game
