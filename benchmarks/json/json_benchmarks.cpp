/*
 * Times ToJson and FromJson on a shelf of 1,000 items, against Boost.JSON with the same text.
 */
#include "allocations.h"
#include "engine/json/record_json.h"
#include "engine/records/define.h"
#include "times_boost.h"

namespace stock {

struct Item {
    std::string Id;
    int X = 0;
    int Y = 0;
    bool IsActive = false;
    float TimeLeft = 0;
    RECORD(Item, Id, X, Y, IsActive, TimeLeft)
};

struct Shelf {
    std::vector<Item> Items;
    RECORD(Shelf, Items)
};

Shelf FullShelf() {
    Shelf shelf;
    // Item 45, for example, is a berry_3 at X 1 and Y 5 with a TimeLeft of 5.625. Eighths are
    // exact in a float.
    for (int i = 0; i < 1000; ++i)
        shelf.Items.push_back({"berry_" + std::to_string(i % 7), i / 40, i % 40, true, i / 8.0f});
    return shelf;
}

}  // namespace stock

DEFINE_RECORD(stock::Item)
DEFINE_RECORD(stock::Shelf)

namespace {

void JsonWriting(benchmark::State& state) {
    stock::Shelf shelf = stock::FullShelf();
    TimesBoost boost(state, TimesBoost::Writing, engine::ToJson(shelf));
    // Created after boost and so destroyed before it. Boost's own rounds run in the destructor of
    // TimesBoost and would otherwise be counted as ours.
    CountedAllocations allocations(state);
    for (auto _ : state) benchmark::DoNotOptimize(engine::ToJson(shelf));
}
BENCHMARK(JsonWriting)->Unit(benchmark::kMicrosecond);

void JsonReading(benchmark::State& state) {
    std::string text = engine::ToJson(stock::FullShelf());
    // Its clock starts at construction, so the text has to be ready before.
    TimesBoost boost(state, TimesBoost::Reading, text);
    for (auto _ : state) benchmark::DoNotOptimize(engine::FromJson<stock::Shelf>(text));
}
BENCHMARK(JsonReading)->Unit(benchmark::kMicrosecond);

}  // namespace
