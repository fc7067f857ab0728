#pragma once

#include "engine/math/color.h"

namespace engine {
class Skeleton;
}

// Tints a skeleton with copies of its materials. It has one copy of each, however often it is tinted, and they end with
// it. Each call ends the fade of the one before.
namespace game {

// At once, or with a duration from the colour that it shows now.
void UpdateSkeletonMaterial(engine::Skeleton& skeleton, engine::Color color, float duration = 0);
// Back to its own materials: at once, or when it has faded to their colours.
void ResetSkeletonMaterial(engine::Skeleton& skeleton, float duration = 0);

// Lets go of the copies of one skeleton, or of all. What is shown stays as it is.
void ClearSkeletonCache(engine::Skeleton& skeleton);
void ClearAllCache();

}  // namespace game
