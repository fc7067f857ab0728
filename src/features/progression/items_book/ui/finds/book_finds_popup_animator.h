#pragma once

#include "engine/scene/component.h"

namespace engine {
class Animator;
}

namespace game {

// Unveils the animal on the large card, and turns the page below it between its chain and its description.
class BookFindsPopupAnimator final : public engine::Component {
public:
    void UpdateState(bool isFound);
    void PlayOpenAnimal();
    void ToggleDescription();

    RECORD_FROM(engine::Component, BookFindsPopupAnimator, _cardAnimator, _descriptionAnimator)

private:
    void OnDisabled() override { _isOpened = false; }

    engine::Ref<engine::Animator> _cardAnimator;
    engine::Ref<engine::Animator> _descriptionAnimator;
    bool _isOpened = false;
};

}  // namespace game
