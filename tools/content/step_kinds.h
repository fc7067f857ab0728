#pragma once

#include <string_view>

namespace game {

class TutorialAction;
struct TutorialStep;

inline constexpr std::string_view kAlwaysFailing = "AnalyticsEventAction, CycleAnalyticsEventAction";
inline constexpr std::string_view kEndingOthers = "EndOtherStepsAction, AbortFindTutorialAction, ResetTutorialAction";
// After one of these steps all other lessons and windows wait.
inline constexpr std::string_view kTakingTurns =
    "WaitForAnotherTutorialCompletionAction, WaitForTurnAction, SetAsMainTutorialAction";

// Whether a step is of one of these kinds, such as "Kind, OtherKind field, ThirdKind !field". A field that is named
// must be true or filled; with "!" it must not.
bool IsOneOf(const TutorialStep& step, std::string_view kinds);

}  // namespace game
