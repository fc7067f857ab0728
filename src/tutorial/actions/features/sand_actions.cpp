// The first spins of the shell wheel, whose class names begin with Lottery.
#include "liveops/events/i_main_event_lessons.h"
#include "tutorial/actions/define_action.h"

namespace game::tutorial {

using namespace engine;

// Both actions do nothing if the event isn't running.
struct OverrideLotteryAvailableRewardsAction : TutorialAction {
    void OnStart() override {
        if (ISandLessons* lottery = Get<IMainEventLessons>().Sand())
            lottery->OverrideExcludedIndices(lottery->RareRewards());
        Finish();
    }
    ACTION(OverrideLotteryAvailableRewardsAction, "Misc/Override lottery rewards")
};

struct ResetLotteryAvailableRewardsOverrideAction : TutorialAction {
    void OnStart() override {
        if (ISandLessons* lottery = Get<IMainEventLessons>().Sand()) lottery->ResetOverrideExcludedIndices();
        Finish();
    }
    ACTION(ResetLotteryAvailableRewardsOverrideAction, "Misc/Reset lottery rewards override")
};

}  // namespace game::tutorial
