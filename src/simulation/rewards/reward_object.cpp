/*
 * Defines the records of both reward object types and works out where a reward object is.
 */
#include "simulation/rewards/reward_object.h"

#include "engine/records/define.h"
#include "engine/scene/object.h"
#include "simulation/views/rewards/reward_object_view_base.h"

DEFINE_RECORD(game::RewardObject)
DEFINE_RECORD(game::ExtendedRewardObject)

namespace game {

// Drops the view's z; StoredPosition isn't updated here.
engine::Vector2 RewardObject::Position() const { return View ? View->Owner().Position().XY() : StoredPosition; }

}  // namespace game
