/*
 * Shows live op windows and remembers, by id, which were shown and which closing windows are still
 * awaited. To tell whether a window is open, it searches the actions of the game sequence instead
 * of keeping a flag of its own.
 */
#include "liveops/framework/ui/live_ops_window_tracker.h"

#include "liveops/framework/base_live_ops_processor.h"
#include "liveops/framework/live_ops_kinds.h"
#include "liveops/framework/ui/windows/base_live_ops_window.h"
#include "ui/sequence/actions/open_window_action.h"
#include "ui/sequence/game_sequence.h"
#include "ui/sequence/i_game_sequence_service.h"

namespace game {

namespace {

// Null for a finished action, and for a window that is absent or of another type.
const BaseLiveOpsWindow* OpenLiveOpsWindowOf(const OpenWindowAction& action) {
    return action.IsFinished() ? nullptr : dynamic_cast<const BaseLiveOpsWindow*>(action.Window.Get());
}

// Whether this action shows a window of the live op. Empty when it doesn't tell.
std::optional<bool> ShowsLiveOp(const GameAction* action, std::string_view id) {
    // An open live op window gives a definite yes or no. A sequence gives only yes or nothing, so
    // the search goes on when none of its steps match.
    if (const auto* open = dynamic_cast<const OpenWindowAction*>(action)) {
        if (const BaseLiveOpsWindow* window = OpenLiveOpsWindowOf(*open)) return window->ID == id;
    }
    auto showsIt = [id](const OpenWindowAction& step) { return ShowsLiveOp(&step, id).value_or(false); };
    const auto* sequence = dynamic_cast<const GameSequence*>(action);
    if (sequence && sequence->TryGetAction<OpenWindowAction>(showsIt)) return true;
    return std::nullopt;
}

}  // namespace

void LiveOpsWindowTracker::ShowAtLaunch(const BaseLiveOpsProcessor& liveOp) {
    if (!liveOp.HasParam(LiveOpsParams::IgnoreShowOnStart)) Show(liveOp);
    // Remembered even if the parameter suppressed the window, so a later ShowOnce won't show it
    // either.
    _shown.insert(liveOp.Id());
}

void LiveOpsWindowTracker::ShowOnce(const BaseLiveOpsProcessor& liveOp) {
    if (_shown.insert(liveOp.Id()).second) Show(liveOp);
}

void LiveOpsWindowTracker::ShowClosingWindow(const BaseLiveOpsProcessor& liveOp) {
    if (AwaitsClosingWindow(liveOp.Id())) return;
    // The status machine also waits for a window that is open already: what is left is paid when it closes, and the
    // game may be closed before that.
    if (!IsCurrentWindowOpened(liveOp.Id())) Show(liveOp);
    // Added in both cases, whether the window was just shown or was open before. The check at the
    // top keeps repeated calls from showing it twice.
    _awaitingClose.insert(liveOp.Id());
}

bool LiveOpsWindowTracker::IsCurrentWindowOpened(std::string_view id) const {
    // The first definite answer wins: if the queue's current action shows another live op's
    // window, the result is false and the input actions aren't searched.
    if (auto answer = ShowsLiveOp(_sequence.AutoQueue().CurrentAction().get(), id)) return *answer;
    for (const GameActionPtr& action : _sequence.CurrentInputActions()) {
        if (auto answer = ShowsLiveOp(action.get(), id)) return *answer;
    }
    return false;
}

std::string_view LiveOpsWindowTracker::LiveOpIdOf(const UiWindowBase& window) const {
    const auto* own = dynamic_cast<const BaseLiveOpsWindow*>(&window);
    return own ? own->ID : std::string_view();
}

// The qualifier picks the free function; without it the method would call itself.
bool LiveOpsWindowTracker::WasLeftBehind(const UiWindowBase& window) const { return game::WasLeftBehind(window); }

void LiveOpsWindowTracker::Show(const BaseLiveOpsProcessor& liveOp) const {
    _ui.ShowLiveOpsPopUp(liveOp.Id(), liveOp.Config().Type);
}

}  // namespace game
