#include "liveops/events/mini/listeners/mini_live_ops_progress_listener_builder.h"

#include <algorithm>

#include "engine/container/container.h"
#include "engine/log/log.h"
#include "liveops/events/mini/listeners/board_listeners.h"
#include "liveops/events/mini/listeners/work_listeners.h"
#include "save/config/i_config_manager.h"

namespace game {

using namespace engine;

namespace {

template <class T>
std::unique_ptr<MiniLiveOpsProgressListener> MakeMiniListener(Container& container) {
    return container.Build<T>();
}

struct MiniListenerClass {
    std::string_view Name;
    std::unique_ptr<MiniLiveOpsProgressListener> (*Make)(Container& container);
    bool CountsWork = false;
};

constexpr MiniListenerClass kMiniListenerClasses[] = {
    {"MergeMiniLiveOpsProgressListener", MakeMiniListener<MergeMiniLiveOpsProgressListener>},
    {"IngredientsCollectingMiniLiveOpsProgressListener",
     MakeMiniListener<IngredientsCollectingMiniLiveOpsProgressListener>},
    {"MergeAndClaimSoftCurrencyMiniLiveOpsProgressListener",
     MakeMiniListener<MergeAndClaimSoftCurrencyMiniLiveOpsProgressListener>},
    {"ManufacturingMiniLiveOpsProgressListener", MakeMiniListener<ManufacturingMiniLiveOpsProgressListener>, true},
    {"OrdersCompletingMiniLiveOpsProgressListener", MakeMiniListener<OrdersCompletingMiniLiveOpsProgressListener>,
     true},
    {"ToolsCollectingMiniLiveOpsProgressListener", MakeMiniListener<ToolsCollectingMiniLiveOpsProgressListener>},
    {"WorkerAssigningMiniLiveOpsProgressListener", MakeMiniListener<WorkerAssigningMiniLiveOpsProgressListener>, true},
};

}  // namespace

bool MiniLiveOpsProgressListenerBuilder::CountsWork(std::string_view className) {
    const auto* known = std::ranges::find(kMiniListenerClasses, className, &MiniListenerClass::Name);
    return known != std::end(kMiniListenerClasses) && known->CountsWork;
}

std::unique_ptr<MiniLiveOpsProgressListener> MiniLiveOpsProgressListenerBuilder::TryBuildInstance(
    const std::string& className) const {
    for (const MiniListenerClass& known : kMiniListenerClasses) {
        if (known.Name == className) return known.Make(_container);
    }
    LogError("Class " + className + " not found in project.");
    return nullptr;
}

}  // namespace game
