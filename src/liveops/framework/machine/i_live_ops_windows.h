#pragma once

#include <string>

namespace game {

class BaseLiveOpsProcessor;
class UiWindowBase;

// The windows that the status machine asks for and waits for.
class ILiveOpsWindows {
public:
    virtual ~ILiveOpsWindows() = default;

    virtual void ShowAtLaunch(const BaseLiveOpsProcessor& liveOp) = 0;
    // Does nothing if this window was shown at the launch or by this function since the game started.
    virtual void ShowOnce(const BaseLiveOpsProcessor& liveOp) = 0;
    // Does nothing if a window of the live op is open.
    virtual void ShowClosingWindow(const BaseLiveOpsProcessor& liveOp) = 0;
    virtual bool AwaitsClosingWindow(const std::string& id) const = 0;
    // False when no closing window was awaited.
    virtual bool StopAwaiting(const std::string& id) = 0;

    virtual bool IsCurrentWindowOpened(std::string_view id) const = 0;
    // Empty for a window that belongs to no live op.
    virtual std::string_view LiveOpIdOf(const UiWindowBase& window) const = 0;
    // For a window that has closed: whether a travel closed it, so that it must be shown again.
    virtual bool WasLeftBehind(const UiWindowBase& window) const = 0;
};

}  // namespace game
