#include "economy/commands/currency_commands.h"

#include <stdexcept>

#include "economy/currencies/currency_service.h"
#include "economy/energy/energy_service.h"
#include "economy/experience/player_experience_service.h"
#include "engine/records/define.h"
#include "engine/strings/format.h"
#include "map/levels/map_level_service.h"
#include "save/config/world/map_configs.h"
#include "save/wallet/amount_checks.h"
#include "save/wallet/i_wallet.h"
#include "services/analytics/analytics_service.h"

DEFINE_RECORD(game::AddCurrencyCommand)
DEFINE_RECORD(game::RemoveCurrencyCommand)
DEFINE_RECORD(game::ResetStartingCurrenciesCommand)

using namespace engine;

namespace game {
namespace {

// Throws what the wallet would throw later, when some of the lines were already taken.
void RequireRemovable(const IWallet& wallet, const RewardEntries& lines) {
    OrderedMap<std::string, int> taken;
    for (const RewardEntry& line : lines) {
        if (line.Amount == 0) continue;
        int& sum = taken[line.ResourceID];
        amount_checks::ShouldRemove(line.Amount, wallet.GetCurrencyAmount(line.ResourceID) - sum);
        sum += line.Amount;
    }
}

}  // namespace

Task<> AddCurrencyCommandHandler::Process(AddCurrencyCommand& command, const CommandContext&) {
    if (command.Currency == Constants::kPlayerExperienceId) {
        _experience.AddExperience(command.Value);
    } else if (CurrencyService::IsEnergy(command.Currency)) {
        _energy.AddReward(command.Currency, command.Value);
    } else {
        _wallet.AddCurrency(command.Currency, command.Value);
    }
    _analytics.SendCurrency(RewardEntries{{command.Currency, command.Value}}, command.AnalyticsData);
    co_return;
}

RemoveCurrencyCommand::RemoveCurrencyCommand(RewardEntries currencies, CurrencyEventData analyticsData)
    : Currencies(std::move(currencies)), AnalyticsData(std::move(analyticsData)) {}

RemoveCurrencyCommand::RemoveCurrencyCommand(std::string id, int value, CurrencyEventData analyticsData)
    : RemoveCurrencyCommand(RewardEntries{{std::move(id), value}}, std::move(analyticsData)) {}

RemoveCurrencyCommand::RemoveCurrencyCommand(std::span<const std::string> ids, std::span<const int> values,
                                             CurrencyEventData analyticsData)
    : RemoveCurrencyCommand(CombineResources(ids, values), std::move(analyticsData)) {}

Task<> RemoveCurrencyCommandHandler::Process(RemoveCurrencyCommand& command, const CommandContext&) {
    RequireRemovable(_wallet, command.Currencies);
    for (const RewardEntry& line : command.Currencies) _wallet.RemoveCurrency(line.ResourceID, line.Amount);
    _analytics.SendCurrency(command.Currencies, command.AnalyticsData);
    co_return;
}

Task<> ResetStartingCurrenciesCommandHandler::Process(ResetStartingCurrenciesCommand& command, const CommandContext&) {
    const MapLevelConfig* level = _mapLevels.GetLevelConfig(command.LevelId);
    if (!level) throw std::out_of_range(Format("No MapLevelConfig has the LevelId \"{0}\".", command.LevelId));
    for (const RewardEntry& start : CombineResources(level->StartingCurrencyIDs, level->StartingCurrencyValues)) {
        _wallet.SetCurrency(start.ResourceID, start.Amount);
    }
    co_return;
}

}  // namespace game
