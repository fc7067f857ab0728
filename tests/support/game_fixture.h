#pragma once

#include <gtest/gtest.h>

#include "save/wallet/i_wallet.h"
#include "support/game/board_stage.h"
#include "support/game/game_run.h"
#include "support/game/scripted_player.h"
#include "support/temporary_folder.h"

// A new game on the first island, ready to be played. An error in the log fails the test, unless the test has removed
// it from Game.Errors. Whole features are tested by scenarios (tests/scenarios/README.md).
class GameTest : public testing::Test {
protected:
    void SetUp() override { Game.Load(); }
    void TearDown() override { EXPECT_EQ(Game.Errors, std::vector<std::string>()); }

    template <class T>
    T& Get() {
        return Game.Get<T>();
    }
    // The amount of a currency, a product or anything else in the wallet.
    int Held(std::string_view id) { return Get<game::IWallet>().GetCurrencyAmount(id); }

    TemporaryFolder Data;
    // Files that take precedence over the game's content. Write them in the constructor, or before a restart.
    TemporaryFolder Content;
    GameRun Game{{.DataFolder = Data.Path(), .ExtraContent = {Content.Path()}}};
    ScriptedPlayer Player{Game};
};
