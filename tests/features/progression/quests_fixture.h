/*
 * Runs a game on two temporary folders, one for its data and one for extra content, and gives
 * quest tests short ways to its services, wallet, cheats and taps. Load puts a config in the
 * content folder and restarts the game, which then reads it.
 */
#pragma once

#include "features/progression/quests/quest_service.h"
#include "framework/events/i_event_provider.h"
#include "save/config/config_serializer.h"
#include "save/config/world/quest_configs.h"
#include "save/wallet/i_wallet.h"
#include "simulation/game_state.h"
#include "support/game/board_stage.h"
#include "support/game/cheats.h"
#include "support/game/scripted_player.h"
#include "support/game_fixture.h"
#include "support/shipped_config.h"

// A new game with quests. An error in the log fails the test.
class QuestsTest : public testing::Test {
protected:
    void Load(std::string_view extraRecords = "[]") {
        Content.Write("BinConfigs/config.bin", game::ConfigSerializer::Serialize(ShippedConfigWith(extraRecords)));
        Game.Restart();
    }
    // A test that provokes errors has to check and empty the list itself before it ends.
    void TearDown() override { EXPECT_EQ(Game.Errors, std::vector<std::string>()); }

    template <class T>
    T& Get() {
        return Game.Get<T>();
    }
    game::QuestService& Quests() { return Get<game::QuestService>(); }
    game::QuestsData& Saved() { return *Get<game::QuestsDataProvider>().Data; }
    int Held(std::string_view id) { return Get<game::IWallet>().GetCurrencyAmount(id); }
    bool IsFinished(const std::string& id) { return std::ranges::count(Saved().ProgressData.FinishedQuestIDs, id) > 0; }
    // A quest that can't be made comes back as null, after the service has logged the errors.
    game::QuestPtr Give(const std::string& id) {
        game::QuestPtr quest = Quests().CreateQuest(id, game::QuestType::Progress);
        Quests().StartQuest(quest);
        return quest;
    }
    void Tap(std::string_view name, float thenWait = 0.6f) {
        Player.Tap(Player.Find(name));
        Game.Wait(thenWait);
    }
    // Goes to the level without showing the windows of those before.
    void ReachLevel(int level) {
        RunCheat(Game, "Get to level", {std::to_string(level)});
        Game.Restart();
        Game.Wait(3);
    }

    // The order matters: Game is built from the paths of both folders and Player from Game.
    // Destruction runs the other way, so the folders outlast the game.
    TemporaryFolder Data;
    TemporaryFolder Content;
    GameRun Game{{.DataFolder = Data.Path(), .ExtraContent = {Content.Path()}, .HasQuests = true, .HasEvents = false}};
    ScriptedPlayer Player{Game};
};
