#pragma once

#include "engine/events/event.h"
#include "engine/scene/component.h"

namespace game {

// The pixels in an inch of the screen, or a common value if the screen doesn't tell.
float ScreenDpi();

class IZoomHandler {
public:
    virtual ~IZoomHandler() = default;

    engine::Event<float> OnZoomEvent;

    bool IsZoomProcess() const { return _isZoomProcess; }
    // Called once a frame.
    virtual void ProcessZoom() = 0;

protected:
    bool _isZoomProcess = false;
};

// Its steps tell by how many inches two fingers have come nearer to each other.
class MultiTouchZoomHandler final : public IZoomHandler {
public:
    void ProcessZoom() override;
};

// Its steps are notches of the mouse wheel.
class DesktopZoomHandler final : public IZoomHandler {
public:
    void ProcessZoom() override;
};

// Runs the bound zoom handler, and passes its steps on. The board's camera doesn't use this: it has gestures of its
// own.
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
