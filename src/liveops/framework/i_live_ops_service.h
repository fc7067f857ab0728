#pragma once

#include <memory>
#include <string>

#include "save/config/liveops/live_ops_type.h"

namespace game {

class BaseLiveOpsProcessor;
struct LiveOpsConfig;

// One kind of live op. Binding it as this is all that the status machine needs to know of it.
class ILiveOpsService {
public:
    virtual ~ILiveOpsService() = default;
    virtual LiveOpsType Type() const = 0;
    // Throws for the config of another kind.
    virtual std::unique_ptr<BaseLiveOpsProcessor> CreateProcessor(const LiveOpsConfig& config) = 0;
    // Before a processor that it has made is given up.
    virtual void RemoveProcessor(const BaseLiveOpsProcessor& processor) = 0;
    // The window at the start, the reminder and the closing window.
    virtual void ShowPopup(const std::string& id) = 0;
};

}  // namespace game
