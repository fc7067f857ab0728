#pragma once

#include <span>
#include <vector>

#include "engine/math/vector.h"
#include "engine/motion/ease.h"
#include "engine/motion/tween.h"
#include "engine/scene/ref.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class OfferContentViewModel;

// The row of a chain's steps. One more card than can be seen waits to the right.
class ChainOfferCardsSwitcherViewModel final : public ViewModelBehaviour {
public:
    using Cards = std::span<const engine::Ref<OfferContentViewModel>>;

    Cards AllCards() const { return _cards; }
    Cards VisibleCards() const { return AllCards().first(_cards.size() - 1); }

    void SelectStep(int step);
    // Lets the first card leave, and the waiting one come in.
    void Shift();
    // Ends the animation of a shift at once.
    void Settle() { _shifting.Complete(); }

    RECORD_FROM(ViewModelBehaviour, ChainOfferCardsSwitcherViewModel, _cards, _leftXPosition, _rightXPosition, _delay,
                _duration, _ease)

private:
    void ChangeCardsInteractable(bool isInteractable);

    std::vector<engine::Ref<OfferContentViewModel>> _cards;
    float _leftXPosition = 0;
    float _rightXPosition = 0;
    float _delay = 0;
    float _duration = 0;
    engine::Ease _ease = engine::Ease::OutQuad;
    engine::Tween _shifting;
};

}  // namespace game
