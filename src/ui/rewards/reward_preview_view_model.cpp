/*
 * Fades a reward in and out through the alpha of its canvas group. Both directions go through
 * DoFade, which hands its tween to the caller.
 */
#include "ui/rewards/reward_preview_view_model.h"

#include "engine/motion/object_tweens.h"
#include "engine/scene/define_component.h"
#include "engine/ui/canvas_group.h"

DEFINE_COMPONENT(game::RewardPreviewViewModel)

namespace game {

using namespace engine;

Tween RewardPreviewViewModel::Show(bool withAnimation, std::string rewardId, std::string iconPath, int amount,
                                   RewardRarity rarity) {
    // The group is hidden before the data changes, so the new reward doesn't appear at the old
    // alpha.
    _canvasGroup->Alpha = 0;
    _rewardView->SetData(std::move(rewardId), std::move(iconPath), amount, rarity);
    return Show(withAnimation);
}

Tween RewardPreviewViewModel::DoFade(float alpha, bool withAnimation) {
    return FadeTo(*_canvasGroup, alpha, withAnimation ? _fadeDuration : 0);
}

}  // namespace game
