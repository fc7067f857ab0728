/*
 * Removes the bubble's object after a delay counted from its start, or at once through Hide.
 */
#include "ui/entity/bubbles/merge_five_bonus_bubble_view_model.h"

#include "engine/scene/define_component.h"
#include "engine/scene/object.h"

DEFINE_COMPONENT(game::MergeFiveBonusBubbleViewModel)

using namespace engine;

namespace game {

void MergeFiveBonusBubbleViewModel::OnStarted() { Owner().DestroyAfter(_destroyDelay); }

// Destroys the whole object, not just this component.
void MergeFiveBonusBubbleViewModel::Hide() { Owner().Destroy(); }

}  // namespace game
