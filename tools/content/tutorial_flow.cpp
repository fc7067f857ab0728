#include "tutorial_flow.h"

#include <algorithm>
#include <set>

#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "step_kinds.h"
#include "tutorial/actions/tutorial_action.h"
#include "tutorial/assets/tutorial_graph.h"
#include "tutorial_holds.h"

namespace game {

using namespace engine;

namespace {

// Kinds whose effect stays after the tutorial's end, and the kinds that undo it. Fields are written as in IsOneOf.
struct Undoing {
    std::string_view Sets, Undoes;
};
constexpr Undoing kUndoings[] = {
    {"LockInputAction", "UnlockInputAction"},
    {"SetInputStateAction !_isActive", "UnlockInputAction, SetInputStateAction _isActive"},
    {"SetClickPositionsAction positions",
     "UnlockInputAction, HideMapBlockersAction, SetClickPositionsAction !positions"},
    {"SetClickAreasAction",
     "UnlockInputAction, HideMapBlockersAction, ResetClickAreasAction, WaitAreaUnlockAction unlockAreas"},
    {"SetMoveBlockersAction, SetMoveBlockersFromKeyAction", "UnlockInputAction, RemoveMoveBlockersAction"},
    {"SetFloatingClickStateAction isLocked",
     "UnlockInputAction, HideMapBlockersAction, SetFloatingClickStateAction !isLocked"},
    {"RewardObjectInteractionStateAction !allowInteraction",
     "UnlockInputAction, HideMapBlockersAction, RewardObjectInteractionStateAction allowInteraction"},
    {"ShowMapBlockersAction, ShowMapBlockersFromKeyAction, ShowMapBlockersForLevelObjectAction, HighlightViewsAction",
     "HideMapBlockersAction"},
    {"HideEntityUIAction", "ShowEntityUIAction, UnlockInputAction, HideMapBlockersAction"},
    {"ShowEntityViewAction, ShowEntityFromKeyViewAction, ShowDragAction", "HideEntityViewAction"},
    {"OverrideSpawnPositionsAction, OverrideSpawnPositionsFromKeyAction", "ClearSpawnPositionsAction"},
    {"OverrideLotteryAvailableRewardsAction", "ResetLotteryAvailableRewardsOverrideAction"},
    {"OverrideDovoredoVaruRewardAction rewardIDs", "OverrideDovoredoVaruRewardAction !rewardIDs"},
    {"AllowBrindleAutoSpinAction !isAllowed", "AllowBrindleAutoSpinAction isAllowed"},
    {"OverrideCompletionPriceAction", "ClearCompletionPriceAction"},
    {"OverrideIngredientsPriceAction", "ClearIngredientsPriceAction"},
    {"OverrideShopItemPriceAction", "ClearOverrideShopItemPriceAction"},
    {"ShowDialogAction, ShowDialogFromKeyAction", "HideDialogAction, CleanHighlightsAction"},
    {"CustomHighlightUIElementAction", "DisableCustomHighlightUIElementAction, CleanHighlightsAction"},
    {"HighlightUIElementAction, HighlightUIElementsAction", "DisableHighlightUIElementAction"},
    {"HighlightQuestElementAction questID", "HighlightQuestElementAction !questID"},
    {"HideUIPanelsAction", "ShowUIPanelsAction"},
    {"SetEnergyHelpStateAction isActive", "SetEnergyHelpStateAction !isActive"},
    {"ShowAreaMarkerAction, ShowWorldMarkerAction, ShowWorldMarkerFromKeyAction, ShowLevelObjectWorldMarker, "
     "ControlAnimalsFeedAction",
     "HideMarkersFromSourceAction, HideWorldMarkersAction"},
    {"ShowUIMarkerAction, ShowQuestMarkerAction",
     "HideMarkersFromSourceAction, HideUIMarkerAction, CleanHighlightsAction"},
    {"CreateUIViewAction", "DestroyUIViewAction"},
    {"SetUIElementInteractableAction _onlyElementInteractable, SetUIElementsInteractableAction "
     "_onlyElementInteractable, SetUIWindowInteractableAction !interactable",
     "SetUIElementInteractableAction !_onlyElementInteractable, SetUIElementsInteractableAction "
     "!_onlyElementInteractable, SetUIWindowInteractableAction interactable"},
    {"SetWindowCloseLockerAction !isInteractable", "SetWindowCloseLockerAction isInteractable"},
    {"SetGameLockStateAction isActive", "SetGameLockStateAction !isActive"},
    {"SetWindowQueueStateAction isLocked", "SetWindowQueueStateAction !isLocked, LockWindowQueueAction autoUnlock"},
    {"SetHarborAvailableItemsClickAction indices", "ResetHarborAvailableItemsClickAction"},
    {"SetManufacturingAvailableItemsClickAction indices", "ResetManufacturingAvailableItemsClickAction"},
    {"SetManufacturingAvailableItemsDragAction indices", "ResetManufacturingAvailableItemsDragAction"},
    {"SetManufacturingAvailableItemsLongClickAction indices", "ResetManufacturingAvailableItemsLongClickAction"},
    {"ForceManufacturingIngredientsBuyAction forceBuy", "ForceManufacturingIngredientsBuyAction !forceBuy"},
    {"SetManufacturingAutoCollectAction !autoCollect", "SetManufacturingAutoCollectAction autoCollect"},
    {"OpenBoosterHelpWindowOverrideClickAction !resetOnCleanup, OpenMergeHelpWindowOverrideClickAction "
     "!resetOnCleanup, "
     "OpenWindowOverrideClickAction !resetOnCleanup, UseCollectableOverrideClickAction !resetOnCleanup, "
     "CommandOverrideClickAction !resetOnCleanup",
     "ResetClickOverrideAction"},
};
// What the player notices of a lesson.
constexpr std::string_view kFlights =
    "MoveCameraAction, MoveCameraFromKeyAction, MoveCameraToEntityAction, MoveCameraToEntityCellAction, "
    "MoveCameraToLevelObjectAction, ShowWayAction, ShowPresentAction, ShowDragAction";
constexpr std::string_view kHandsOnBoard =
    "ShowAreaMarkerAction, ShowWorldMarkerAction, ShowWorldMarkerFromKeyAction, ShowLevelObjectWorldMarker, "
    "SpawnRewardObjectMarkersAction, ShowUseAction, ControlAnimalsFeedAction";
constexpr std::string_view kOtherSigns =
    "ShowDialogAction, ShowDialogFromKeyAction, ShowUIMarkerAction, ShowQuestMarkerAction, CreateUIViewAction, "
    "ShowEntityViewAction, "
    "ShowEntityFromKeyViewAction, ShowMapBlockersAction, ShowMapBlockersFromKeyAction, "
    "ShowMapBlockersForLevelObjectAction, CustomHighlightUIElementAction, OpenWindowAction";
constexpr std::string_view kGifts =
    "AddCurrencyAction, AddResourcesAction, TryAddResourcesAction, CreateEntityAction, UnlockFreeEnergyAction";

float Number(TutorialAction& action, std::string_view name) {
    const ActionFields fields = action.Fields();
    return *static_cast<const float*>(std::ranges::find(fields, name, &ActionField::Name)->Value);
}

using Steps = std::vector<const TutorialStep*>;
using StepSet = std::set<const TutorialStep*>;

// Whether the tutorial can come from this step to its end without passing one of these kinds. Branches run side by
// side, so it is enough if one of them passes it.
bool CanEndWithout(const TutorialStep& step, std::string_view kinds, StepSet road = {}) {
    if (!road.insert(&step).second) return false;
    auto allEscape = [&](const Steps& branches) {
        return std::ranges::all_of(branches, [&](const TutorialStep* next) {
            return !IsOneOf(*next, kinds) && CanEndWithout(*next, kinds, road);
        });
    };
    return (!IsOneOf(step, kAlwaysFailing) && allEscape(step.NextSteps)) ||
           (step.Action->Kind->End == ActionEnd::Decides && allEscape(step.FailSteps));
}

// Finds the first steps of `kinds` on all ways from here that don't pass a step of the kinds `before` first.
void FindWithout(const TutorialStep& step, std::string_view before, std::string_view kinds, StepSet& visited,
                 Steps& found) {
    if (IsOneOf(step, before) || !visited.insert(&step).second) return;
    if (IsOneOf(step, kinds)) return found.push_back(&step);
    for (const TutorialStep* next : step.NextSteps) FindWithout(*next, before, kinds, visited, found);
    for (const TutorialStep* next : step.FailSteps) FindWithout(*next, before, kinds, visited, found);
}

bool ReachesCheckpoint(const TutorialStep& step, StepSet& visited) {
    if (!visited.insert(&step).second) return false;
    auto reaches = [&visited](const TutorialStep* next) { return ReachesCheckpoint(*next, visited); };
    return !step.Action->StageID.empty() || std::ranges::any_of(step.NextSteps, reaches) ||
           std::ranges::any_of(step.FailSteps, reaches);
}

// Whether the tutorial gets from the step to the goal at once, without a step between them that waits or fails.
bool LeadsAtOnceTo(const TutorialStep& step, const TutorialStep& goal, StepSet& visited) {
    if (step.Action->Kind->End == ActionEnd::Waits || IsOneOf(step, kAlwaysFailing) || !visited.insert(&step).second)
        return false;
    return std::ranges::any_of(
        step.NextSteps, [&](const TutorialStep* next) { return next == &goal || LeadsAtOnceTo(*next, goal, visited); });
}

// The steps of a branch, until it ends all other branches.
struct Branch {
    StepSet Steps, Enders;

