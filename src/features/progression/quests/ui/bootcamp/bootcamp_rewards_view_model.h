/*
 * Presents the contents of the bootcamp gift in a window that has to be tapped twice. Construct
 * comes first, then SetData, which has to run at each showing before the first tap: it fills the
 * tiles, resets IsOpened and chooses the reward object that closing relies on.
 */
#pragma once

#include <string>

#include "engine/motion/tween.h"
#include "ui/windows/animated_window_base.h"

namespace engine {
class Skeleton;
}

namespace game {

class GameState;
class IConfigManager;
class PopupRewardsAnimator;
class QuestService;
class RewardList;
class RewardObjectUIController;

// The bootcamp's gift, which has been granted by now. The first tap opens it, the second takes what it held.
class BootcampRewardsViewModel final : public AnimatedWindowBase {
public:
    engine::Property<bool> IsOpened{this};

    void Construct(IConfigManager& configs, QuestService& quests, GameState& state);
    void SetData();
    // Doesn't close on the first call, so code that wants the window gone has to call it twice.
    void Close() override;

    BOUND(IsOpened)
    RECORD_FROM(AnimatedWindowBase, BootcampRewardsViewModel, _rewards, _rewardsAnimator, _giftGraphic,
                openAnimationDuration, closedAnimationName, openAnimationName, shineAnimationName, _flights, _gift)

private:
    void OnBeforeClose() override;
    void OnWindowClose() override;

    engine::Ref<RewardList> _rewards;
    engine::Ref<engine::Animator> _rewardsAnimator;
    engine::Ref<engine::Skeleton> _giftGraphic;
    float openAnimationDuration = 0;
    std::string closedAnimationName;
    std::string openAnimationName;
    std::string shineAnimationName;
    engine::Ref<PopupRewardsAnimator> _flights;
    engine::Ref<RewardObjectUIController> _gift;

    const IConfigManager* _configs = nullptr;
    const QuestService* _quests = nullptr;
    const GameState* _state = nullptr;
    // Pending between the first tap and the shine animation.
    engine::Tween _opening;
};

}  // namespace game
