#include "tutorial_holds.h"

#include <algorithm>
#include <map>
#include <optional>
#include <vector>

#include "step_kinds.h"
#include "tutorial/actions/tutorial_action.h"
#include "tutorial/assets/tutorial_graph.h"

namespace game {

namespace {

// Kinds that end after some time, even if the player does nothing. A window that he has opened himself is up to him.
constexpr std::string_view kOverInTime =
    "WaitUntilIgnoredAction, WaitTimeAction, SkipFramesAction, WaitForAnotherTutorialCompletionAction, "
    "WaitForTurnAction, WaitWindowClosedAction, WaitForEmptyWindowQueueAction, AllowWindowsQueuePriorities, "
    "MoveCameraAction, MoveCameraFromKeyAction, MoveCameraToEntityAction, MoveCameraToEntityCellAction, "
    "MoveCameraToLevelObjectAction, ShowAreaMarkerAction, ShowWorldMarkerAction, ShowWorldMarkerFromKeyAction, "
    "ShowLevelObjectWorldMarker, SpawnRewardObjectMarkersAction, ShowDragAction, ShowWayAction, "
    "CheckActionFinishAction";

// A state of the tutorial: the steps that are running at the same time.
struct Moment {
    std::set<const TutorialStep*> Running;
    bool HoldsOthers = false;
    bool IsHeLocked = false;  // the player can only do what the tutorial waits for
    auto operator<=>(const Moment&) const = default;
};
using Moments = std::vector<Moment>;

class HoldsSearch {
public:
    explicit HoldsSearch(bool isOnRequest) : _isOnRequest(isOnRequest) {}

    void Run(const TutorialStep& first) {
        std::set<Moment> seen;
        for (Moments ahead{{{&first}, _isOnRequest}}; !ahead.empty();) {
            const Moment moment = std::move(ahead.back());
            ahead.pop_back();
            if (!seen.insert(moment).second) continue;
            LetsGo(moment);
            for (Moment& next : After(moment, true)) ahead.push_back(std::move(next));
        }
    }

    std::set<const TutorialStep*> Endless;

private:
    static bool IsShort(const TutorialStep* step) {
        const ActionEnd end = step->Action->Kind->End;
        return end != ActionEnd::Waits && !IsOneOf(*step, kOverInTime) && !IsOneOf(*step, "ControlLiveOpsStateAction");
    }
    static bool IsOverInTime(const TutorialStep& step) {
        auto opensWindow = [](const TutorialStep* before) { return IsOneOf(*before, "OpenWindowAction"); };
        return IsOneOf(step, kOverInTime) ||
               (IsOneOf(step, "WaitWindowOpenedAction") && std::ranges::any_of(step.PreviousSteps, opensWindow));
    }

    Moment Following(Moment moment, const TutorialStep& ended, const std::vector<const TutorialStep*>& links) const {
        moment.Running.erase(&ended);
        if (IsOneOf(ended, kEndingOthers)) moment.Running.clear();
        moment.Running.insert(links.begin(), links.end());
        if (IsOneOf(ended, kTakingTurns)) moment.HoldsOthers = true;
        if (IsOneOf(ended, "EndMainTutorialAction")) moment.HoldsOthers = _isOnRequest;
        if (IsOneOf(ended, "LockInputAction")) moment.IsHeLocked = true;
        if (IsOneOf(ended, "UnlockInputAction")) moment.IsHeLocked = false;
        return moment;
    }

    // All states that may come next. If `hasPlayer` is false, only those that come by themselves after some time.
    Moments After(const Moment& moment, bool hasPlayer) const {
        Moments next;
        const auto first = std::ranges::find_if(moment.Running, IsShort);
        const bool isShort = first != moment.Running.end();
        for (const TutorialStep* step : moment.Running) {
            if (isShort ? step != *first : !hasPlayer && !IsOverInTime(*step)) continue;
            const bool mayFinish = !IsOneOf(*step, kAlwaysFailing) && (hasPlayer || !IsOneOf(*step, "ShowWayAction"));
            if (mayFinish) next.push_back(Following(moment, *step, step->NextSteps));
            if (step->Action->Kind->End == ActionEnd::Decides)
                next.push_back(Following(moment, *step, step->FailSteps));
        }
        return next;
    }

    // Whether the tutorial gives up the main role even if the player does nothing.
    bool LetsGo(const Moment& moment) {
        if (!moment.HoldsOthers || moment.IsHeLocked || moment.Running.empty()) return true;
        const auto [known, isNew] = _letsGo.emplace(moment, std::nullopt);
        if (known->second) return *known->second;
        // an already known state means that the tutorial is in a loop
        const Moments next = isNew ? After(moment, false) : Moments();
        if (next.empty()) Endless.insert(moment.Running.begin(), moment.Running.end());
        known->second = !next.empty() && std::ranges::all_of(next, [this](const Moment& each) { return LetsGo(each); });
        return *known->second;
    }

    const bool _isOnRequest;
    std::map<Moment, std::optional<bool>> _letsGo;  // empty while the state is being examined
};

}  // namespace

std::set<const TutorialStep*> FindEndlessHolds(const TutorialGraph& graph, bool isOnRequest) {
    HoldsSearch search(isOnRequest);
    search.Run(*graph.RootStep);
    return search.Endless;
}

}  // namespace game
