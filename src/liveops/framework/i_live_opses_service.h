#pragma once

#include <string_view>

#include "save/config/liveops/live_ops_type.h"

namespace game {

class BaseLiveOpsProcessor;
enum class LiveOpsStatus;

// What has started a pass over all live ops.
enum class LiveOpsProcessMode { Restart = 1, Default = 2, MapChange = 3 };

// The status machine, as the rest of the game uses it. Unknown ids are ignored.
class ILiveOpsesService {
public:
    virtual ~ILiveOpsesService() = default;

    // Creates the live op's record, or starts one that waits for its triggers. Its schedule decides when it runs.
    virtual void Activate(std::string_view id) = 0;
    // Runs a pass: moves every live op as far as it can go. If a pass is running already, the new one follows it.
    virtual void Process(LiveOpsProcessMode mode) = 0;
    // After its present run it finishes for good.
    virtual void MarkDeactivated(std::string_view id) = 0;
    // Ends a run early. The next pass pays its rewards.
    virtual void Complete(std::string_view id) = 0;
    virtual void MarkShouldPlayLastChance(std::string_view id) = 0;
    // Remembers a stage that the player hasn't been told about yet, or None. He is told when he next starts the game or
    // travels.
    virtual void SetUntold(std::string_view id, LiveOpsStatus stage) = 0;

    // Null until the live op is activated, and when it isn't a T. A processor lives as long as the game scene.
    template <class T = BaseLiveOpsProcessor>
    T* TryGetProcessor(std::string_view id) const {
        return dynamic_cast<T*>(FindProcessor(id));
    }
    // The first of that kind that runs, or null.
    virtual BaseLiveOpsProcessor* GetActiveProcessor(LiveOpsType type) const = 0;

private:
    virtual BaseLiveOpsProcessor* FindProcessor(std::string_view id) const = 0;
};

}  // namespace game
