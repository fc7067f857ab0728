#include <gtest/gtest.h>

#include "engine/graphics/graphics.h"
#include "engine/render/bitmap.h"
#include "support/game/casual_player.h"
#include "support/game/game_state_json.h"
#include "support/temporary_folder.h"

namespace {

std::string StateAfterPlaying(bool takesPictures) {
    TemporaryFolder data;
    GameRun run({.DataFolder = data.Path(), .Output = engine::Display::Hidden});
    run.Load();
    ScriptedPlayer hands(run);
    for (int i = 0; i < 4; ++i) {
        CasualPlayer(run, hands).Play(15);
        if (takesPictures) engine::Graphics::Current().Capture();
    }
    return StateOf(run).ToText();
}

TEST(Pictures, DontChangeTheRun) { EXPECT_EQ(StateAfterPlaying(true), StateAfterPlaying(false)); }

}  // namespace