    explicit Branch(const TutorialStep& first) { Follow(first); }
    void Follow(const TutorialStep& step) {
        if (IsOneOf(step, "EndOtherStepsAction")) return void(Enders.insert(&step));
        if (!Steps.insert(&step).second) return;
        for (const TutorialStep* next : step.NextSteps) Follow(*next);
        for (const TutorialStep* next : step.FailSteps) Follow(*next);
    }
};

struct FlowCheck {
    const TutorialGraph& Graph;
    bool IsOnRequest;
    Faults& Found;
    const bool IsResumed = !IsOnRequest && !Graph.Tutorial->CompleteOnRestart;

    void Report(const TutorialAction& action, std::string_view reason) const {
        Found.push_back(Format("{0}: {1} {2}", action.Place, action.Kind->Name, reason));
    }

    // The first checkpoint that a branch reaches replaces the one before the branches. So after a restart a branch
    // without one would be lost.
    void Branches(const Steps& branches) const {
        StepSet visited;
        auto reaches = [&visited](const TutorialStep* branch) { return ReachesCheckpoint(*branch, visited); };
        if (!IsResumed || branches.size() < 2 || std::ranges::none_of(branches, reaches)) return;
        for (const TutorialStep* branch : branches) {
            if (branch->Action->StageID.empty())
                Report(*branch->Action, "begins a branch that a restart would lose; give it a stageID");
        }
    }

