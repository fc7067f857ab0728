/*
 * Shows the old rating, counts to the new one after a delay, and later triggers the hide
 * animation. That animation calls HiddenHandler, which raises Hidden for the owner.
 */
#include "features/buildings/houses/ui/bubbles/house_bubble_built_rating_view_model.h"

#include "engine/animation/animator.h"
#include "engine/animation/clip_events.h"
#include "engine/motion/sequence.h"
#include "engine/motion/tween.h"
#include "engine/scene/define_component.h"
#include "ui/entity/bubble_values.h"

DEFINE_COMPONENT(game::HouseBubbleBuiltRatingViewModel)
CLIP_EVENTS(game::HouseBubbleBuiltRatingViewModel, HiddenHandler)

namespace game {

using namespace engine;

float HouseBubbleBuiltRatingViewModel::RatingPercents() const { return ShareOf(CurrentRating, RequiredRating); }

void HouseBubbleBuiltRatingViewModel::Init(int prevRating, int currentRating, int requiredRating) {
    // A count that still runs from an earlier Init would overwrite the new values.
    KillTweensOf(*this);
    RequiredRating = requiredRating;
    OnPropertyChanged("RequiredRating");
    ShowRating(prevRating);
    Animate(prevRating, currentRating, _ratingAnimTime, [this](int rating) { ShowRating(rating); })
        .Ease(Ease::Linear)
        .Delay(_timeBeforeRatingAnim)
        .BoundTo(*this);
    // Timed from Init and not from the end of the count, so _timeToHide has to be longer than the
    // delay and the count together for the final rating to be seen.
    After(_timeToHide, [this] { Hide(); }).BoundTo(*this);
}

void HouseBubbleBuiltRatingViewModel::Hide() { _animator->SetTrigger("Hide"); }

void HouseBubbleBuiltRatingViewModel::ShowRating(int rating) {
    CurrentRating = rating;
    // RatingPercents is computed from CurrentRating, so both are announced together.
    OnPropertyChanged("CurrentRating", "RatingPercents");
}

}  // namespace game
