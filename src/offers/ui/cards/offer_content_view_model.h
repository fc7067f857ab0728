#pragma once

#include <optional>

#include "engine/binding/property.h"
#include "engine/events/event.h"
#include "engine/math/vector.h"
#include "offers/ui/cards/offer_content_panel.h"
#include "save/config/liveops/offer_configs.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

// The card of one variant, with its own take button.
class OfferContentViewModel final : public ViewModelBehaviour {
public:
    engine::Property<bool> IsFree{this};
    engine::Property<bool> Selected{this};
    engine::Property<bool> Completed{this};
    engine::Property<bool> BestPrice{this};
    engine::Property<bool> Interactable{this, true};
    // Raised only while the card shows a variant.
    engine::Event<OfferContentViewModel&> BuyClicked;

    std::optional<OfferConcreteConfig> TargetConcreteConfig;  // the shown variant, with its placeholders resolved
    int OfferIndex = 0;

    // Without a variant, or a panel for its placement, the card is hidden.
    void Fill(std::optional<OfferConcreteConfig> variant, int index);
    void TryBuy();

    BOUND(IsFree, Selected, Completed, BestPrice, Interactable, TryBuy)
    RECORD_FROM(ViewModelBehaviour, OfferContentViewModel, _states)

private:
    OfferPlacements _states;
};

}  // namespace game
