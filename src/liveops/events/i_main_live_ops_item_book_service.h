#pragma once

#include <string_view>
#include <vector>

namespace game {

struct EntityChainConfig;
struct ItemBookPopupConfig;

// The merge chains that a main event brings.
class IMainLiveOpsItemBookService {
public:
    virtual ~IMainLiveOpsItemBookService() = default;
    // Both null when the event has none.
    virtual const ItemBookPopupConfig* GetPopupConfig(std::string_view liveOpsId) const = 0;
    virtual const std::vector<const EntityChainConfig*>* TryGetBookChains(std::string_view liveOpsId) const = 0;
    // One of its items has been found, and the gift for that still waits.
    virtual bool HasRewardForExploration(std::string_view liveOpsId) const = 0;
};

}  // namespace game
