#include "liveops/framework/ui/exploration/exploration_item.h"

#include "engine/animation/animator.h"
#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"
#include "engine/skeleton/skeleton.h"
#include "engine/ui/canvas.h"
#include "services/audio/audio_service.h"

DEFINE_COMPONENT(game::ExplorationItemAnimator)
DEFINE_COMPONENT(game::ExplorationItemViewModel)

namespace game {

using namespace engine;

void ExplorationItemAnimator::PlayClosed() { _animator->Play("IventRewardItem_Closed"); }

void ExplorationItemAnimator::PlayOpened() { _animator->Play("IventRewardItem_Opened"); }

void ExplorationItemAnimator::PlayOpen() {
    OnPlayOpen();
    _animator->Play("IventRewardItem_Open");
    _audio->PlayPelkoShowStickerTearoff();
    _rewardGraphic->SetAnimation(0, "sticker_tearoff", false);
    if (_rewardCanvas) _rewardCanvas->OverrideSorting = true;
    _hiding.Kill();
    _hiding = After(_claimAnimationDuration, [this] { _rewardParent->SetActive(false); }).BoundTo(*this);
}

void ExplorationItemViewModel::Setup(bool isExplored, bool isCollected, float delay) {
    if (isCollected) return _animator->PlayOpened();
    if (!isExplored) return _animator->PlayClosed();
    After(delay, [this] { _animator->PlayOpen(); }).BoundTo(*this);
}

}  // namespace game
