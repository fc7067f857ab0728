/*
 * Looks up how many objects fly for a value and which record describes a flight, and throws when
 * the settings have no answer.
 */
#include "ui/flights/flight_settings.h"

#include "engine/records/define.h"
#include "engine/strings/format.h"

DEFINE_RECORD(game::QuantitySettings)
DEFINE_RECORD(game::QuantitySettingsPreset)
DEFINE_RECORD(game::ResourceAnimationData)
DEFINE_RECORD(game::FlightSettings)

namespace game {

using namespace engine;

// The order of the entries doesn't matter. With 3 objects from 1 and 5 from 10, the value 12 gives
// 5 and the value 4 gives 3, while 0 reaches no entry and throws.
int QuantitySettingsPreset::CalculateCount(int value) const {
    std::optional<int> count;
    for (const auto& entry : QuantitySettings) {
        if (entry.MinValue <= value) count = std::max(count.value_or(entry.ObjectQuantity), entry.ObjectQuantity);
    }
    if (!count) throw std::out_of_range(Format("FlightSettings has no quantity for the value {0}", value));
    return *count;
}

const ResourceAnimationData& AnimationDataOf(const std::vector<ResourceAnimationData>& records,
                                             std::string_view target) {
    auto found =
        std::ranges::find_if(records, [target](const auto& record) { return ToText(record.Target) == target; });
    if (found == records.end()) throw std::out_of_range(Format("FlightSettings has no such flight to {0}", target));
    return *found;
}

}  // namespace game
