#include "tutorial/helper/hands_aside.h"

#include "engine/scene/object.h"
#include "tutorial/helper/tutorial_marker.h"

namespace game {

using namespace engine;

void HandsAside::Hide(const std::vector<Ref<TutorialMarker>>& hands) {
    for (const Ref<TutorialMarker>& hand : hands) {
        if (!hand || !hand->Owner().IsActive()) continue;
        hand->Owner().SetActive(false);
        _hidden.push_back(hand);
    }
}

HandsAside::~HandsAside() {
    for (const Ref<TutorialMarker>& hand : _hidden) {
        if (hand) hand->Owner().SetActive(true);
    }
}

}  // namespace game
