#pragma once

#include <string>
#include <vector>

#include "framework/commands/i_command_handler.h"
#include "services/analytics/currency_event_data.h"

namespace game {

class AnalyticsService;
class IEventProvider;
class IWallet;
struct IUpdatableEntity;

// Ends a countdown at once, for a price, or for free when no price is given. If the wallet has too little, it fails and
// changes nothing.
struct InstantCompleteCommand {
    IUpdatableEntity* UpdatableEntity = nullptr;
    CurrencyEventData AnalyticsData;
    std::vector<std::string> CurrencyId = {"Hard"};
    std::vector<int> CurrencyAmount = {0};

    RECORD(InstantCompleteCommand, CurrencyAmount, CurrencyId, AnalyticsData)
};

class InstantCompleteCommandHandler final : public ICommandHandler<InstantCompleteCommand> {
public:
    InstantCompleteCommandHandler(IWallet& wallet, IEventProvider& events, AnalyticsService& analytics)
        : _wallet(wallet), _events(events), _analytics(analytics) {}
    engine::Task<> Process(InstantCompleteCommand& command, const CommandContext&) override;

private:
    void ThrowIfShort(const InstantCompleteCommand& command) const;
    void Pay(const InstantCompleteCommand& command);

    IWallet& _wallet;
    IEventProvider& _events;
    AnalyticsService& _analytics;
};

}  // namespace game
