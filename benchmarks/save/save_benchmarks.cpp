#include "allocations.h"
#include "engine/json/record_json.h"
#include "engine/records/define.h"
#include "save/game_state/persistent_game_state_data.h"
#include "support/save_store_rig.h"
#include "support/temporary_folder.h"
#include "times_boost.h"

using namespace engine;
using namespace game;

namespace {

// The records of a level with 2,000 entities, every fifth of them a source with a timer and rewards.
struct CrowdedLevel : ISaveDataProvider {
    CrowdedLevel() {
        PersistentGameStateData& level = Levels.emplace_back();
        level.ID = "MainLevel";
        for (int i = 0; i < 2000; ++i) {
            level.Entities.push_back({"berry_" + std::to_string(i % 7), i / 50, i % 50, true, i, {}});
            if (i % 5 != 0) continue;
            level.Entities.back().Parameters = {{"Level", 2},
                                                {"TimeLeft", 40},
                                                {"IsActive", true},
                                                {"IsFinished", false},
                                                {"Rewards", "wood_1:3,Soft:5"}};
        }
    }
    std::string_view Key() const override { return "GameStates"; }
    std::string GetData() override { return ToJson(Levels); }
    void SetData(std::string_view jsonData) override { Levels = FromJson<PersistentGameStates>(jsonData); }

    PersistentGameStates Levels;
};

// The storage, with its files in memory, so that the time of the disk isn't measured.
struct CrowdedSave {
    CrowdedSave() {
        Rig.Add(Level);
        Rig.Save();
    }

    TemporaryFolder Folder;
    CrowdedLevel Level;
    SaveStoreRig Rig{Folder.Path()};
};

// The budget is 5 ms. Boost writes only the level.
void SaveWriting(benchmark::State& state) {
    CrowdedSave save;
    TimesBoost boost(state, TimesBoost::Writing, save.Level.GetData());
    CountedAllocations allocations(state);
    for (auto _ : state) save.Rig.Save();
    state.counters["Bytes"] = static_cast<double>(save.Rig.Repository().Data().size());
}
BENCHMARK(SaveWriting)->Unit(benchmark::kMillisecond);

// The budget is 20 ms. Boost reads only the level.
void SaveLoading(benchmark::State& state) {
    CrowdedSave save;
    TimesBoost boost(state, TimesBoost::Reading, save.Level.GetData());
    CountedAllocations allocations(state);
    for (auto _ : state) save.Rig.Load();
}
BENCHMARK(SaveLoading)->Unit(benchmark::kMillisecond);

}  // namespace
