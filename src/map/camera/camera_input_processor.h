#pragma once

#include <optional>
#include <vector>

#include "engine/container/type_key.h"
#include "engine/scene/component.h"
#include "map/camera/input/camera_inputs.h"
#include "map/camera/input/double_tap_zoom.h"

namespace game {

class CameraBorderProcessor;
class CameraMovementProcessor;
struct CameraSettings;

// Turns drags, pinches, the wheel and double taps into movements of the camera.
class CameraInputProcessor : public engine::Component, public engine::IUpdated {
public:
    void Init(const CameraSettings& settings);

    // Whoever drags something or moves the camera itself switches the gestures off meanwhile: AddBlocker(this).
    template <class T>
    void AddBlocker(const T* blocker) {
        AddBlocker(blocker, engine::kTypeKey<T>);
    }
    void RemoveBlocker(const void* blocker);
    // Beside the list of blockers: the next change of that list overrules it.
    void SetBlockStatus(bool isBlocked);
    bool IsBlocked() const { return _isBlocked; }

    // A drag moved the camera in this frame.
    bool IsInputActive() const { return _isInputActive; }
    // The tap under way does not begin a double tap.
    void ResetDoubleTap() { _doubleTap.Reset(); }
    // Whether a screen point lies outside of the dead margins.
    bool PositionWithinBorder(engine::Vector2 position) const;
    const CameraInputs& Inputs() const { return _inputs; }

    void OnUpdate() override;

private:
    enum class InputSource { Mouse, Touch };

    void OnStarted() override;
    void AddBlocker(const void* blocker, const engine::TypeKey& type);
    bool Counts(const ScreenInput& input) const { return _validateInput ? input.ActiveAndValid : input.Active; }
    void FollowScreenSize();
    void ProcessInput();
    void UpdateCanMove(const ScreenInput& single);
    void BeginDragStep(InputSource source);
    void ProcessMouse();
    bool ProcessDoubleTap();
    void ProcessTouches();

    engine::Ref<CameraMovementProcessor> _cameraMovementProcessor;
    engine::Ref<CameraBorderProcessor> _cameraBorderProcessor;
    bool _validateInput = false;  // pointers that went down on the interface don't count
    float _mouseScrollMultiplier = 1;
    float _minDistanceForMovement = 0;
    bool _zoomForDoubleTap = false;
    float _tapMaxDistance = 0;
    float _doubleTapWaitTime = 0;
    float _simulatingTouchMultiplier = 1;

    std::vector<const void*> _blockers;
    std::vector<int> _clickPointerIds;
    std::vector<int> _validTouches;
    CameraInputs _inputs;
    DoubleTapZoom _doubleTap;
    InputSource _inputSource = InputSource::Mouse;
    engine::Vector2 _lockedZone;
    engine::Vector2 _firstTouchPosition;
    engine::Vector2 _secondTouchPosition;
    engine::Vector2Int _screen;
    engine::Vector3 _place;                           // of the rig, as this component left it
    std::optional<engine::Vector3> _placeBeforePush;  // where it stood when the screen took another size
    bool _isBlocked = false;
    bool _wasBlocked = false;
    bool _isInputActive = false;
    bool _canMove = false;
    bool _isZoomCenterSet = false;

    RECORD_FROM(engine::Component, CameraInputProcessor, _cameraMovementProcessor, _cameraBorderProcessor,
                _validateInput, _mouseScrollMultiplier, _minDistanceForMovement, _zoomForDoubleTap, _tapMaxDistance,
                _doubleTapWaitTime, _simulatingTouchMultiplier)
};

}  // namespace game
