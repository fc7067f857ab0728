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
    // Unless its launch or an earlier call has had its turn since the game started.
    virtual void ShowOnce(const BaseLiveOpsProcessor& liveOp) = 0;
    // Unless a window of the live op is open already.
    virtual void ShowClosingWindow(const BaseLiveOpsProcessor& liveOp) = 0;
    virtual bool AwaitsClosingWindow(const std::string& id) const = 0;
    // False when none was awaited.
    virtual bool StopAwaiting(const std::string& id) = 0;

    virtual bool IsCurrentWindowOpened(std::string_view id) const = 0;
    // Empty for a window that belongs to no live op.
    virtual std::string_view LiveOpIdOf(const UiWindowBase& window) const = 0;
    // Of one that has closed: a travel took it away, so it comes again.
    virtual bool WasLeftBehind(const UiWindowBase& window) const = 0;
};

}  // namespace game
