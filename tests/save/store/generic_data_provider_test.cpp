#include "save/store/generic_data_provider.h"

#include <gtest/gtest.h>

#include "save/sections/animals_feed_data.h"

using namespace game;

namespace {

struct FeedNumbers : GenericDataProvider<int, AnimalsFeedData> {
    FeedNumbers() : GenericDataProvider("Numbers") {}
    AnimalsFeedData ToData(const int& model) const override { return {model}; }
    int ToModel(const AnimalsFeedData& data) const override { return data.RewardProgress; }
};

}  // namespace

TEST(GenericDataProvider, ModelsFollowALoadAndReachTheSaveOnlyWhenUpdated) {
    FeedNumbers numbers;
    int changes = 0;
    numbers.ModelChanged.Add([&] { ++changes; });
    numbers.SetData(R"([{"RewardProgress":4}])");
    numbers.AddModels({});
    numbers.AddModels({5, 4});
    numbers.RemoveModel(4);
    EXPECT_EQ(changes, 4);
    EXPECT_EQ(numbers.GetData(), R"([{"RewardProgress":4}])");
    numbers.UpdateModel();
    EXPECT_EQ(numbers.GetData(), R"([{"RewardProgress":5},{"RewardProgress":4}])");
    EXPECT_THROW(numbers.SetData("null"), engine::DataError);
}
