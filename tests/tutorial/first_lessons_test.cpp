#include <filesystem>

#include "engine/graphics/camera.h"
#include "engine/input/input.h"
#include "engine/random/random.h"
#include "tutorial/helper/hand_demonstration.h"
#include "tutorial/helper/tutorial_helper.h"
#include "tutorial/tutorial_fixture.h"

using namespace engine;
using namespace game;

namespace {

// The shipped lessons, from a new game on.
class FirstLessonsTest : public TutorialTest {
protected:
    struct Lesson {
        const char *Id, *Quest;
    };
    static constexpr Lesson kLessons[] = {{"T_start", ""}, {"T_bush", "q_01_bush"}, {"T_five", "q_02_five"}};

    void Obey() {
        Game.Wait(1.5f);
        for (const char* button : {"Collect", "Ok"}) {
            if (Player.Sees(button)) return Player.Tap(Player.Find(button));
        }
        FollowHand(Game, Player);
    }
    // Plays all lessons, with a disturbance before each move.
    void PlayLessons(const std::function<void()>& disturb) {
        Game.Load();
        for (const Lesson& lesson : kLessons) {
            GiveStoryQuest(Game, lesson.Quest);
            for (int move = 0; move < 60 && !IsFinished(lesson.Id); ++move) {
                disturb();
                Obey();
            }
            ASSERT_TRUE(IsFinished(lesson.Id)) << lesson.Id << " holds " << Holds();
            EXPECT_EQ(Holds(), "") << lesson.Id;
        }
    }
};

TEST_F(FirstLessonsTest, RestartedInAnyFrameTheFirstMergeIsTaughtOrOver) {
    for (int frames : {0, 1, 2, 20, 70}) {
        Game.Restart();
        Game.Frames(frames);
    }
    EXPECT_TRUE(Contains(Holds(), "hand"));
    FollowHand(Game, Player);
    for (int frames : {0, 1, 30}) {
        Game.Restart();
        Game.Frames(frames);
        EXPECT_EQ(Holds(), "");
    }
    EXPECT_TRUE(IsFinished("T_start"));
    EXPECT_EQ(EntityIdAt(Game, {4, 5}), "flower_2");
}

TEST_F(FirstLessonsTest, RestartedAtEachStepTheLessonsGoOn) {
    // Each round gets one step further before the restart.
    int moves = 0, untilRestart = 0;
    PlayLessons([&] {
        if (untilRestart-- > 0) return;
        Game.Wait(0.3f);
        Game.Restart();
        untilRestart = moves++ / 2;
    });
    EXPECT_GE(moves, 4);
}

struct RandomFingersTest : FirstLessonsTest, testing::WithParamInterface<int> {};

TEST_P(RandomFingersTest, LeaveNothingLocked) {
    Random whim;
    whim.Seed(GetParam());
    auto somewhere = [&] { return Vector2{whim.Between(0.0f, 540.0f), whim.Between(200.0f, 800.0f)}; };
    PlayLessons([&] {
        for (int i = 0; i < 8; ++i) {
            const Vector2 point = somewhere();
            i % 4 == 3 ? Player.Drag(point, somewhere()) : Player.Tap(point);
        }
        Game.Wait(3);  // a lesson comes only in a pause
    });
}
INSTANTIATE_TEST_SUITE_P(Seeds, RandomFingersTest, testing::Values(1, 2, 3));

TEST_F(FirstLessonsTest, AFlickThatMergesNothingDoesNotTrapThePlayer) {
    Game.Load();
    Game.Wait(2);
    const TutorialEntityView& hand = *Get<TutorialHelper>().FakeView;
    const Vector2 from = Camera::Main()->WorldToScreen(hand.DefaultPosition()),
                  to = Camera::Main()->WorldToScreen(hand.TargetPosition());
    Player.Down(from);
    Player.MoveTo(from + Vector2{0, -40});
    Input::Current().Feed.FingerMove(0, to);
    Input::Current().Feed.FingerUp(0, to);
    Obey();
    Game.Wait(1.5f);
    EXPECT_TRUE(IsFinished("T_start"));
    EXPECT_EQ(Holds(), "");
}

TEST_F(FirstLessonsTest, TheBushLessonPointsAgainAfterAClosedPanelAndGivesUpWhenIgnored) {
    Game.Load();
    Obey();
    GiveStoryQuest(Game, "q_01_bush");
    Game.Wait(3);
    Obey();
    Game.Wait(0.5f);
    ASSERT_TRUE(Player.Sees("Use"));
    Player.Tap({20, 700});
    Game.Wait(1);
    EXPECT_FALSE(Player.Sees("Use"));
    EXPECT_EQ(Holds(), "windows hand speech");
    Game.Wait(45);
    EXPECT_TRUE(IsFinished("T_bush"));
    EXPECT_EQ(Holds(), "");
}

TEST_F(FirstLessonsTest, BerriesFromAChestDontEndTheBushLesson) {
    Game.Load();
    Obey();
    GiveStoryQuest(Game, "q_01_bush");
    Game.Wait(4);
    PutEntity(Game, {6, 6}, "berry_1");
    Game.Wait(1);
    EXPECT_FALSE(IsFinished("T_bush"));
    EXPECT_EQ(Holds(), "windows hand speech");
}

TEST_F(FirstLessonsTest, TheSaveOfTheFirstVersionIsNotTaughtAgain) {
    Game.Quit();
    namespace fs = std::filesystem;
    fs::copy("tests/saves/first_island", Data.Path(),
             fs::copy_options::recursive | fs::copy_options::overwrite_existing);
    Game.Restart();
    EXPECT_TRUE(IsFinished("T_start"));
    EXPECT_EQ(Holds(), "");
    EXPECT_EQ(Story(), "");
}

}  // namespace
