#pragma once

#include <string_view>

namespace game {

class TutorialAction;
struct TutorialStep;

inline constexpr std::string_view kAlwaysFailing = "AnalyticsEventAction, CycleAnalyticsEventAction";
inline constexpr std::string_view kEndingOthers = "EndOtherStepsAction, AbortFindTutorialAction, ResetTutorialAction";
// All other lessons and windows wait from then on.
inline constexpr std::string_view kTakingTurns =
    "WaitForAnotherTutorialCompletionAction, WaitForTurnAction, SetAsMainTutorialAction";

// "Kind, OtherKind field, ThirdKind !field". A field that is named must be true, or filled.
bool IsOneOf(const TutorialStep& step, std::string_view kinds);

}  // namespace game
