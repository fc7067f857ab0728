#pragma once

#include <functional>
#include <optional>
#include <string_view>
#include <vector>

#include "save/config/liveops/live_ops_type.h"
#include "save/config/map_level_type.h"

namespace game {

struct MainLiveOpIndication {
    LiveOpsType Type{};
    bool IsRunning = false;  // active, or in its last chance
    std::vector<MapLevelType> IslandIds;
    bool IsAtLastStep = false;  // of the show's road
};

struct BattlePassIndication {
    enum class Listener { Other, CollectionOpened, EntitiesActivation, EntitiesMerge, EnergySpent };

    LiveOpsType Type{};
    LiveOpsType VisualType{};
    bool IsRunning = false;
    std::vector<Listener> ProgressListeners;
    // Whether all of its chain listeners accept the id; empty when it has none.
    std::function<bool(std::string_view entityId)> IsEntityListenable;
};

// The events that mark the entities whose use advances them.
class ILiveOpsIndications {
public:
    virtual ~ILiveOpsIndications() = default;
    virtual std::optional<MainLiveOpIndication> MainLiveOp() const = 0;
    // Both return a battle pass that shows its icon on this map. This one returns the pass of the main live op,
    virtual std::optional<BattlePassIndication> BattlePassOfMainLiveOp() const = 0;
    // and this one the pass that ends first.
    virtual std::optional<BattlePassIndication> AnyBattlePass() const = 0;
};

}  // namespace game
