#pragma once

#include <functional>
#include <memory>

namespace game {

class Booster;

class IBoosterWindows {
public:
    virtual ~IBoosterWindows() = default;
    // Asks the player whether he wants to use the booster. Calls one of the two functions with his answer.
    virtual void Ask(std::shared_ptr<Booster> booster, std::function<void()> cancel, std::function<void()> confirm) = 0;
};

}  // namespace game
