/*
 * Checks how typed values are read from the loosely typed parameters of a saved entity, and how
 * several marks on one entity combine before a save. Readers convert what they reasonably can,
 * throw DataError for the rest, and log when they fall back to a default or an empty list.
 */
#include "save/entities/entity_parameters.h"

#include <gtest/gtest.h>

#include "engine/records/data_error.h"
#include "save/entities/entity_dirty_collection.h"
#include "save/entities/serialization_utils.h"
#include "support/recorded_log.h"

namespace game {
namespace {

// Holds a single value under "k", so asking for another key tests a missing one.
EntityParameters BagWith(std::string_view json) { return EntityParameters({{"k", engine::Json::Parse(json)}}); }

// Halves go to the even neighbour: 12.5 gives 12 and 13.5 gives 14. A null counts as a value, so
// it gives 0, false or an empty string and not the caller's default.
TEST(EntityParameters, ConvertsWhateverTheSaveHolds) {
    for (auto [json, number] :
         {std::pair{"12.7", 13}, {"12.5", 12}, {"13.5", 14}, {"true", 1}, {"\"-4\"", -4}, {"null", 0}}) {
        EXPECT_EQ(BagWith(json).GetInt("k"), number) << json;
    }
    for (auto [json, flag] : {std::pair{"2", true}, {"0", false}, {"\"tRUE\"", true}, {"null", false}}) {
        EXPECT_EQ(BagWith(json).GetBool("k"), flag) << json;
    }
    // Some saves contain this value, from a clock that was 69 years ahead.
    EXPECT_FLOAT_EQ(BagWith("2177474304.0").GetSeconds("k"), 2147483648.f);
    EXPECT_EQ(BagWith("10.1").GetSeconds("k"), 10);
    EXPECT_EQ(BagWith("null").GetString("k", "default"), "");
    EXPECT_EQ(BagWith("[1,20]").GetListOfStrings("k"), (std::vector<std::string>{"1", "20"}));
}

// Numbers beyond the int range throw instead of wrapping around; 2147483648 is the first of them.
// A key can't be added twice, and a reward text may not end in a comma.
TEST(EntityParameters, RefusesWhatItCannotConvert) {
    for (const char* json : {"2147483648", "1e30", "99999999999999999999999", "\"many\"", "[]"}) {
        EXPECT_THROW(BagWith(json).GetInt("k"), engine::DataError) << json;
    }
    EXPECT_THROW(BagWith("\"yes\"").GetBool("k"), engine::DataError);
    EXPECT_THROW(BagWith("5").GetDateTime("k"), engine::DataError);
    EXPECT_THROW(BagWith("1").Add("k", 2), engine::DataError);
    for (const char* text : {"Soft", "Soft:x", "Soft:5,"})
        EXPECT_THROW(RewardEntriesDecode(text), engine::DataError) << text;
}

// Integers may be read in a wider integer type, but not as text or double. GetListOfStrings, in
// contrast, turns 1 into "1".
TEST(EntityParameters, AListOfOneTypeConvertsNothing) {
    EntityParameters parameters;
    parameters.Add("numbers", std::vector{1, 2});
    EXPECT_EQ(parameters.GetList<int64_t>("numbers"), (std::vector<int64_t>{1, 2}));
    EXPECT_THROW(parameters.GetList<std::string>("numbers"), engine::DataError);
    EXPECT_THROW(parameters.GetList<double>("numbers"), engine::DataError);
}

TEST(EntityParameters, ReportsWhatIsMissingAndGoesOn) {
    RecordedLog log;
    EXPECT_EQ(BagWith("1").GetInt("Level", 3), 3);
    EXPECT_TRUE(BagWith("null").GetListOfInt("k").empty());
    EXPECT_EQ(log.Take(),
              "error: Not found data with key Level. Using default value 3\n"
              "error: Found data with key k. But it's not IEnumerable. Found: \n");
}

// Goes through all nine pairs of marks. The later one wins, except that Add followed by Update
// stays Add, since the save has no record to update yet. The null entity serves as the same key
// both times.
TEST(EntityDirtyCollection, KeepsTheLastStateUnlessANewEntityIsUpdated) {
    using enum EntityDirtyState;
    for (EntityDirtyState first : {Add, Update, Remove}) {
        for (EntityDirtyState second : {Add, Update, Remove}) {
            EntityDirtyCollection dirty;
            dirty.Add(nullptr, first);
            dirty.Add(nullptr, second);
            ASSERT_EQ(dirty.List().size(), 1u);
            EXPECT_EQ(dirty.List()[0].State, first == Add && second == Update ? Add : second);
        }
    }
}

}  // namespace
}  // namespace game
