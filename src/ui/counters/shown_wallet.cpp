/*
 * Subtracts withheld rewards from the real wallet's amounts. Withhold hands out a shared Prizes
 * object and keeps just a weak pointer, so the holders decide how long the rewards stay hidden.
 * SetOff, or the end of the last holder, raises OnCurrencyChanged so that counters read again.
 */
#include "ui/counters/shown_wallet.h"

#include <algorithm>
#include <utility>

#include "framework/events/catalogue/map_events.h"
#include "framework/events/i_event_router.h"
#include "save/wallet/i_wallet.h"

namespace game {

using namespace engine;

ShownWallet::Prizes::Prizes(ShownWallet& wallet, RewardEntries rewards)
    : _wallet(wallet), _map(ThisMap(wallet._player)), _rewards(std::move(rewards)) {}

ShownWallet::Prizes::~Prizes() {
    while (!_rewards.empty()) SetOff(_rewards.front().ResourceID);
}

// The id is a copy, because erasing the entry destroys the string the destructor passes. One call
// removes one entry, even if several share the id.
void ShownWallet::Prizes::SetOff(std::string id) {
    auto prize = std::ranges::find(_rewards, id, &RewardEntry::ResourceID);
    if (prize == _rewards.end()) return;
    _rewards.erase(prize);
    if (_wallet) _wallet->OnCurrencyChanged(id);
}

ShownWallet::ShownWallet(IWallet& wallet, const PlayerDataProvider& player, IEventRouter& events)
    : _wallet(wallet), _player(player) {
    wallet.OnCurrencyChanged.Add(*this, [this](const std::string& id) { OnCurrencyChanged(id); });
    events.Get<LevelLoadedEvent>().Subscribe([this] { OnArrival(); }).AddTo(_subscriptions);
}

void ShownWallet::OnArrival() {
    // Loops over a copy, as a listener may call Withhold, which changes the list.
    for (const auto& entry : std::vector(_withheld)) {
        const auto withheld = entry.lock();
        if (!withheld) continue;
        for (const RewardEntry& reward : withheld->Rewards()) OnCurrencyChanged(reward.ResourceID);
    }
}

ShownWallet::Withheld ShownWallet::Withhold(RewardEntries rewards) {
    auto withheld = std::make_shared<Prizes>(*this, std::move(rewards));
    std::erase_if(_withheld, [](const auto& other) { return other.expired(); });
    // Added before the events, so that listeners already read the reduced amount.
    _withheld.push_back(withheld);
    for (const RewardEntry& reward : withheld->Rewards()) OnCurrencyChanged(reward.ResourceID);
    return withheld;
}

int ShownWallet::GetCurrencyAmount(std::string_view currencyId) const {
    int amount = _wallet.GetCurrencyAmount(currencyId);
    for (const auto& entry : _withheld) {
        const auto withheld = entry.lock();
        if (!withheld || !withheld->IsHere()) continue;
        for (const RewardEntry& reward : withheld->Rewards()) {
            if (reward.ResourceID == currencyId) amount -= reward.Amount;
        }
    }
    // With 100 in the wallet and 30 withheld this is 70; after 90 are spent, 10 - 30 becomes 0.
    return std::max(amount, 0);  // the player may have spent some of it
}

}  // namespace game
