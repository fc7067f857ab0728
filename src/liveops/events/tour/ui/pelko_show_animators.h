#pragma once

#include <functional>

#include "engine/math/vector.h"
#include "engine/motion/tween.h"
#include "engine/scene/component.h"
#include "engine/scene/ref.h"

namespace engine {
class Animator;
class Object;
}  // namespace engine

namespace game {

class AudioService;

class PelkoShowBikeAnimator final : public engine::Component {
public:
    void Construct(AudioService& audio) { _audio = &audio; }
    // The place is an offset in the map.
    void InitBike(engine::Vector2 place);
    void AnimateBikeIdle(bool hasFuel);
    void AnimateBikeJump(engine::Vector2 target, std::function<void()> onComplete);

    RECORD_FROM(engine::Component, PelkoShowBikeAnimator, animator, facing, jumpDuration)

private:
    engine::Ref<engine::Animator> animator;
    engine::Ref<engine::Object> facing;  // flipped when the bike rides to the left
    float jumpDuration = 0.92f;
    AudioService* _audio = nullptr;
    engine::Tween _jump;
};

class PelkoShowFuelAnimator final : public engine::Component {
public:
    void PlayFuelFill();
    void PlayFuelIdle();
    void AnimateFuelIcon();
    void AnimateFireIcon(int previous, int current);

    RECORD_FROM(engine::Component, PelkoShowFuelAnimator, gauge, smallIcon, fireIcon)

private:
    engine::Ref<engine::Animator> gauge, smallIcon, fireIcon;
};

class PelkoShowMapAnimator final : public engine::Component {
public:
    void AnimateMapMove(float offset, bool immediately, std::function<void()> onComplete = {});

    RECORD_FROM(engine::Component, PelkoShowMapAnimator, moveDuration, bikeMoveDelay)

private:
    float moveDuration = 1;
    float bikeMoveDelay = 0.5f;
};

}  // namespace game
