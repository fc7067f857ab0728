#pragma once

namespace game {

// Marks the windows of live ops.
class ILiveOpsWindow {
protected:
    ~ILiveOpsWindow() = default;
};

}  // namespace game
