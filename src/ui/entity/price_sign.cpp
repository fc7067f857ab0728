/*
 * Picks the one entry of a price that a sign shows. An empty price gives an empty sign of 0 out of
 * 0, which counts as paid.
 */
#include "ui/entity/price_sign.h"

#include <algorithm>

namespace game {

PriceSign PriceSign::Of(std::span<const RewardEntry> price, engine::FunctionRef<int(std::string_view)> ownedOf) {
    PriceSign first;
    for (const RewardEntry& entry : price) {
        // Who owns 12 of 5 sees 5 of 5.
        PriceSign sign{entry.ResourceID, std::min(entry.Amount, ownedOf(entry.ResourceID)), entry.Amount};
        if (!sign.IsPaid()) return sign;
        if (first.ResourceID.empty()) first = std::move(sign);
    }
    return first;
}

}  // namespace game
