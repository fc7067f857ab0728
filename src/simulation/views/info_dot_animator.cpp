/*
 * Fades the dot by tweening its canvas group's alpha to 1 or 0 once the delay has passed; Hide
 * without arguments sets it to 0 at once.
 */
#include "simulation/views/info_dot_animator.h"

#include "engine/motion/object_tweens.h"
#include "engine/scene/define_component.h"
#include "engine/ui/canvas.h"
#include "engine/ui/canvas_group.h"

DEFINE_COMPONENT(game::InfoDotAnimator)

namespace game {

void InfoDotAnimator::Show(float duration, float delay) { engine::FadeTo(*CanvasGroup, 1, duration).Delay(delay); }
void InfoDotAnimator::Hide(float duration, float delay) { engine::FadeTo(*CanvasGroup, 0, duration).Delay(delay); }
void InfoDotAnimator::Hide() { CanvasGroup->Alpha = 0; }

}  // namespace game
