/*
 * Shows an icon that waits hidden before its flight. SetDelay saves the visual's scale, hides it
 * and schedules the start; OnActivation restores that scale, multiplied by the relative one, and
 * shows it.
 */
#include "ui/flights/objects/collectable_spline_object.h"

#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"
#include "engine/ui/canvas.h"
#include "engine/ui/widgets/image.h"
#include "ui/splines/spline_object_handler.h"

DEFINE_COMPONENT(game::CollectableSplineObject)

namespace game {

using namespace engine;

void CollectableSplineObject::SetSprite(SpriteRef sprite) { image->Sprite = sprite; }

void CollectableSplineObject::SetDelay(float delay) {
    _scale = visualTransform->LocalScale();
    visualTransform->SetActive(false);
    // If the handler has gone by the time the delay ends, nothing starts.
    After(delay, [this] {
        if (auto handler = Handler.lock()) handler->Activate();
    }).BoundTo(*this);
}

Canvas& CollectableSplineObject::MainCanvas() const { return *mainCanvas; }

void CollectableSplineObject::OnActivation() {
    visualTransform->SetLocalScale(_scale * _relativeScale);
    visualTransform->SetActive(true);
}

}  // namespace game
