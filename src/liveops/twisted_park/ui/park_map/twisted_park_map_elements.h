#pragma once

#include <vector>

#include "engine/tasks/cancel.h"
#include "engine/tasks/task.h"
#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class Animator;
class Frame;
}  // namespace engine

namespace game {

struct TwistedVisualData;

// How the map in the park's window shows an area. If the park has changed, the map follows when the player sees it.
enum class TwistedParkAreaViewState { UnRevealed = 0, Locked = 1, Current = 2, Healed = 3 };
ENUM_NAMES(TwistedParkAreaViewState, UnRevealed, Locked, Current, Healed)

TwistedParkAreaViewState ViewStateOf(int areaIndex, const TwistedVisualData& shown);

class TwistedParkMapAreaAnimator final : public engine::Component {
public:
    void SetState(TwistedParkAreaViewState state);
    engine::Task<> UpdateState(TwistedParkAreaViewState newState, engine::CancelToken token);

    RECORD_FROM(engine::Component, TwistedParkMapAreaAnimator, _animator, currentAnimationDuration,
                healAnimationDuration)

private:
    engine::Ref<engine::Animator> _animator;
    float currentAnimationDuration = 0;
    float healAnimationDuration = 0;
};

class TwistedParkMapAreaViewModel final : public ViewModelBehaviour {
public:
    int AreaIndex() const { return areaIndex; }
    TwistedParkAreaViewState CurrentState() const { return _currentState; }
    void SetState(TwistedParkAreaViewState state);
    engine::Task<> UpdateState(TwistedParkAreaViewState newState, engine::CancelToken token);

    RECORD_FROM(ViewModelBehaviour, TwistedParkMapAreaViewModel, areaIndex, _animator)

private:
    int areaIndex = 0;
    engine::Ref<TwistedParkMapAreaAnimator> _animator;
    TwistedParkAreaViewState _currentState{};
};

// A cloud over an area that isn't revealed yet. When the area is revealed, it disperses.
class TwistedParkMapCloudViewModel final : public ViewModelBehaviour {
public:
    bool IsUnRevealed() const { return _isUnRevealed; }
    void SetState(TwistedParkAreaViewState state);
    void UpdateState(TwistedParkAreaViewState state);

    BOUND(IsUnRevealed)
    RECORD_FROM(ViewModelBehaviour, TwistedParkMapCloudViewModel, _animator)

private:
    void ShowCloud(bool isShown);

    engine::Ref<engine::Animator> _animator;
    TwistedParkAreaViewState _currentState{};
    bool _isInited = false;
    bool _isUnRevealed = false;
};

class TwistedParkMapBackgroundViewModel final : public ViewModelBehaviour {
public:
    bool IsHealed() const { return _isHealed; }
    void UpdateState(TwistedParkAreaViewState state);

    BOUND(IsHealed)
    RECORD_FROM(ViewModelBehaviour, TwistedParkMapBackgroundViewModel)

private:
    bool _isHealed = false;
};

// Tells the player that he can heal the park, until he has healed the first area.
class TwistedParkHealNewAreasAnimator final : public engine::Component {
public:
    void SetHidden();
    engine::Task<> PlayShow(engine::CancelToken token);
    engine::Task<> PlayHide(engine::CancelToken token);

    RECORD_FROM(engine::Component, TwistedParkHealNewAreasAnimator, _animator, openDuration, closeDuration)

private:
    engine::Ref<engine::Animator> _animator;
    float openDuration = 0;
    float closeDuration = 0;
};

}  // namespace game