    // A branch that ends the others may do so before they have undone what they have set.
    void Rivals(const Steps& branches) const {
        if (branches.size() < 2) return;
        std::vector<Branch> rivals;
        for (const TutorialStep* branch : branches) rivals.emplace_back(*branch);
        for (const Branch& ended : rivals) {
            for (const Branch& winner : rivals) {
                if (&winner == &ended) continue;
                for (const TutorialStep* ender : winner.Enders) {
                    for (const TutorialStep* setter : ended.Steps) Leftovers(*setter, *ender);
                }
            }
        }
    }

    // `step` is the linked step from which the ways are followed: the setter itself, or the one beside which it runs.
    void Leftovers(const TutorialStep& setter, const TutorialStep& step) const {
        for (const auto& [sets, undoes] : kUndoings) {
            if (IsOneOf(setter, sets) && CanEndWithout(step, undoes))
                Report(*setter.Action, Format("outlives the tutorial on a road without {0}", undoes));
        }
    }

    void SideSteps(const Steps& sides, const TutorialStep& host) const {
        for (const TutorialStep* side : sides) {
            Leftovers(*side, host);
            if (side->Action->Kind->End == ActionEnd::Waits && CanEndWithout(host, kEndingOthers))
                Report(*side->Action,
                       "may outlast the last step, and then the tutorial never ends; add an EndOtherStepsAction");
        }
    }

    void Without(const TutorialStep& from, std::string_view before, std::string_view kinds,
                 std::string_view reason) const {
        Steps found;
        StepSet visited;
        FindWithout(from, before, kinds, visited, found);
        for (const TutorialStep* step : found) Report(*step->Action, reason);
    }

    // Checks that lessons wait for their turn: at the start, at each checkpoint from which a restart goes on, and after
    // they have given up the main role.
    void Turns(const TutorialStep& step) const {
        const bool isBeginning = &step == Graph.RootStep || (IsResumed && !step.Action->StageID.empty());
        if (IsOneOf(step, "WaitForTurnAction")) {
            Without(step, kFlights, kHandsOnBoard, "may point off the screen; move the camera there before it");
        } else if (isBeginning || IsOneOf(step, "EndMainTutorialAction")) {
            for (std::string_view signs : {kFlights, kHandsOnBoard, kOtherSigns})
                Without(step, "WaitForTurnAction", signs, "comes out of turn; put a WaitForTurnAction before it");
        }
        if (IsOneOf(step, "WaitTimeAction") &&
            std::ranges::any_of(step.NextSteps, [](auto* next) { return IsOneOf(*next, kEndingOthers); }))
            Report(*step.Action, "runs out while the player follows; use a WaitUntilIgnoredAction");
    }

