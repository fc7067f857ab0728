// The sweet machine, whose class names begin with DovoredoVaru. These actions do nothing if the event isn't running.
#include "liveops/events/i_main_event_lessons.h"
#include "tutorial/actions/define_action.h"

namespace game::tutorial {

using namespace engine;

struct OverrideDovoredoVaruRewardAction : TutorialAction {
    std::vector<std::string> rewardIDs;  // what the first reels show; an empty list leaves it to chance again

    void OnStart() override {
        if (ISweetsLessons* luck = Get<IMainEventLessons>().Sweets()) luck->OverrideUseResult(rewardIDs);
        Finish();
    }
    ACTION(OverrideDovoredoVaruRewardAction, "MainLiveOps/Override brindles luck rewards", rewardIDs)
};

struct SetDovoredoVaruMultiplierAction : TutorialAction {
    static constexpr int MaxAttempts = 10;
    int multiplier = 0;

    void OnStart() override {
        ISweetsLessons* luck = Get<IMainEventLessons>().Sweets();
        if (!luck) return Finish();
        for (int i = 0; i < MaxAttempts && luck->Multiplier() != multiplier; ++i) luck->SwitchMultiplier();
        if (luck->Multiplier() != multiplier) LogError(Format("Can't set multiplier {0}", multiplier), Place);
        luck->ShowMultiplier();
        Finish();
    }
    ACTION(SetDovoredoVaruMultiplierAction, "MainLiveOps/Set brindles luck multiplier", multiplier)
};

struct AllowBrindleAutoSpinAction : TutorialAction {
    bool isAllowed = false;

    void OnStart() override {
        if (ISweetsLessons* luck = Get<IMainEventLessons>().Sweets()) luck->AllowAutoSpins(isAllowed);
        Finish();
    }
    ACTION(AllowBrindleAutoSpinAction, "MainLiveOps/Set allow brindles luck autospin", isAllowed)
};

}  // namespace game::tutorial
