#include <boost/json.hpp>
#include <chrono>

#include "allocations.h"
#include "engine/json/record_json.h"
#include "engine/records/define.h"
#include "save/game_state/persistent_game_state_data.h"
#include "support/save_store_rig.h"
#include "support/temporary_folder.h"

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

// The store with its files, in memory: the wait for a disk is not in the figures.
struct CrowdedSave {
    CrowdedSave() {
        Rig.Add(Level);
        Rig.Save();
    }

    TemporaryFolder Folder;
    CrowdedLevel Level;
    SaveStoreRig Rig{Folder.Path()};
};

template <class Ours, class Boosts>
void MeasureAgainstBoost(benchmark::State& state, Ours ours, Boosts boosts) {
    using Clock = std::chrono::steady_clock;
    Clock::time_point start = Clock::now();
    {
        CountedAllocations allocations(state);
        for (auto _ : state) ours();
    }
    Clock::time_point between = Clock::now();
    for (int64_t i = 0; i < state.iterations(); ++i) benchmark::DoNotOptimize(boosts());
    state.counters["TimesBoost"] = std::chrono::duration<double>(between - start) / (Clock::now() - between);
}

// The budget is 5 ms. TimesBoost is the ratio to Boost.JSON writing the level's JSON from a finished document.
void SaveWriting(benchmark::State& state) {
    CrowdedSave save;
    boost::json::value level = boost::json::parse(save.Level.GetData());
    MeasureAgainstBoost(state, [&] { save.Rig.Save(); }, [&] { return boost::json::serialize(level); });
    state.counters["Bytes"] = static_cast<double>(save.Rig.Repository().Data().size());
}
BENCHMARK(SaveWriting)->Unit(benchmark::kMillisecond);

// The budget is 20 ms. TimesBoost is the ratio to Boost.JSON reading the level's JSON.
void SaveLoading(benchmark::State& state) {
    CrowdedSave save;
    std::string level = save.Level.GetData();
    MeasureAgainstBoost(state, [&] { save.Rig.Load(); }, [&] { return boost::json::parse(level); });
}
BENCHMARK(SaveLoading)->Unit(benchmark::kMillisecond);

}  // namespace
