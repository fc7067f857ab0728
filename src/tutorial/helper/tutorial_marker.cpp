#include "tutorial/helper/tutorial_marker.h"

#include "engine/scene/define_component.h"
#include "tutorial/helper/draw_at.h"

DEFINE_COMPONENT(game::TutorialMarker)

namespace game {

using namespace engine;

void TutorialMarker::SetParameters(Vector2 offset, float angle) {
    visual->SetLocalPosition({offset.X, offset.Y, 0});
    visual->SetLocalRotation(-angle);
}

void TutorialMarker::SetSelfDestruct(float duration) { Owner().DestroyAfter(duration); }

void TutorialMarker::OverrideSorting(int order) {
    if (overrideCanvas) DrawAt(*overrideCanvas, order);
}

}  // namespace game
