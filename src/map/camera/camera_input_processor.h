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

    // If you drag something or move the camera yourself, block the gestures meanwhile: AddBlocker(this).
    template <class T>
    void AddBlocker(const T* blocker) {
        AddBlocker(blocker, engine::kTypeKey<T>);
    }
    void RemoveBlocker(const void* blocker);
    // Sets the state directly. The next change in the list of blockers overwrites it.
    void SetBlockStatus(bool isBlocked);
    bool IsBlocked() const { return _isBlocked; }

    // A drag moved the camera in this frame.
    bool IsInputActive() const { return _isInputActive; }
    // The present tap can't be the first one of a double tap.
    void ResetDoubleTap() { _doubleTap.Reset(); }
    // Whether a point on the screen isn't in the margins where touches don't count.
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
    bool _validateInput = false;  // ignores pointers that were pressed on the interface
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
    engine::Vector2 _lockedZone;  // the margins' widths, as shares of the screen
    engine::Vector2 _firstTouchPosition;
    engine::Vector2 _secondTouchPosition;
    engine::Vector2Int _screen;
    engine::Vector3 _place;                           // where this component has left the rig
    std::optional<engine::Vector3> _placeBeforePush;  // where it was before the screen's size changed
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
