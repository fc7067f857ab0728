/*
 * Animates the bubble that counts down to the main reward. Both kinds of animation start with the
 * light's flight and change the counter only when it lands. An ordinary spin then ends with a
 * bounce, while a winning one goes on to Unlock, which plays its sounds and sends the reward to
 * the gift after set delays.
 */
#include "liveops/events/sand/ui/lottery_bubble_view_model.h"

#include <utility>

#include "engine/animation/animator.h"
#include "engine/motion/sequence.h"
#include "engine/particles/particle_system.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "services/audio/audio_service.h"
#include "ui/flights/ui_animations_manager.h"
#include "ui/rewards/reward_object_ui_controller.h"

DEFINE_COMPONENT(game::LotteryBubbleViewModel)
DEFINE_RECORD(game::LotteryBubbleViewModel::UnlockAnimation)

namespace game {

using namespace engine;

void LotteryBubbleViewModel::UnlockAnimation::Animate(std::function<void()> onCompleted) {
    // End a flight still under way, so that two tweens do not move the same particle.
    _flight.Kill();
    const Vector3 start = startPoint->Position(), way = endPoint->Position() - start;
    // The way turned by a quarter, with the same length, which makes delta a share of the way. For
    // a way of (10, 0), aside is (0, 10), and a delta of 0.2 with the curve at 1 shifts the light
    // by 2 to the side.
    const Vector3 aside(-way.Y, way.X);
    // Clear the old particles before the jump to the start.
    particle->Stop(ParticleStop::Clear);
    particle->Owner().SetPosition(start);
    particle->Play();
    _flight = engine::Animate(0.0f, 1.0f, duration,
                              [this, start, way, aside](float at) {
                                  particle->Owner().SetPosition(start + way * at - aside * (curve.At(at) * delta));
                              })
                  .Delay(startDelay)
                  .Ease(speedCurve)
                  .OnComplete([this, onCompleted] {
                      particle->Stop();
                      onCompleted();
                  })
                  .BoundTo(*particle);
}

void LotteryBubbleViewModel::Construct(UIAnimationsManager& flights, AudioService& audio) {
    _flights = &flights;
    _audio = &audio;
}

void LotteryBubbleViewModel::Animate(int spinsLeft) {
    unlockAnimation.Animate([this, spinsLeft] {
        animator->SetTrigger("Bounce");
        SpinsLeft = spinsLeft;
        _audio->Play("Lottery_Temp_generator_blink");
    });
}

void LotteryBubbleViewModel::AnimateUnlock(const std::string& rewardId, std::shared_ptr<RewardObject> rewardObject,
                                           int spinsLeft) {
    // The callback holds its own copies, so the reward object stays alive until the light lands.
    unlockAnimation.Animate([this, rewardId, rewardObject, spinsLeft] {
        SpinsLeft = spinsLeft;
        Unlock(rewardId, rewardObject);
    });
}

void LotteryBubbleViewModel::Unlock(const std::string& rewardId, const std::shared_ptr<RewardObject>& rewardObject) {
    animator->SetTrigger("Unlock");
    _audio->Play("Lottery_Temp_generator_blink");
    // Both delays count from this moment, not from each other. With the default values the sound
    // comes at 0.3 seconds and the reward at 0.5.
    After(rewardAudioDelay, [this] { _audio->Play("Lottery_Temp_generator_appear"); }).OnRealTime().BoundTo(*this);
    After(rewardDelay,
          [this, rewardId, rewardObject] {
              if (!Owner().IsActive()) return;  // the window has closed, and its gift lies on the board already
              // The gift may hold the object already, cached by LotteryViewModel::ClaimReward.
              // After a rare reward it may not, as that claim waits for a window to close.
              if (!gift->CachedRewardObject) gift->CacheRewardObject(rewardObject);
              if (!gift->View) gift->CreateView();
              _flights->SendLotteryBubbleObject(Owner(), *gift, {{rewardId, 1}});
          })
        .OnRealTime()
        .BoundTo(*this);
}

}  // namespace game
