#pragma once

#include <memory>
#include <string>

#include "save/config/liveops/live_ops_type.h"

namespace game {

class BaseLiveOpsProcessor;
struct LiveOpsConfig;

// One kind of live op. Bind it as ILiveOpsService, and the status machine knows it.
class ILiveOpsService {
public:
    virtual ~ILiveOpsService() = default;
    virtual LiveOpsType Type() const = 0;
    // Throws for the config of another kind.
    virtual std::unique_ptr<BaseLiveOpsProcessor> CreateProcessor(const LiveOpsConfig& config) = 0;
    // Called before the status machine destroys a processor of this kind.
    virtual void RemoveProcessor(const BaseLiveOpsProcessor& processor) = 0;
    // Shows the window at the start, the reminder or the closing window.
    virtual void ShowPopup(const std::string& id) = 0;
};

}  // namespace game
