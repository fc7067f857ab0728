/*
 * Registers the helper and opens its AnimationFinishedHandler to events in animation clips.
 */
#include "ui/dialogues/animation_finished_helper.h"

#include "engine/animation/animator.h"
#include "engine/animation/clip_events.h"
#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::AnimationFinishedHelper)
CLIP_EVENTS(game::AnimationFinishedHelper, AnimationFinishedHandler)
