/*
 * Declares the tracker behind ILiveOpsWindows; its two sets of ids live only as long as the
 * object.
 */
#pragma once

#include <set>

#include "liveops/framework/machine/i_live_ops_windows.h"

namespace game {

class IGameSequenceService;
class LiveOpsesUIService;

class LiveOpsWindowTracker final : public ILiveOpsWindows {
public:
    LiveOpsWindowTracker(LiveOpsesUIService& ui, IGameSequenceService& sequence) : _ui(ui), _sequence(sequence) {}

    void ShowAtLaunch(const BaseLiveOpsProcessor& liveOp) override;
    void ShowOnce(const BaseLiveOpsProcessor& liveOp) override;
    void ShowClosingWindow(const BaseLiveOpsProcessor& liveOp) override;
    bool AwaitsClosingWindow(const std::string& id) const override { return _awaitingClose.contains(id); }
    // True only if the id was awaited, so a second call for the same id returns false.
    bool StopAwaiting(const std::string& id) override { return _awaitingClose.erase(id) > 0; }
    bool IsCurrentWindowOpened(std::string_view id) const override;
    std::string_view LiveOpIdOf(const UiWindowBase& window) const override;
    bool WasLeftBehind(const UiWindowBase& window) const override;

private:
    void Show(const BaseLiveOpsProcessor& liveOp) const;

    const LiveOpsesUIService& _ui;
    const IGameSequenceService& _sequence;
    // Ids are added and never removed, which limits ShowOnce to one window per id.
    std::set<std::string> _shown;
    // Holds an id from ShowClosingWindow until StopAwaiting.
    std::set<std::string> _awaitingClose;
};

}  // namespace game
