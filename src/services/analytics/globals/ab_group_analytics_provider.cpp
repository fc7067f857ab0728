/*
 * Compares the player's test groups in the server profile with the stored ones, sends an event for
 * each difference and leaves the store equal to the profile. Init also builds the text for the
 * global parameter, so AppendParameters adds nothing before it has run.
 */
#include "services/analytics/globals/ab_group_analytics_provider.h"

#include <utility>

#include "engine/strings/strings.h"
#include "services/analytics/analytics_service.h"
#include "services/analytics/data/analytics_data_provider.h"

namespace game {

using namespace engine;

void AbGroupAnalyticsProvider::Init() {
    auto& stored = _data.Updated().AbGroups;
    for (const auto& [test, group] : _profile.AbGroups) {
        const std::string* before = stored.Find(test);
        if (before && *before == group) continue;
        // A move from group a to group b is sent as "remove" for a and then "add" for b.
        if (before) _analytics.SendAbGroupAction("remove", test, *before);
        _analytics.SendAbGroupAction("add", test, group);
        stored[test] = group;
    }

    std::vector<std::string> pairs;
    // The store is emptied and refilled with the tests that the profile still has, so that nothing
    // is erased from it during the loop.
    for (const auto& [test, group] : std::exchange(stored, {})) {
        if (_profile.AbGroups.Contains(test)) {
            stored[test] = group;
            pairs.push_back(test + ":" + group);
        } else {
            _analytics.SendAbGroupAction("remove", test, group);
        }
    }
    _groups = Join(pairs, "/");
}

void AbGroupAnalyticsProvider::AppendParameters(AnalyticsParameters& dataToAppend) {
    if (_groups) dataToAppend["ab_group"] = *_groups;
}

}  // namespace game
