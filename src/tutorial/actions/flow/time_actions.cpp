#include "tutorial/actions/define_action.h"

namespace game::tutorial {

using namespace engine;

struct SkipFramesAction : TutorialAction {
    int frameCount = 1;
    int _skippedCount = -1;

    void Process(float) override { FinishIf(++_skippedCount >= frameCount); }
    bool ShouldSkip() const override { return _skippedCount < frameCount; }
    WAITING_ACTION(SkipFramesAction, "Common/Skip frames", frameCount)
};

// A frame with several passes counts once for each.
struct WaitTimeAction : TutorialAction {
    float duration = 0;
    float currentTime = 0;

    void Process(float deltaTime) override {
        currentTime += deltaTime;
        FinishIf(currentTime > duration);
    }
    WAITING_ACTION(WaitTimeAction, "Common/Wait time", duration)
};

}  // namespace game::tutorial
