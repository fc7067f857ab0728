#pragma once

#include <vector>

#include "engine/binding/bound.h"
#include "engine/events/event.h"
#include "engine/input/pointer_event.h"
#include "engine/math/curve.h"

namespace engine {
class Camera;
}

namespace game {

class IZoomHandler;

// Put this on an object with a Collider, or above one. It receives the taps that a TouchHandlers sends into the scene.
class ISceneTouchHandler {
public:
    virtual void OnClick() = 0;

protected:
    ~ISceneTouchHandler() = default;
};

// Turns drags on its object into two smoothed axes, and taps into taps on the scene. While two fingers pinch, it does
// neither.
class TouchHandlers : public engine::Component,
                      public engine::IUpdated,
                      public engine::IBeginDragHandler,
                      public engine::IDragHandler,
                      public engine::IEndDragHandler,
                      public engine::IPointerClickHandler {
public:
    engine::Event<> OnClickEvent, OnBeginDragEvent, OnEndDragEvent, OnDragEvent;

    float XAxis() const { return _axes.X; }
    float YAxis() const { return _axes.Y; }

    void Construct(IZoomHandler& zoomHandler) { _zoomHandler = &zoomHandler; }
    void OnBeginDrag(const engine::PointerEvent& event) override { Drag(event, OnBeginDragEvent); }
    void OnDrag(const engine::PointerEvent& event) override { Drag(event, OnDragEvent); }
    void OnEndDrag(const engine::PointerEvent& event) override;
    void OnPointerClick(const engine::PointerEvent& event) override;
    void OnUpdate() override;

    BOUND(OnClickEvent, OnBeginDragEvent, OnEndDragEvent, OnDragEvent)
    RECORD_FROM(engine::Component, TouchHandlers, _sensitivityCurve, _sensitivity, gameCamera, touchMask)

private:
    void OnDisabled() override;
    void Drag(const engine::PointerEvent& event, const engine::Event<>& told);
    void TapScene(engine::Vector2 screenPoint) const;

    engine::Curve _sensitivityCurve{{{0, 1}}};  // the factor for a speed in inches a second
    engine::Vector2 _sensitivity{400, 100};
    engine::Ref<engine::Camera> gameCamera;  // if null, the main camera
    std::vector<engine::Layer> touchMask;
    IZoomHandler* _zoomHandler = nullptr;
    bool _dragged = false;
    engine::Vector2 _axes;
    engine::Vector2 _previous;
};

}  // namespace game
