/*
 * Measures how long a ConfigManager takes to load a blob of 10,000 config records. The blob is
 * made from the shipped records, repeated under new ids and serialized again. Boost.JSON reads a
 * JSON text of about the same size as the yardstick.
 */
#include "allocations.h"
#include "engine/files/files.h"
#include "engine/json/record_json.h"
#include "engine/records/define.h"
#include "engine/resources/resources.h"
#include "framework/loggers/named_simple_logger.h"
#include "save/config/config_manager.h"
#include "times_boost.h"

namespace {

using namespace engine;
using namespace game;

// The game's own records, repeated.
ConfigRecords ManyRecords(size_t count) {
    std::string shipped = Resources(Resources::FoldersOfBuild()).Read(kConfigBlobPath, ".bin").value();
    ConfigRecords records;
    while (records.size() < count) {
        for (const auto& record : ConfigSerializer::Deserialize(shipped)) {
            // The suffix is the place in the list, which keeps the repeated records apart: the one
            // at place 250 gets "_250".
            record->Id += "_" + std::to_string(records.size());
            records.push_back(record);
        }
    }
    // The inner loop adds the shipped set as a whole and can overshoot the count, so the surplus
    // is cut.
    records.resize(count);
    return records;
}

// The same records as JSON, repeated or cut to the size of the blob.
std::string JsonOfSize(const ConfigRecords& records, size_t size) {
    std::string text = "[";
    for (size_t i = 0; text.size() < size; ++i) text += ToJson(records[i % records.size()], kConfigJson) + ",";
    // Overwrites the last comma, which JSON doesn't allow before the closing bracket.
    text.back() = ']';
    return text;
}

// The budget is 50 ms.
void ConfigLoading(benchmark::State& state) {
    ConfigRecords records = ManyRecords(10'000);
    std::string blob = ConfigSerializer::Serialize(records);
    NamedSimpleLogger silent("ConfigManager", LogLevel::None, LogLevel::None);

    TimesBoost boost(state, TimesBoost::Reading, JsonOfSize(records, blob.size()));
    for (auto _ : state) {
        // A new manager in each round, so that no load finds the records of the one before. Its
        // construction and destruction are part of the time.
        ConfigManager configs(silent);
        configs.Load(blob, "config");
        benchmark::DoNotOptimize(configs.GetAll().Size());
    }
    state.counters["Bytes"] = static_cast<double>(blob.size());
}
BENCHMARK(ConfigLoading)->Unit(benchmark::kMillisecond);

}  // namespace
