#pragma once

#include <gtest/gtest.h>

#include "engine/container/container.h"
#include "engine/host/engine.h"
#include "engine/loop/frame_loop.h"
#include "engine/scene/scenes.h"
#include "support/recorded_log.h"
#include "support/temporary_folder.h"

// The whole engine without the game, with an empty scene. Files that the test writes into Content take precedence over
// the game's content.
class EngineTest : public testing::Test {
protected:
    explicit EngineTest(engine::Display output = engine::Display::None, engine::Vector2Int screenSize = {540, 960})
        : Engine({.DataFolder = Data.Path(),
                  .ExtraContent = {Content.Path()},
                  .Output = output,
                  .ScreenSize = screenSize}) {
        engine::Scenes::Current().SetActive(Scene);
    }

    RecordedLog Log;
    TemporaryFolder Data;
    TemporaryFolder Content;
    engine::Engine Engine;
    engine::FrameLoop& Loop = Engine.Loop();
    engine::Scene& Scene = engine::Scenes::Current().Add("Test");
};
