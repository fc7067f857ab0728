/*
 * Starts the game on a stored save of the older, smaller island and compares the result with a
 * JSON record of the state that belongs to it. The fixture swaps the save in while the game is
 * shut down, since a restart is what makes the game read it. One test then checks what was kept
 * and what was added; the other edits the save and lets a simulated player go on from there.
 */
#include <algorithm>
#include <fstream>

#include "engine/files/files.h"
#include "engine/json/json.h"
#include "engine/strings/strings.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "support/game/casual_player.h"
#include "support/game/game_state_json.h"
#include "support/game_fixture.h"

namespace {

using namespace engine;

// A save of the first version's island, which had six areas, at level 7.
class FirstVersionsSave : public GameTest {
protected:
    void SetUp() override {
        Game.Quit();
        using enum std::filesystem::copy_options;
        std::filesystem::copy("tests/saves/first_island", Data.Path(), recursive | overwrite_existing);
        Game.Restart();
    }

    void ExpectBoardAsBefore() {
        for (Json& entity : Before["entities"].AsList()) {
            Vector2Int cell{static_cast<int>(entity["x"].AsInteger()), static_cast<int>(entity["y"].AsInteger())};
            EXPECT_EQ(EntityIdAt(Game, cell), entity["id"].AsText());
        }
    }

    Json Before = Json::Parse(ReadFile("tests/saves/first_island.state.json").value());
};

TEST_F(FirstVersionsSave, KeepsBoardWalletAndLevelAndFindsTheNewLandUnderFog) {
    // The first pass checks the old save as loaded, the second what the game itself wrote and read
    // back after a restart.
    for (int start = 0; start < 2; ++start) {
        Json now = StateOf(Game);
        for (const char* currency : {"Soft", "Hard", "Wands"})
            EXPECT_EQ(now["wallet"][currency].AsInteger(), Before["wallet"][currency].AsInteger()) << currency;
        for (const char* key : {"level", "experience"}) EXPECT_EQ(now[key].AsInteger(), Before[key].AsInteger()) << key;
        ExpectBoardAsBefore();
        // At this level, area 7 and the quay are open for free, and area 8 is visible.
        ASSERT_EQ(now["areas"].AsList().size(), 22u);
        // Entries count from 0: area 7 is entry 6, and area 8 is entry 7, revealed but still
        // locked.
        for (size_t i = 0; i < now["areas"].AsList().size(); ++i) {
            EXPECT_EQ(now["areas"].AsList()[i]["revealed"].AsBool(), i < 8 || i == 14) << i;
            EXPECT_EQ(now["areas"].AsList()[i]["unlocked"].AsBool(), i < 7 || i == 14) << i;
        }
        Game.Wait(1);
        Game.Restart();
    }
}

TEST_F(FirstVersionsSave, OfLevelTenReachesTheBakery) {
    Game.Quit();
    const std::filesystem::path file = Data.Path() / "save_data_local_player_save.json";
    const std::string save = ReadFile(file).value();
    // The player's data is JSON held as text inside JSON, hence the backslashes before the quotes.
    // If the pattern stopped matching, the test would go on at level 7, so the next line demands a
    // change.
    const std::string atLevelTen = Replaced(save, R"(\"Level\":7)", R"(\"Level\":10)");
    ASSERT_NE(atLevelTen, save);
    // The temporary stream closes at the end of this statement, so the file is complete before the
    // restart.
    std::ofstream(file) << atLevelTen;
    Game.Restart();
    ASSERT_EQ(StateAt(Game, "level").AsInteger(), 10);
    ExpectBoardAsBefore();

    SetCurrency(Game, "MainEnergy", 100);
    auto isBuilt = [this] {
        return std::ranges::any_of(Get<game::GameState>().Entities, [](const game::EntityPtr& entity) {
            return entity->Id() == "house_bakery" && entity->IsActive;
        });
    };
    CasualPlayer(Game, Player).Play(60 * 60, isBuilt);
    EXPECT_TRUE(isBuilt());
}

}  // namespace
