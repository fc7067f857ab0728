#pragma once

#include "engine/events/event.h"
#include "engine/scene/component.h"

namespace game {

// Pixels to an inch: the screen's, or a usual figure where it tells none.
float ScreenDpi();

class IZoomHandler {
public:
    virtual ~IZoomHandler() = default;

    engine::Event<float> OnZoomEvent;

    bool IsZoomProcess() const { return _isZoomProcess; }
    // Once a frame.
    virtual void ProcessZoom() = 0;

protected:
    bool _isZoomProcess = false;
};

// Its steps are the inches by which two fingers have come nearer.
class MultiTouchZoomHandler final : public IZoomHandler {
public:
    void ProcessZoom() override;
};

// Its steps are notches of the wheel.
class DesktopZoomHandler final : public IZoomHandler {
public:
    void ProcessZoom() override;
};

// Runs the bound zoom handler, and passes its steps on. The board's camera has gestures of its own.
class ZoomHandlers : public engine::Component, public engine::IUpdated {
public:
    engine::Event<float> OnZoomEvent;

    void Construct(IZoomHandler& zoomHandler) { _zoomHandler = &zoomHandler; }
    void OnUpdate() override { _zoomHandler->ProcessZoom(); }

    RECORD_FROM(engine::Component, ZoomHandlers)

private:
    void OnStarted() override;

    IZoomHandler* _zoomHandler = nullptr;
};

}  // namespace game
