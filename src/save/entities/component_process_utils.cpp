/*
 * Fills a component's resource list in two ways: from fixed config columns, or by weighted random
 * draws. The fixed way pairs ids and amounts by position, while the random way shuffles, cuts and
 * sums before it appends. Neither clears the list first, so a repeated call adds to what is there.
 */
#include "save/entities/component_process_utils.h"

#include <algorithm>

#include "engine/random/random.h"
#include "engine/records/data_error.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "framework/utils/random_choice.h"
#include "save/config/entities/source_configs.h"
#include "simulation/components/component_interfaces.h"

namespace game {

using namespace engine;

namespace {

// The weight belongs to the value at the same place. With no pick the result is 0.
int DrawByWeight(const std::vector<int>& values, const std::vector<int>& weights) {
    const int* drawn = PickByWeight(values, [&](int place, int) { return weights.at(place); });
    return drawn ? *drawn : 0;
}

}  // namespace

void UpdateResourcesCost(IHasResourcesCost& component, const std::vector<std::string>& resourceIds,
                         const std::vector<std::string>& resourceValues, int currentLevel) {
    std::vector<std::string> ids = Split(resourceIds.at(currentLevel), ',');
    std::vector<std::string> values = Split(resourceValues.at(currentLevel), ',');
    for (size_t i = 0; i < ids.size(); ++i) {
        // A missing value and an unreadable one both end as nullopt and throw. Surplus values are
        // ignored.
        std::optional<int> amount = i < values.size() ? ParseNumber<int>(values[i]) : std::nullopt;
        if (!amount) {
            throw DataError({}, Format("The costs \"{0}\" need one whole number each, but have \"{1}\".",
                                       resourceIds[currentLevel], resourceValues[currentLevel]));
        }
        component.RequiredResources.emplace_back(std::string(Trimmed(ids[i])), *amount);
    }
}

void CalculateRandomRewards(IHasResourcesCost& component, const RandomRewardUnitConfig& config) {
    int count = DrawByWeight(config.TotalCount, config.TotalWeights);
    std::vector<std::string> items = config.Items;
    Random::Shared().Shuffle(items);
    // Keeping the front of a shuffled list draws without repetition. The clamp stops a count above
    // the list's size from adding empty names.
    items.resize(std::clamp(count, 0, static_cast<int>(items.size())));

    RewardEntries drawn;
    for (const std::string& item : items) {
        // Items may list a name twice: A, B, A with count 3 gives one A holding the sum of two
        // draws.
        auto known = std::ranges::find(drawn, item, &RewardEntry::ResourceID);
        RewardEntry& entry = known != drawn.end() ? *known : drawn.emplace_back(item, 0);
        entry.Amount += DrawByWeight(config.SingleCount, config.SingleWeights);
    }
    component.RequiredResources.insert(component.RequiredResources.end(), drawn.begin(), drawn.end());
}

}  // namespace game
