/*
 * Registers the simple bubbles, the countdown bubble and the super worker bubbles as components,
 * and holds no logic of its own.
 */
#include "ui/entity/bubbles/simple_bubbles.h"

#include "engine/scene/define_component.h"
#include "ui/entity/bubbles/resource_source_bubble_in_progress_view_model.h"
#include "ui/entity/bubbles/super_worker_bubbles.h"

// The common base is registered as well, so it can be used directly as a bubble that does nothing
// but report a tap.
DEFINE_COMPONENT(game::CommonBubbleInfoViewModel)
DEFINE_COMPONENT(game::CharacterBubblePreOrderViewModel)
DEFINE_COMPONENT(game::CharacterBubbleInProgressViewModel)
DEFINE_COMPONENT(game::CharacterBubbleReadyViewModel)
DEFINE_COMPONENT(game::HealBubbleInfoViewModel)
DEFINE_COMPONENT(game::StubBubbleReadyToActivateViewModel)
DEFINE_COMPONENT(game::ResourceSourceBubbleInProgressViewModel)
DEFINE_COMPONENT(game::SuperWorkerBarViewModel)
DEFINE_COMPONENT(game::SuperWorkerInProgressViewModel)
DEFINE_COMPONENT(game::EntityBubbleCanUseSuperWorkerViewModel)
