#pragma once

#include <gtest/gtest.h>

#include "engine/loop/frame_loop.h"
#include "engine/scene/scenes.h"

// A frame loop with an empty scene, for tests that step frames by hand.
class SceneTest : public testing::Test {
protected:
    engine::FrameLoop Loop;
    engine::Scenes World;
    engine::Scene& Scene = World.Add("Test");
};
