/*
 * Holds what one offer's button displays and passes a click on as an event that carries the button
 * itself, so one handler can tell by Offer which was tapped.
 */
#pragma once

#include <string>

#include "engine/binding/property.h"
#include "engine/events/event.h"
#include "engine/math/vector.h"
#include "engine/scene/ref.h"
#include "engine/time/time_span.h"
#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class Animator;
}

namespace game {

struct OfferCommonConfig;

// The button of one running offer.
class OfferButtonViewModel final : public ViewModelBehaviour {
public:
    engine::Property<std::string> ItemIcon{this};
    engine::Property<engine::TimeSpan> Timer{this};
    engine::Property<bool> IsActive{this};  // its window is open
    engine::Property<bool> ShowNotification{this};
    // Null in a fresh copy of the template. The panel sets it before it ranks or stores the
    // button, since TargetOfferId reads through it.
    const OfferCommonConfig* Offer = nullptr;
    engine::Event<OfferButtonViewModel&> Clicked;

    const std::string& TargetOfferId() const;
    void OnClicked() { Clicked(*this); }
    void PlayActivationAnimation();

    BOUND(ItemIcon, Timer, IsActive, ShowNotification, OnClicked)
    RECORD_FROM(ViewModelBehaviour, OfferButtonViewModel, _animator)

private:
    engine::Ref<engine::Animator> _animator;
};

}  // namespace game
