/*
 * Plays a merge, a level-up and the opening of a gift while recording each distinct state of the
 * data folder. Then it starts the game from each recorded state, as if it had been killed at that
 * moment, and describes what the player would find. Only complete steps may appear in that list.
 */
#include <map>

#include "economy/economy_fixture.h"
#include "engine/tasks/wait.h"
#include "simulation/entities/game_entity.h"

using namespace engine;
using namespace game;

// The game may be killed in any frame, with no chance to save.
class SuddenEndTest : public EconomyTest {
protected:
    using Files = std::map<std::filesystem::path, std::string>;

    // Copies every state of the data folder until the game quits.
    Task<> WatchDisk() {
        for (;;) {
            Files files;
            for (const auto& entry : std::filesystem::recursive_directory_iterator(Data.Path())) {
                if (entry.is_regular_file()) files[entry.path()] = ReadFile(entry.path()).value();
            }
            // Compares paths and contents with the last copy, so frames in which nothing was
            // written add nothing.
            if (Disks.empty() || Disks.back() != files) Disks.push_back(std::move(files));
            co_await NextFrame();
        }
    }
    // Quitting comes first, so that nothing the running game still writes can mix with the
    // restored files. It also ends the watcher, which must not add to Disks while the test walks
    // through it.
    void StartFrom(const Files& files) {
        Game.Quit();
        std::filesystem::remove_all(Data.Path());
        for (const auto& [path, content] : files) Data.Write(path, content);
        Game.Restart();
    }
    int OnBoard(std::string_view id) { return std::ranges::count(State().Entities, id, &GameEntity::Id); }

    std::vector<Files> Disks;
};

TEST_F(SuddenEndTest, AMergeItsLevelUpAndItsChestAreSavedWholeOrNotAtAll) {
    ClearBoard(Game);
    for (Vector2Int cell : {Vector2Int{5, 4}, {5, 5}, {7, 4}}) PutEntity(Game, cell, "berry_4");
    // The watcher starts once the board is set, so the first state found has all three pieces.
    WatchDisk().Forget();
    Player.DragCell({7, 4}, {5, 5});
    Game.Wait(2);
    Player.Tap(Player.Find("Collect"));
    Game.Wait(1.5f);
    Player.Tap(Player.Reach(Vector3(State().RewardObjects.at(0)->Position())));
    Game.Wait(1);

    std::vector<std::string> found;
    for (const Files& disk : Disks) {
        StartFrom(disk);
        std::string state = Format("jams {0}, level {1}+{2}, energy {3}, wands {4}, gifts {5}, chests {6}",
                                   OnBoard("berry_4"), Progress().Level, Progress().Experience, Held("MainEnergy"),
                                   Held("Wands"), State().RewardObjects.size(), OnBoard("chest_1"));
        // Different files may load as the same state, so neighbours that read alike are listed
        // once.
        if (found.empty() || found.back() != state) found.push_back(state);
    }
    // A separate write of the merge and its level-up would show up here as one more line, such as
    // no jams at level 1.
    EXPECT_EQ(found, (std::vector<std::string>{"jams 3, level 1+0, energy 40, wands 0, gifts 0, chests 0",
                                               "jams 0, level 2+15, energy 52, wands 1, gifts 1, chests 0",
                                               "jams 0, level 2+15, energy 52, wands 1, gifts 0, chests 1"}));
}
