#include "liveops/framework/ui/hud/progress_animator.h"

#include "support/ui_fixture.h"

namespace game {
namespace {

class ProgressAnimatorTest : public UiTest, public IViewModelWithProgress, public IViewModelWithRecord {
protected:
    void SetUp() override {
        UiTest::SetUp();
        Animator = Make(R"(<Object> <ProgressAnimator _fillTime="1"/> </Object>)").Get<ProgressAnimator>();
    }
    int TargetProgress() const override { return Target; }
    void SetTargetProgress(int value) override { Target = value; }
    int CurrentProgress() const override { return Current; }
    void SetCurrentProgress(int value) override { Current = value; }
    int Record() const override { return Best; }
    void SetRecord(int value) override { Best = value; }

    void ExpectAfter(float seconds, int current, int target) {
        Loop.RunFor(seconds);
        EXPECT_NEAR(Current, current, 3);
        EXPECT_EQ(Target, target);
    }

    ProgressAnimator* Animator = nullptr;
    int Current = 50, Target = 100, Best = 0;
};

TEST_F(ProgressAnimatorTest, PastALevelTheOldBarFillsFirstAndTheLevelIsRemembered) {
    Animator->AnimateProgress(*this, 1, 50, 200);
    ExpectAfter(0.6f, 95, 100);
    ExpectAfter(0.2f, 20, 200);
    Animator->AnimateProgress(*this, 1, 120, 200);
    ExpectAfter(0.5f, 70, 200);
    ExpectAfter(1, 120, 200);
}

TEST_F(ProgressAnimatorTest, AnOverflowStartsAgainOrGoesOnWhileTheRecordCounts) {
    int completions = 0;
    Current = 80;
    Animator->AnimateRecord(*this, 9, [&] { ++completions; });
    Animator->AnimateProgress(*this, 130, 150, true, false, [&] { ++completions; });
    ExpectAfter(0.3f, 95, 100);
    ExpectAfter(0.4f, 115, 150);
    ExpectAfter(1, 130, 150);
    EXPECT_EQ(completions, 2);
    EXPECT_EQ(Best, 9);

    Current = Target = 0;
    Animator->AnimateProgress(*this, 30, 40, true, true);
    ExpectAfter(0.5f, 15, 40);
}

}  // namespace

}  // namespace game
