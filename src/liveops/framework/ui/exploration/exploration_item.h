#pragma once

#include <string>

#include "engine/motion/tween.h"
#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class Animator;
class Canvas;
class Skeleton;
}  // namespace engine

// One sticker of an ExplorationViewModel. Its template is windows/live_ops/sticker.
namespace game {

class AudioService;

class ExplorationItemAnimator : public ViewModelBehaviour {
public:
    void Construct(AudioService& audio) { _audio = &audio; }

    void PlayClosed();
    void PlayOpened();
    // Tears the paper off.
    void PlayOpen();

    RECORD_FROM(ViewModelBehaviour, ExplorationItemAnimator, _animator, _rewardGraphic, _rewardParent, _rewardCanvas,
                _claimAnimationDuration)

protected:
    virtual void OnPlayOpen() {}

private:
    engine::Ref<engine::Animator> _animator;
    engine::Ref<engine::Skeleton> _rewardGraphic;
    engine::Ref<engine::Object> _rewardParent;
    engine::Ref<engine::Canvas> _rewardCanvas;  // may be absent
    float _claimAnimationDuration = 0;

    AudioService* _audio = nullptr;
    engine::Tween _hiding;
};

class ExplorationItemViewModel final : public ViewModelBehaviour {
public:
    engine::Property<std::string> ID{this};
    engine::Property<std::string> Icon{this};
    engine::Property<int> Reward{this};  // 0 when there is none
    engine::Property<bool> IsLast{this};

    // If the item is found and its gift not collected yet, the sticker tears open after the delay.
    void Setup(bool isExplored, bool isCollected, float delay);

    BOUND(ID, Icon, Reward, IsLast)
    RECORD_FROM(ViewModelBehaviour, ExplorationItemViewModel, _animator)

private:
    engine::Ref<ExplorationItemAnimator> _animator;
};

}  // namespace game
