#pragma once

#include <functional>
#include <memory>
#include <vector>

namespace game {

// A pointer, so that the same callback can be removed later.
using CheatCallback = std::shared_ptr<const std::function<void()>>;

// The callbacks that are called after a change.
class CheatCallbacks {
public:
    void Listen(const CheatCallback& callback, bool subscribe) {
        if (subscribe) {
            _callbacks.push_back(callback);
        } else {
            std::erase(_callbacks, callback);
        }
    }
    void Raise() const {
        for (const CheatCallback& callback : std::vector(_callbacks)) (*callback)();
    }

private:
    std::vector<CheatCallback> _callbacks;
};

// The state of a switch in the menu. See CheatPage::Switch.
struct CheatSwitch {
    bool IsOn = false;
    CheatCallbacks Changed = {};
};

}  // namespace game
