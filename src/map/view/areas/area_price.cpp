/*
 * Adds up an area's price against what the wallet holds, and runs a bubble's counter up to a
 * target.
 */
#include "map/view/areas/area_price.h"

#include <algorithm>
#include <stdexcept>

#include "save/wallet/i_wallet.h"

namespace game {

using namespace engine;

AreaPrice AreaPrice::Of(std::span<const std::string> ids, std::span<const int> amounts, const IWallet& wallet) {
    if (amounts.size() < ids.size()) throw std::out_of_range("The price of an area lacks an amount for " + ids.back());
    AreaPrice price;
    for (size_t i = 0; i < ids.size(); ++i) {
        // With amounts 10 and 5, and 4 and 9 in the wallet, Current is 4 + 5 = 9 of 15: the spare
        // 4 doesn't make up for the missing 6.
        price.Current += std::min(amounts[i], wallet.GetCurrencyAmount(ids[i]));
        price.Target += amounts[i];
    }
    return price;
}

Tween FillCounter(Property<float>& progress, Property<int>& current, int target, float seconds) {
    auto show = [&progress, &current, target](float part) {
        progress = part;
        // The cast cuts off the fraction, so a target of 7 shows 3 halfway.
        current = static_cast<int>(static_cast<float>(target) * part);
    };
    show(0);
    return Animate(0.0f, 1, seconds, show);
}

}  // namespace game
