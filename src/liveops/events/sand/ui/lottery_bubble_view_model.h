#pragma once

#include <functional>
#include <memory>
#include <string>

#include "engine/binding/property.h"
#include "engine/math/curve.h"
#include "engine/motion/tween.h"
#include "engine/scene/ref.h"
#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class Animator;
class Object;
class ParticleSystem;
}  // namespace engine

namespace game {

class AudioService;
class RewardObjectUIController;
class UIAnimationsManager;
struct RewardObject;

// Counts the spins to the next main reward. After each spin a light flies to it, and the last one opens it.
class LotteryBubbleViewModel final : public ViewModelBehaviour {
public:
    // A light that flies in a bow from one point to another.
    struct UnlockAnimation {
        engine::Curve curve;  // over the way: how far it is off the straight line
        float duration = 0.8f;
        engine::Curve speedCurve;
        float delta = 0;  // the greatest distance from the straight line, as a share of the way
        float startDelay = 0;
        engine::Ref<engine::ParticleSystem> particle;
        engine::Ref<engine::Object> startPoint, endPoint;

        void Animate(std::function<void()> onCompleted);
        // Changes the speed of a flight that is under way.
        void SetSpeed(float speed) {
            if (_flight.IsActive()) _flight.TimeScale(speed);
        }
        RECORD(UnlockAnimation, curve, duration, speedCurve, delta, startDelay, particle, startPoint, endPoint)

    private:
        engine::Tween _flight;
    };

    engine::Property<int> SpinsLeft{this};

    void Construct(UIAnimationsManager& flights, AudioService& audio);
    void Animate(int spinsLeft);
    // Lets the main reward fly out of the bubble into the gift.
    void AnimateUnlock(const std::string& rewardId, std::shared_ptr<RewardObject> rewardObject, int spinsLeft);
    void SetSpeed(float speed) { unlockAnimation.SetSpeed(speed); }

    BOUND(SpinsLeft)
    RECORD_FROM(ViewModelBehaviour, LotteryBubbleViewModel, unlockAnimation, animator, gift, rewardDelay,
                rewardAudioDelay)

private:
    void Unlock(const std::string& rewardId, const std::shared_ptr<RewardObject>& rewardObject);

    UnlockAnimation unlockAnimation;
    engine::Ref<engine::Animator> animator;
    engine::Ref<RewardObjectUIController> gift;
    float rewardDelay = 0.5f;
    float rewardAudioDelay = 0.3f;

    UIAnimationsManager* _flights = nullptr;
    AudioService* _audio = nullptr;
};

}  // namespace game
