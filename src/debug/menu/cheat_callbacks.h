#pragma once

#include <functional>
#include <memory>
#include <vector>

namespace game {

// Told apart by its address, so that it can be taken back.
using CheatCallback = std::shared_ptr<const std::function<void()>>;

// The views that want to hear of a change.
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

// The state of a switch in the menu: see CheatPage::Switch.
struct CheatSwitch {
    bool IsOn = false;
    CheatCallbacks Changed = {};
};

}  // namespace game
