#include "liveops/events/sweets/dovoredo_varu_service.h"
#include "runner/scenario.h"

STEP("reels show") {
    auto* luck = scenario.Run.Get<game::DovoredoVaruService>().GetActiveProcessor();
    Require(luck, "the sweet machine isn't running");
    luck->OverrideUseResult(step.Rest());
}
