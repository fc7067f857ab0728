#pragma once

#include <memory>

namespace game {

class RewardObjectUIController;
struct RewardObject;

// The window's chest shows these items from the next flight on. Usually the gifts and the event share one reward
// object. If the chest holds another one, that drops onto the board. Null changes nothing.
void CollectInChest(RewardObjectUIController& chest, const std::shared_ptr<RewardObject>& items);

}  // namespace game
