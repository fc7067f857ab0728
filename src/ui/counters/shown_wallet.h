#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/events/event.h"
#include "framework/rewards/reward_entry.h"

namespace game {

class IWallet;

// The wallet as the counters show it: without what has been paid already, but is still to be handed over by a window.
class ShownWallet : public engine::Tracked {
public:
    explicit ShownWallet(IWallet& wallet);

    // Shown when its last holder lets go of it.
    using Withheld = std::shared_ptr<const RewardEntries>;
    Withheld Withhold(RewardEntries rewards);

    int GetCurrencyAmount(std::string_view currencyId) const;
    // Raised with the currency's id, after the change.
    engine::Event<const std::string&> OnCurrencyChanged;

private:
    void Announce(const RewardEntries& rewards);

    IWallet& _wallet;
    std::vector<std::weak_ptr<const RewardEntries>> _withheld;
};

}  // namespace game
