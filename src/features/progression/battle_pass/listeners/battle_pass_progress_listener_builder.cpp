/*
 * Creates the progress listeners that a pass config names in a list split at ';'. Each name is
 * looked up in a fixed table that pairs it with a function, and the container builds the object.
 * The listeners don't count yet: their Init has to be called with the processor first.
 */
#include "features/progression/battle_pass/listeners/battle_pass_progress_listener_builder.h"

#include <algorithm>

#include "engine/container/container.h"
#include "engine/log/log.h"
#include "engine/strings/strings.h"
#include "features/progression/battle_pass/listeners/progress_listeners.h"
#include "save/config/liveops/live_ops_configs.h"

namespace game {

using namespace engine;

namespace {

// Gives the listener types one common function signature, so that the table can store plain
// function pointers.
template <class T>
std::unique_ptr<BattlePassProgressListener> MakeListener(Container& container, int selfIndex) {
    return container.Build<T>(selfIndex);
}

struct ListenerClass {
    std::string_view Name;
    std::unique_ptr<BattlePassProgressListener> (*Make)(Container& container, int selfIndex);
};

// Names must match exactly. A new listener class needs an entry here before a config can use it.
constexpr ListenerClass kListenerClasses[] = {
    {"CollectionOpenedProgressListener", MakeListener<CollectionOpenedProgressListener>},
    {"EntitiesCollectedProgressListener", MakeListener<EntitiesCollectedProgressListener>},
    {"EntitiesActivationProgressListener", MakeListener<EntitiesActivationProgressListener>},
    {"EnergySpentProgressListener", MakeListener<EnergySpentProgressListener>},
    {"EntitiesMergeProgressListener", MakeListener<EntitiesMergeProgressListener>},
    {"EntitiesCreateProgressListener", MakeListener<EntitiesCreateProgressListener>},
};

}  // namespace

std::optional<BattlePassListeners> BattlePassProgressListenerBuilder::TryBuildListeners(
    const BattlePassCommonConfig& config) const {
    std::vector<std::string> names = Split(config.ProgressListenerClass, ';');
    BattlePassListeners listeners;
    for (const std::string& name : names) {
        const ListenerClass* known = std::ranges::find(kListenerClasses, name, &ListenerClass::Name);
        if (known == std::end(kListenerClasses)) {
            // The loop goes on after an unknown name, so one run reports all of them.
            LogError("Class " + name + " not found in project.");
        } else {
            // The size before the insertion is the listener's index, which later picks its row of
            // CostsPerLevel: the first gets 0, the second 1. An unknown name would shift the later
            // ones, but then the whole list is dropped below.
            listeners.push_back(known->Make(_container, static_cast<int>(listeners.size())));
        }
    }
    if (listeners.size() == names.size()) return listeners;
    LogError("Listeners for battle pass " + config.Id + " not built properly!");
    return std::nullopt;
}

}  // namespace game
