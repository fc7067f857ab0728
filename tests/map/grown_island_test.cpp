#include "engine/files/files.h"
#include "engine/json/json.h"
#include "support/game/game_state_json.h"
#include "support/game_fixture.h"

namespace {

using namespace engine;

// Played to level 7 on the first version's island, which had six areas.
class FirstVersionsSave : public GameTest {
protected:
    void SetUp() override {
        Game.Quit();
        using enum std::filesystem::copy_options;
        std::filesystem::copy("tests/saves/first_island", Data.Path(), recursive | overwrite_existing);
        Game.Restart();
    }
};

TEST_F(FirstVersionsSave, KeepsBoardWalletAndLevelAndFindsTheNewLandUnderFog) {
    Json before = Json::Parse(ReadFile("tests/saves/first_island.state.json").value());
    for (int start = 0; start < 2; ++start) {
        Json now = StateOf(Game);
        for (const char* currency : {"Soft", "Hard", "Wands"})
            EXPECT_EQ(now["wallet"][currency].AsInteger(), before["wallet"][currency].AsInteger()) << currency;
        for (const char* key : {"level", "experience"}) EXPECT_EQ(now[key].AsInteger(), before[key].AsInteger()) << key;
        for (Json& entity : before["entities"].AsList()) {
            Vector2Int cell{static_cast<int>(entity["x"].AsInteger()), static_cast<int>(entity["y"].AsInteger())};
            EXPECT_EQ(EntityIdAt(Game, cell), entity["id"].AsText());
        }
        // The level has earned area 7 and the quay, which are free, and the sight of area 8.
        ASSERT_EQ(now["areas"].AsList().size(), 22u);
        for (size_t i = 0; i < now["areas"].AsList().size(); ++i) {
            EXPECT_EQ(now["areas"].AsList()[i]["revealed"].AsBool(), i < 8 || i == 14) << i;
            EXPECT_EQ(now["areas"].AsList()[i]["unlocked"].AsBool(), i < 7 || i == 14) << i;
        }
        Game.Wait(1);
        Game.Restart();
    }
}

}  // namespace
