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
    std::optional<float> TargetZoom = {};  // if empty, the zoom doesn't change
    bool IgnoreActiveState = false;
    bool BlockUi = false;
    bool YieldsToTouch = false;  // a touch ends the flight, because it is meant for what the player sees now
    // Called at most once, and not if the focus is refused, stopped or replaced.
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
    // Shows the player what has happened outside the screen, when he pauses. Other flights, a hand that points at
    // something and text that he is reading come first. A touch ends this flight, and it is dropped when the target
    // isn't worth showing any more.
    void FocusWhenIdle(engine::Object& target, std::function<void()> onceInSight = {},
                       std::function<bool()> isWorthIt = {});
    void StopFocus();
    // True also when there is no focus.
    bool ReachedFocusTarget() const;
    // Whether the place can be seen between the HUD's rows.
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
    bool _yieldsToTouch = false;  // for the present flight
    bool _hitBorder = false;
    bool _mayBeBeyondBorder = false;  // true at the start of a flight, until the view is inside the border

    RECORD_FROM(CameraFlight, CameraFocusController)
};

}  // namespace game
