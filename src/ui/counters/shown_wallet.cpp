#include "ui/counters/shown_wallet.h"

#include <algorithm>
#include <utility>

#include "save/wallet/i_wallet.h"

namespace game {

using namespace engine;

ShownWallet::ShownWallet(IWallet& wallet) : _wallet(wallet) {
    wallet.OnCurrencyChanged.Add(*this, [this](const std::string& id) { OnCurrencyChanged(id); });
}

ShownWallet::Withheld ShownWallet::Withhold(RewardEntries rewards) {
    auto letGo = [self = Ref(this)](const RewardEntries* held) {
        std::unique_ptr<const RewardEntries> handedOver(held);
        if (self) self->Announce(*handedOver);
    };
    Withheld withheld(new const RewardEntries(std::move(rewards)), letGo);
    std::erase_if(_withheld, [](const auto& other) { return other.expired(); });
    _withheld.push_back(withheld);
    Announce(*withheld);
    return withheld;
}

int ShownWallet::GetCurrencyAmount(std::string_view currencyId) const {
    int amount = _wallet.GetCurrencyAmount(currencyId);
    for (const auto& entry : _withheld) {
        const Withheld withheld = entry.lock();
        if (!withheld) continue;
        for (const RewardEntry& reward : *withheld) {
            if (reward.ResourceID == currencyId) amount -= reward.Amount;
        }
    }
    return std::max(amount, 0);  // some of it may be spent
}

void ShownWallet::Announce(const RewardEntries& rewards) {
    for (const RewardEntry& reward : rewards) OnCurrencyChanged(reward.ResourceID);
}

}  // namespace game
