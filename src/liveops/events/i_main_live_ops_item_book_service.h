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
    // Whether the player has found one of the event's items, but not taken the gift for it.
    virtual bool HasRewardForExploration(std::string_view liveOpsId) const = 0;
};

}  // namespace game
