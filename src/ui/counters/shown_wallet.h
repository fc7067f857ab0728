#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/events/event.h"
#include "framework/disposables/disposable_collection.h"
#include "framework/rewards/reward_entry.h"
#include "ui/windows/subject.h"

namespace game {

class IEventRouter;
class IWallet;

// The wallet as the counters show it: without rewards that have been paid, but wait for their window. On another map
// the counters show them at once.
class ShownWallet : public engine::Tracked {
public:
    ShownWallet(IWallet& wallet, const PlayerDataProvider& player, IEventRouter& events);

    // The rewards of one window. When the last holder lets go, the counters show everything that hasn't flown off.
    class Prizes {
    public:
        Prizes(ShownWallet& wallet, RewardEntries rewards);
        ~Prizes();

        const RewardEntries& Rewards() const { return _rewards; }
        bool IsHere() const { return LookAt(_map) == Presence::Here; }
        // The icon of this reward flies now, and the counter waits for it from here on.
        void SetOff(std::string id);

    private:
        engine::Ref<ShownWallet> _wallet;
        Subject _map;
        RewardEntries _rewards;
    };
    using Withheld = std::shared_ptr<Prizes>;
    Withheld Withhold(RewardEntries rewards);

    int GetCurrencyAmount(std::string_view currencyId) const;
    // Raised with the currency's id, after the change.
    engine::Event<const std::string&> OnCurrencyChanged;

private:
    void OnArrival();

    IWallet& _wallet;
    const PlayerDataProvider& _player;
    std::vector<std::weak_ptr<const Prizes>> _withheld;
    DisposableCollection _subscriptions;
};

}  // namespace game
