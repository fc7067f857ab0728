#pragma once

#include "engine/math/color.h"

namespace engine {
class Skeleton;
}

// Tints a skeleton by copies of its materials. There is one copy of each, which is used again and lasts as long as the
// skeleton. Each call ends the fade of the call before.
namespace game {

// Sets the tint at once. With a duration, fades to it from the present one.
void UpdateSkeletonMaterial(engine::Skeleton& skeleton, engine::Color color, float duration = 0);
// Goes back to the skeleton's own materials, at once or after a fade to their tint.
void ResetSkeletonMaterial(engine::Skeleton& skeleton, float duration = 0);

// Forgets the copies for one skeleton, or for all. What is shown doesn't change.
void ClearSkeletonCache(engine::Skeleton& skeleton);
void ClearAllCache();

}  // namespace game