    // Checks that a dialogue isn't closed after a fixed time, which may be too short for slow readers.
    void Speech(const TutorialStep& step) const {
        constexpr float kMoment = 1;
        if (!IsOneOf(step, "WaitTimeAction") || Number(*step.Action, "duration") <= kMoment) return;
        auto leads = [](const TutorialStep& from, const TutorialStep& to) {
            StepSet visited;
            return &from == &to || LeadsAtOnceTo(from, to, visited);
        };
        auto isSpeech = [&](const auto& entry) {
            return IsOneOf(entry.second, "ShowDialogAction") && leads(entry.second, step);
        };
        auto isItsEnd = [&](const auto& entry) {
            return IsOneOf(entry.second, "HideDialogAction") &&
                   std::ranges::any_of(step.NextSteps, [&](auto* next) { return leads(*next, entry.second); });
        };
        if (std::ranges::any_of(Graph.Steps, isSpeech) && std::ranges::any_of(Graph.Steps, isItsEnd))
            Report(*step.Action, "may cut short what is said; use a WaitUntilIgnoredAction");
    }

    // Checks that a lesson shows nothing more after the player has passed it over. Its trigger decides when it comes
    // back.
    void PassedOver(const TutorialStep& step) const {
        if (!IsOneOf(step, "WaitUntilIgnoredAction")) return;
        for (std::string_view signs : {kFlights, kHandsOnBoard, kOtherSigns})
            Without(step, "", signs,
                    "comes though he has passed the lesson over; end it, and let its trigger bring it back");
    }

    // Checks the lessons that belong to a quest. They are repeated as long as the quest is open, and must show the
    // player something else if they can't be taught now.
    void Quest(const TutorialStep& step) const {
        const auto* trigger = Graph.Tutorial->Trigger<QuestLessonTrigger>();
        if (!trigger || trigger->QuestID.empty()) return;
        if (IsOneOf(step, "WaitForTurnAction") && CanEndWithout(step, "CheckQuestOpenAction"))
            Report(*step.Action, "may take a minute, and its quest be done by then; add a CheckQuestOpenAction");
        if (IsOneOf(step, "HasCustomDataAction failOnMissingData, CheckEntityAction") && step.FailSteps.empty())
            Report(*step.Action, "leaves him alone when it fails; lead on to a ShowWayAction");
        if (IsOneOf(step, "WaitForEntityExistsAction"))
            Report(*step.Action,
                   "leaves him alone with the bubble that holds it; search, and lead on to a ShowWayAction");
        if (IsOneOf(step, kGifts))
            Report(*step.Action, "gives again each time the lesson comes back; give it in a tutorial of its own");
    }

    // Checks that a tutorial for which the player has asked gives up the main role. The other ones do so by themselves
    // at their end.
    void MainRole(const TutorialStep& step) const {
        if (IsOneOf(step, kTakingTurns) && CanEndWithout(step, "EndMainTutorialAction"))
            Report(*step.Action, "keeps the main role from all lessons and windows; add an EndMainTutorialAction");
    }

    void Step(const TutorialStep& step) const {
        IsOnRequest ? MainRole(step) : Turns(step);
        Speech(step);
        PassedOver(step);
        Quest(step);
        Branches(step.NextSteps);
        Branches(step.FailSteps);
        Rivals(step.NextSteps);
        Rivals(step.FailSteps);
        Leftovers(step, step);
        SideSteps(step.PreconditionSteps, step);
        if (StepSet visited; LeadsAtOnceTo(step, step, visited)) Report(*step.Action, "is in a loop that never waits");
        if (IsOneOf(step, kAlwaysFailing) && step.FailSteps.empty() && !step.NextSteps.empty())
            Report(*step.Action, "always fails; lead on with onFail");
        if (IsOneOf(step, "HasCustomDataAction !failOnMissingData"))
            Report(*step.Action, "may wait for ever; set failOnMissingData");
    }

    void Run() const {
        const TutorialAction& first = *Graph.RootStep->Action;
        if (IsResumed && first.StageID.empty())
            Report(first, "is the first step, and needs a stageID unless completeOnRestart is set");
        SideSteps(Graph.Preconditions, *Graph.RootStep);
        for (const TutorialStep* step : FindEndlessHolds(Graph, IsOnRequest))
            Report(*step->Action, "holds whoever plays on; let a WaitUntilIgnoredAction run beside it");
        for (const auto& action : Graph.Tutorial->TutorialActions) {
            auto step = Graph.Steps.find(action->GUID);
            if (step == Graph.Steps.end()) {
                Report(*action, "is never reached");
            } else if (step->second.TransitionType != TransitionType::Precondition) {
                Step(step->second);
            }
        }
    }
};

}  // namespace

void CheckTutorialFlow(const TutorialGraph& graph, bool isOnRequest, Faults& faults) {
    FlowCheck{graph, isOnRequest, faults}.Run();
}

}  // namespace game
