/*
 * Checks the small mathematical helpers with values worked out by hand: rounding, comparing,
 * interpolating, angles, planes and curves. Many cases sit at the edges, such as a length of zero,
 * parallel or opposite directions and times outside of a curve, where a plain formula would divide
 * by zero or overshoot.
 */
#include <gtest/gtest.h>

#include "engine/math/angle.h"
#include "engine/math/curve.h"
#include "engine/math/interpolate.h"
#include "engine/math/number.h"
#include "engine/math/plane.h"

namespace {

using namespace engine;

TEST(Numbers, AreRoundedAsTheNameSays) {
    struct {
        double Value;
        int ToEven, HalfAway;
    } cases[] = {{0.5, 0, 1}, {1.5, 2, 2}, {2.5, 2, 3}, {37.5, 38, 38}, {-0.5, 0, -1}, {-2.5, -2, -3}, {2.4, 2, 2}};
    for (auto c : cases) {
        EXPECT_EQ(RoundToEven(c.Value), c.ToEven) << c.Value;
        EXPECT_EQ(RoundHalfAway(c.Value), c.HalfAway) << c.Value;
    }
}

TEST(Numbers, AreNearlyEqualWithinTheirPrecision) {
    // The tolerance grows with the numbers: at 1000 a difference of 0.0005 passes and 0.01
    // doesn't. Beside zero nothing is left of it, so even 1e-30 counts as different.
    EXPECT_TRUE(NearlyEqual(1000, 1000.0005f));
    EXPECT_FALSE(NearlyEqual(1000, 1000.01f));
    EXPECT_TRUE(NearlyEqual(0, 0));
    EXPECT_FALSE(NearlyEqual(0, 1e-30f));
}

TEST(Interpolation, StepsNeverPassTheTarget) {
    EXPECT_EQ(MoveTowards(5.0f, 0.0f, 2.0f), 3);
    EXPECT_EQ(MoveTowards(1.0f, 0.0f, 2.0f), 0);
    // The target is 5 away, so a step of 2.5 covers half of both coordinates.
    EXPECT_EQ(MoveTowards(Vector2{0, 0}, Vector2{3, 4}, 2.5f), (Vector2{1.5f, 2}));
    // With no distance left, dividing by it to get a direction would give NaN.
    EXPECT_EQ(MoveTowards(Vector2{3, 4}, Vector2{3, 4}, 0.0f), (Vector2{3, 4}));
}

TEST(Interpolation, FindsTheNearestPointOfALine) {
    // The result isn't limited to 0 to 1: the point lies 6 along a line of length 4, and its
    // height of 9 doesn't count.
    EXPECT_FLOAT_EQ(InverseLerp(Vector3{0, 0}, Vector3{4, 0}, Vector3{6, 9}), 1.5f);
    EXPECT_EQ(InverseLerp(Vector3{1, 1}, Vector3{1, 1}, Vector3{6, 9}), 0);
}

TEST(Interpolation, SmoothDampArrivesWithoutPassing) {
    for (float delta : {0.001f, 1 / 60.0f, 0.5f}) {
        float value = 0, velocity = 0;
        for (float time = 0; time < 3; time += delta) {
            float next = SmoothDamp(value, 10.0f, velocity, 0.3f, delta);
            EXPECT_GE(next, value);
            EXPECT_LE(next, 10);
            value = next;
        }
        EXPECT_NEAR(value, 10, 0.01f) << delta;
    }
    Vector2 place, velocity;
    // The last argument limits the speed to 5 a second, so 60 frames of a sixtieth cover 5 at
    // most.
    for (int i = 0; i < 60; ++i) place = SmoothDamp(place, {100, 0}, velocity, 0.3f, 1 / 60.0f, 5);
    EXPECT_LE(place.X, 5);
    EXPECT_GT(place.X, 3);
}

TEST(Interpolation, SlerpTurnsEvenly) {
    Vector2 half = Slerp(Vector2{1, 0}, Vector2{0, 3}, 0.5f);
    EXPECT_NEAR(half.Length(), 2, 1e-5f);
    EXPECT_NEAR(SignedAngle({1, 0}, half), 45, 1e-3f);
    // Opposite directions leave open which way to turn, so only the length is checked.
    Vector3 across = Slerp(Vector3{1, 0}, Vector3{-1, 0}, 0.5f);
    EXPECT_NEAR(across.Length(), 1, 1e-5f);
}

TEST(Angles, ArePositiveAgainstTheClock) {
    EXPECT_FLOAT_EQ(SignedAngle({1, 0}, {0, 2}), 90);
    EXPECT_FLOAT_EQ(SignedAngle({0, 1}, {1, 1}), -45);
    EXPECT_EQ(SignedAngle({0, 0}, {1, 1}), 0);
}

TEST(Plane, IsMetBehindTheRayToo) {
    Plane board{{0, 0, -1}, 0};
    EXPECT_EQ(board.Meet({{1, 2, -10}, {0, 0, 1}}), (Vector3{1, 2, 0}));
    // The ray starts behind the board and meets it 10 steps backwards: 1 - 10 * 0.5 = -4.
    EXPECT_EQ(board.Meet({{1, 2, 10}, {0.5f, 0, 1}}), (Vector3{-4, 2, 0}));
    // A ray parallel to the board never meets it and gives its own origin.
    EXPECT_EQ(board.Meet({{1, 2, 10}, {1, 0, 0}}), (Vector3{1, 2, 10}));
}

TEST(Curve, HoldsItsEndsAndReadsWhatItWrites) {
    Curve curve = *Curve::Parse("0:0 0.6:1.2 1:1/0/2");
    EXPECT_EQ(curve.At(-1), 0);
    EXPECT_EQ(curve.At(9), 1);
    EXPECT_EQ(curve.Length(), 1);
    EXPECT_FLOAT_EQ(curve.At(0.6f), 1.2f);
    // The curve doesn't rise above a peak.
    EXPECT_LT(curve.At(0.55f), 1.2f);
    EXPECT_LT(curve.At(0.65f), 1.2f);
    EXPECT_EQ(curve.ToText(), "0:0 0.6:1.2 1:1/0/2");
    Curve line = *Curve::Parse("linear 0:0 2:4 3:0");
    EXPECT_FLOAT_EQ(line.At(0.5f), 1);
    // Halfway between 2:4 and 3:0 a straight line is at 2. The next check shows that "linear"
    // survives writing.
    EXPECT_FLOAT_EQ(line.At(2.5f), 2);
    EXPECT_FLOAT_EQ(Curve::Parse(line.ToText())->At(2.5f), 2);
    EXPECT_EQ(Curve().At(1), 0);
}

TEST(Curve, RefusesWhatIsNone) {
    for (const char* text : {"0", "0:", "0:0 0:1", "1:0 0:1", "0:0/", "0:0x", "0:nan", "linear0:0 1:a"}) {
        EXPECT_FALSE(Curve::Parse(text)) << text;
    }
}

}  // namespace
