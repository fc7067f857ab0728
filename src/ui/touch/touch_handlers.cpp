/*
 * Converts pointer events into two smoothed axes and into taps on colliders in the scene.
 * Construct must supply the zoom handler before the first event, since the handlers use it without
 * a test. _dragged ties the events together: Drag sets it, a click is ignored while it is set, and
 * OnUpdate zeroes the axes once it is cleared.
 */
#include "ui/touch/touch_handlers.h"

#include "engine/graphics/camera.h"
#include "engine/loop/frame_loop.h"
#include "engine/scene/define_component.h"
#include "engine/scene/scenes.h"
#include "engine/space/collider.h"
#include "engine/ui/graphic.h"
#include "ui/touch/zoom_handlers.h"

namespace game {

using namespace engine;

namespace {

constexpr size_t kMostSceneHits = 30;

}  // namespace

// Receives touches, and draws nothing.
class NullGraphics : public Surface {
    RECORD_FROM(Surface, NullGraphics)
};

void TouchHandlers::Drag(const PointerEvent& event, const Event<>& told) {
    if (_zoomHandler->IsZoomProcess()) return;
    _dragged = true;
    // The speed divides by the frame's time. In a frame without any, the axes keep their values,
    // but the event is still sent.
    if (float seconds = FrameLoop::Current().Clock().Delta; seconds > 0) {
        float speed = event.Delta.Length() / ScreenDpi() / seconds;
        Vector2 sample = event.Delta * _sensitivityCurve.At(speed) * _sensitivity;
        // The mean of this sample and the last: after a rest, two samples of 10 give 5 and then
        // 10.
        _axes = (sample + std::exchange(_previous, sample)) / 2;
    }
    told();
}

void TouchHandlers::OnEndDrag(const PointerEvent&) {
    // Cleared before the zoom test, so that a drag that ends during a pinch doesn't block later
    // clicks.
    _dragged = false;
    if (_zoomHandler->IsZoomProcess()) return;
    _axes = _previous = {};
    OnEndDragEvent();
}

void TouchHandlers::OnPointerClick(const PointerEvent& event) {
    if (_dragged || _zoomHandler->IsZoomProcess()) return;
    TapScene(event.Position);
    OnClickEvent();
}

void TouchHandlers::OnUpdate() {
    if (!_dragged) _axes = {};
}

// A hidden object isn't told when its drag ends.
void TouchHandlers::OnDisabled() {
    _axes = {};
    _dragged = false;
}

void TouchHandlers::TapScene(Vector2 screenPoint) const {
    const Camera* camera = gameCamera ? gameCamera.Get() : Camera::Main();
    if (!camera) return;
    Vector2 point = camera->ScreenToWorld(screenPoint).XY();
    std::vector<Collider*> hits = Scenes::Current().AllComponents<Collider>();
    std::erase_if(hits, [&](const Collider* collider) {
        // An object's layer must be listed, so an empty touchMask lets no tap through.
        return std::ranges::count(touchMask, collider->Owner().DrawLayer) == 0 || !collider->IsWorking() ||
               !collider->Contains(point);
    });
    hits.resize(std::min(hits.size(), kMostSceneHits));
    // The camera looks along the z axis, so the nearest object comes first.
    std::ranges::stable_sort(hits, {}, [](const Collider* hit) { return hit->Owner().Position().Z; });
    // A hit with no handler on or above it doesn't stop the tap, which goes on to the next one
    // behind. The first handler found ends the search.
    for (const Collider* hit : hits) {
        if (auto* handler = hit->Owner().GetAbove<ISceneTouchHandler>()) return handler->OnClick();
    }
}

}  // namespace game

DEFINE_COMPONENT(game::NullGraphics)
DEFINE_COMPONENT(game::TouchHandlers)
