/*
 * Holds the values and timings of the rating bubble. The bound ratings are plain fields that
 * announce nothing by themselves, so Init and ShowRating do it after each assignment.
 */
#pragma once

#include "engine/events/event.h"
#include "engine/scene/ref.h"
#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class Animator;
}

namespace game {

// Counts to the house's new rating, and then disappears.
class HouseBubbleBuiltRatingViewModel : public ViewModelBehaviour {
public:
    int CurrentRating = 0;
    int RequiredRating = 0;
    // The owner should subscribe before the hide animation ends, and can destroy the bubble in its
    // handler.
    engine::Event<> Hidden;

    float RatingPercents() const;
    void Init(int prevRating, int currentRating, int requiredRating);
    void Hide();
    // Called by the animation.
    void HiddenHandler() { Hidden(); }

    BOUND(CurrentRating, RequiredRating, RatingPercents)
    RECORD_FROM(ViewModelBehaviour, HouseBubbleBuiltRatingViewModel, _timeBeforeRatingAnim, _ratingAnimTime,
                _timeToHide, _animator)

private:
    // Sets CurrentRating and notifies the bindings; the count calls it for its steps.
    void ShowRating(int rating);

    float _timeBeforeRatingAnim = 0;  // in seconds
    float _ratingAnimTime = 0;
    float _timeToHide = 0;
    engine::Ref<engine::Animator> _animator;
};

}  // namespace game
