/*
 * Reads the id from the offer's config and starts the animation through an animator trigger.
 */
#include "offers/ui/buttons/offer_button_view_model.h"

#include "engine/animation/animator.h"
#include "engine/scene/define_component.h"
#include "save/config/liveops/offer_configs.h"

DEFINE_COMPONENT(game::OfferButtonViewModel)

namespace game {

using namespace engine;

// Offer must be set first, as it isn't checked.
const std::string& OfferButtonViewModel::TargetOfferId() const { return Offer->Id; }

void OfferButtonViewModel::PlayActivationAnimation() { _animator->SetTrigger("Activate"); }

}  // namespace game
