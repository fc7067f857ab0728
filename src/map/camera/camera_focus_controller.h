#pragma once

#include <functional>
#include <optional>

#include "engine/container/injected.h"
#include "map/camera/camera_flight.h"

namespace game {

class ITutorialHelper;
class IUiManager;
class PlayerPace;
class UILayerService;
class UiInputBlocker;

struct FocusOptions {
    std::optional<float> TargetZoom = {};  // none: the zoom stays
    bool IgnoreActiveState = false;
    bool BlockUi = false;
    bool YieldsToTouch = false;  // his next tap is for what he sees now
    // Called at most once; not when the focus is refused, stopped or replaced.
    std::function<void()> OnComplete = {};
};

// Flies the camera to where a target stands.
class CameraFocusController : public CameraFlight, public engine::IUpdated {
public:
    void Construct(IUiManager& uiManager, engine::Lazy<ITutorialHelper> hands, const UILayerService& windows,
                   const PlayerPace& player) {
        _uiManager = &uiManager;
        _hands = hands;
        _windows = &windows;
        _player = &player;
    }

    void Focus(engine::Object* target, FocusOptions options = {});
    // To what has happened out of sight, once the player pauses. Any other flight, what a hand shows and what he reads
    // by then go first, and a touch on the way ends this one. So does what is no longer worth the flight.
    void FocusWhenIdle(engine::Object& target, std::function<void()> onceInSight = {},
                       std::function<bool()> isWorthIt = {});
    void StopFocus();
    // Also true while nothing is focused.
    bool ReachedFocusTarget() const;
    // Between the HUD's rows.
    bool IsInSight(const engine::Object& place) const;

private:
    void OnUpdate() override;
    void Step();
    void Complete();

    IUiManager* _uiManager = nullptr;
    std::optional<engine::Lazy<ITutorialHelper>> _hands;
    const UILayerService* _windows = nullptr;
    const PlayerPace* _player = nullptr;
    engine::Ref<UiInputBlocker> _uiBlocker;
    std::function<void()> _onComplete;
    engine::Ref<engine::Object> _outOfSight;
    std::function<void()> _onceInSight;
    std::function<bool()> _isWorthIt;
    bool _yieldsToTouch = false;  // the present flight
    bool _hitBorder = false;
    bool _mayBeBeyondBorder = false;  // since the start of the flight

    RECORD_FROM(CameraFlight, CameraFocusController)
};

}  // namespace game
