/*
 * Checks that the follower drops its object onto the nearest collider of its ground layers, and
 * leaves it in place when none is within the cast range.
 */
#include "map/camera/ground_follower.h"

#include "engine/space/collider.h"
#include "support/engine_fixture.h"

namespace game {
namespace {

using GroundFollowerTest = EngineTest;

TEST_F(GroundFollowerTest, StandsOnTheFirstGroundWithinItsRange) {
    using namespace engine;
    for (auto [height, layer] : {std::pair(-1.0f, Layer::Default), {-3.33f, Layer::Board}, {-6.0f, Layer::Board}}) {
        Object& ground = Scene.Add("Ground");
        ground.DrawLayer = layer;
        ground.SetPosition({0, height, 0});
        ground.Add<Collider>();
    }
    Object& rig = Scene.Add("Rig");
    auto& follower = rig.Add<GroundFollower>();
    follower.groundLayer = {Layer::Board};
    follower.castRange = 3;
    Loop.RunFor(0.1f);
    EXPECT_EQ(rig.Position().Y, 0);

    // The Default ground at -1 is nearer but not in groundLayer, so the Board one at -3.33 counts:
    // -3.33 + 0.5 = -2.83.
    follower.castRange = 10;
    Loop.RunFor(0.1f);
    EXPECT_NEAR(rig.Position().Y, -2.83f, 0.001f);
}

}  // namespace
}  // namespace game
