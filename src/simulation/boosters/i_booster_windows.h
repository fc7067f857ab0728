#pragma once

#include <functional>
#include <memory>

namespace game {

class Booster;

class IBoosterWindows {
public:
    virtual ~IBoosterWindows() = default;
    // Asks the player whether the booster shall be used. One of the two is called with the answer.
    virtual void Ask(std::shared_ptr<Booster> booster, std::function<void()> cancel, std::function<void()> confirm) = 0;
};

}  // namespace game
