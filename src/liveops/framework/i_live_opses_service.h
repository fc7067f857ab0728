#pragma once

#include <string_view>

#include "save/config/liveops/live_ops_type.h"

namespace game {

class BaseLiveOpsProcessor;
enum class LiveOpsStatus;

// Why a pass runs.
enum class LiveOpsProcessMode { Restart = 1, Default = 2, MapChange = 3 };

// The status machine, as everything else sees it. An id that it doesn't know is passed over in silence.
class ILiveOpsesService {
public:
    virtual ~ILiveOpsesService() = default;

    // Gives the live op its record, or wakes one that waits for its triggers. The schedule decides when it runs.
    virtual void Activate(std::string_view id) = 0;
    // Moves every record on as far as it can go. Asked for inside a pass, it runs after that one.
    virtual void Process(LiveOpsProcessMode mode) = 0;
    // It finishes for good at its next end.
    virtual void MarkDeactivated(std::string_view id) = 0;
    // Ends a run early; the next pass pays it out.
    virtual void Complete(std::string_view id) = 0;
    virtual void MarkShouldPlayLastChance(std::string_view id) = 0;
    // The stage that the player has yet to hear of, or None: a start of the game tells him then.
    virtual void SetUntold(std::string_view id, LiveOpsStatus stage) = 0;

    // Null until the live op is activated, or when it is no T. A processor lives as long as the game scene.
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
