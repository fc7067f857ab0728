#pragma once

#include <functional>
#include <optional>

#include "map/camera/camera_flight.h"

namespace game {

class IUiManager;
class UiInputBlocker;

struct FocusOptions {
    std::optional<float> TargetZoom = {};  // none: the zoom stays
    bool IgnoreActiveState = false;
    bool BlockUi = false;
    // Called at most once; not when the focus is refused, stopped or replaced.
    std::function<void()> OnComplete = {};
};

// Flies the camera to where a target stands.
class CameraFocusController : public CameraFlight {
public:
    void Construct(IUiManager& uiManager) { _uiManager = &uiManager; }

    void Focus(engine::Object* target, FocusOptions options = {});
    void StopFocus();
    // Also true while nothing is focused.
    bool ReachedFocusTarget() const;

private:
    void Step();
    void Complete();

    IUiManager* _uiManager = nullptr;
    engine::Ref<UiInputBlocker> _uiBlocker;
    std::function<void()> _onComplete;
    bool _hitBorder = false;
    bool _mayBeBeyondBorder = false;  // since the start of the flight

    RECORD_FROM(CameraFlight, CameraFocusController)
};

}  // namespace game
