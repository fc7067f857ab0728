#include "save/wallet/lack.h"

#include <algorithm>

#include "save/wallet/i_wallet.h"

namespace game {

std::optional<engine::Reason> FirstLack(const IWallet& wallet, std::span<const std::string> ids,
                                        std::span<const int> amounts) {
    const size_t count = std::min(ids.size(), amounts.size());
    for (const std::string& id : ids.first(count)) {
        int sum = 0;
        for (size_t i = 0; i < count; ++i) sum += ids[i] == id ? amounts[i] : 0;
        if (!wallet.HasEnough(id, sum)) return LackOf(id);
    }
    return std::nullopt;
}

}  // namespace game
