/*
 * Checks tweens that act on scene objects, sprites and materials. The fixture supplies scene, loop
 * and log, and tests advance the loop by set times and compare positions. Destroying an object
 * ends its tweens without callbacks or log entries.
 */
#include "engine/motion/object_tweens.h"

#include "engine/graphics/sprite_renderer.h"
#include "engine/motion/sequence.h"
#include "support/engine_fixture.h"

using namespace engine;

namespace {

class ObjectTweenTest : public EngineTest {
protected:
    Object& Thing = Scene.Add("Thing");
};

TEST_F(ObjectTweenTest, EachStepOfASequenceStartsWhereTheLastEnded) {
    Sequence()
        .Append(MoveTo(Thing, {10, 0}, 1))
        .Join(RotateTo(Thing, 90, 1))
        .Append(JumpTo(Thing, {20, 0}, 3, 1))
        .Join(RotateBy(Thing, 720, 1).Ease(Ease::Linear));
    // Half a second into the second step, the jump is at x 15 and at its full height of 3. The
    // rotation is 90 + 720 / 2 = 450 and isn't wrapped at 360.
    Loop.RunFor(1.5f, 0.25f);
    EXPECT_EQ(Thing.Position(), Vector3(15, 3));
    EXPECT_FLOAT_EQ(Thing.LocalRotation(), 450);
    Loop.RunFor(1);
    EXPECT_EQ(Thing.Position(), Vector3(20, 0));
}

TEST_F(ObjectTweenTest, ClosesInOnATargetThatMoves) {
    Object& target = Scene.Add("Target");
    // The target stands still after half of the chase, which must end at its new place plus the
    // offset.
    MoveTo(target, {8, 8}, 0.5f);
    MoveToOffset(Thing, target, {0, 1}, 1);
    Loop.RunFor(1.1f);
    EXPECT_EQ(Thing.Position(), Vector3(8, 9));
}

TEST_F(ObjectTweenTest, EndsSilentlyWithWhatItMoves) {
    auto& picture = Thing.Add<SpriteRenderer>();
    bool completed = false;
    FadeTo(picture, 0, 1).Ease(Ease::Linear).OnComplete([&] { completed = true; });
    ScaleTo(Thing, 2, 1).OnComplete([&] { completed = true; });
    // A copy keeps the change away from the shared material. Its tween doesn't depend on Thing and
    // goes on after Thing is destroyed.
    MaterialRef material = MaterialRef("Grey").Copy();
    PropertyTo(material, "Grey", 0.5f, 1);
    Loop.RunFor(0.5f, 0.25f);
    EXPECT_FLOAT_EQ(picture.Tint.A, 0.5f);
    Thing.Destroy();
    Loop.RunFor(1);
    EXPECT_FALSE(completed);
    EXPECT_EQ(material->Grey, 0.5f);
    EXPECT_EQ(Log.Take(), "");
}

TEST_F(ObjectTweenTest, NeverMovesWhatWasDestroyedBeforeItWasMade) {
    bool hasStepped = false;
    Thing.Destroy();
    ScaleTo(Thing, 2, 1).OnStep([&] { hasStepped = true; });
    Sequence().Append(MoveTo(Thing, {1, 1}, 1).OnStep([&] { hasStepped = true; }));
    Loop.RunFor(1);
    EXPECT_FALSE(hasStepped);
}

}  // namespace
