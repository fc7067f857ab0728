/*
 * Hides active hands and shows them again when this component is destroyed.
 */
#include "tutorial/helper/hands_aside.h"

#include "engine/scene/object.h"

namespace game {

using namespace engine;

void HandsAside::Hide(Object& hand) {
    // A hand that was already hidden isn't remembered, so OnDestroyed won't show it.
    if (!hand.IsActive()) return;
    hand.SetActive(false);
    _hidden.emplace_back(hand);
}

void HandsAside::OnDestroyed() {
    for (const Ref<Object>& hand : _hidden) {
        if (hand) hand->SetActive(true);
    }
}

}  // namespace game
