#pragma once

#include <string_view>

#include "engine/math/vector.h"
#include "engine/motion/tween.h"

// Everything that rules can do with an entity's view immediately. All else goes through queues (view_requests.h). If
// the entity has no view, these functions do nothing.
namespace game {

class GameEntity;
struct RewardObject;

bool HasVisual(const GameEntity& entity);
// Updates the view after the entity has changed.
void RefreshVisual(const GameEntity& entity);
// The same for a reward object, when its content has changed.
void RefreshRewardView(const RewardObject& object);
// "trigger" is one in content/animators/item.xml.
void PlayViewAnimation(const GameEntity& entity, std::string_view trigger);
// Moves the visual back to the place of its view.
void CenterVisual(const GameEntity& entity);

// Moves the view to `position`, which is the place of the entity's cell. Returns an empty tween when there is no view.
engine::Tween SlideView(const GameEntity& entity, engine::Vector3 position, float duration);
// Ends a drag: the view is on its cell again, which lies at `position`.
void PutViewDown(const GameEntity& entity, engine::Vector3 position);
// Ends the view's leaning towards a merge.
void RestView(const GameEntity& entity);

}  // namespace game
