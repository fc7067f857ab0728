#pragma once

#include <memory>

namespace game {

class RewardObjectUIController;
struct RewardObject;

// Has the window's chest show these items from the next flight on. The gifts and the event share one as a rule; should
// another one wait there, it drops onto the board. Null changes nothing.
void CollectInChest(RewardObjectUIController& chest, const std::shared_ptr<RewardObject>& items);

}  // namespace game
