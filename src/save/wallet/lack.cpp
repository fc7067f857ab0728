/*
 * Checks a price against a wallet and returns the reason to show for the first entry that can't be
 * paid. The overload with separate ids and amounts joins them into entries and passes those on.
 */
#include "save/wallet/lack.h"

#include <algorithm>

#include "framework/rewards/reward_entry.h"
#include "save/wallet/i_wallet.h"

namespace game {

std::optional<engine::Reason> FirstLack(const IWallet& wallet, std::span<const RewardEntry> price) {
    for (const RewardEntry& part : price) {
        int sum = 0;
        // Totals the currency over the whole price: entries of 30 and 40 need 70 held, though each
        // alone could pass with 40.
        for (const RewardEntry& other : price) sum += other.ResourceID == part.ResourceID ? other.Amount : 0;
        if (!wallet.HasEnough(part.ResourceID, sum)) return LackOf(part.ResourceID);
    }
    return std::nullopt;
}

std::optional<engine::Reason> FirstLack(const IWallet& wallet, std::span<const std::string> ids,
                                        std::span<const int> amounts) {
    // Elements beyond the shorter list are ignored.
    const size_t count = std::min(ids.size(), amounts.size());
    return FirstLack(wallet, RewardEntryUtils::CreateList(ids.first(count), amounts.first(count)));
}

}  // namespace game
