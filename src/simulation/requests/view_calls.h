#pragma once

#include <string_view>

#include "engine/math/vector.h"
#include "engine/motion/tween.h"

// All that a rule may ask of an entity's picture at once; the rest it queues (view_requests.h). Each of these does
// nothing for an entity without a view.
namespace game {

class GameEntity;
struct RewardObject;

bool HasVisual(const GameEntity& entity);
// Shows the entity as it is now.
void RefreshVisual(const GameEntity& entity);
// The same for what a reward object holds.
void RefreshRewardView(const RewardObject& object);
// A trigger of content/animators/item.xml.
void PlayViewAnimation(const GameEntity& entity, std::string_view trigger);
// Takes back what has moved the visual away from its view.
void CenterVisual(const GameEntity& entity);

// The view glides to `position`, the place of the entity's cell. Without a view the tween is empty.
engine::Tween SlideView(const GameEntity& entity, engine::Vector3 position, float duration);
// The dragged view is back on its cell, which lies at `position`.
void PutViewDown(const GameEntity& entity, engine::Vector3 position);
// The view no longer leans towards a merge.
void RestView(const GameEntity& entity);

}  // namespace game
