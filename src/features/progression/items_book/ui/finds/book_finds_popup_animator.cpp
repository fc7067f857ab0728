#include "features/progression/items_book/ui/finds/book_finds_popup_animator.h"

#include <utility>

#include "engine/animation/animator.h"
#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::BookFindsPopupAnimator)

namespace game {

using namespace engine;

void BookFindsPopupAnimator::UpdateState(bool isFound) {
    _cardAnimator->SetTrigger(isFound ? "Opened" : "Closed");
    // When the player goes from one found animal to another, the page stays on the side that he has chosen.
    if (std::exchange(_isOpened, isFound) && isFound) return;
    _descriptionAnimator->SetTrigger(isFound ? "Description" : "Chain");
}

void BookFindsPopupAnimator::PlayOpenAnimal() {
    _isOpened = true;
    _cardAnimator->SetTrigger("Open");
    ToggleDescription();
}

void BookFindsPopupAnimator::ToggleDescription() { _descriptionAnimator->SetTrigger("Toggle"); }

}  // namespace game
