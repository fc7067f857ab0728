#pragma once

#include <span>
#include <string>

#include "framework/commands/i_command_handler.h"
#include "framework/rewards/reward_entry.h"
#include "services/analytics/currency_event_data.h"

namespace game {

class AnalyticsService;
class EnergyService;
class IWallet;
class MapLevelService;
class PlayerExperienceService;

// Experience and energy are given to their services, all other currencies to the wallet.
struct AddCurrencyCommand {
    int Value = 0;
    std::string Currency;
    CurrencyEventData AnalyticsData;
    RECORD(AddCurrencyCommand, Value, Currency, AnalyticsData)
};

class AddCurrencyCommandHandler final : public ICommandHandler<AddCurrencyCommand> {
public:
    AddCurrencyCommandHandler(IWallet& wallet, EnergyService& energy, PlayerExperienceService& experience,
                              AnalyticsService& analytics)
        : _wallet(wallet), _energy(energy), _experience(experience), _analytics(analytics) {}

    engine::Task<> Process(AddCurrencyCommand& command, const CommandContext&) override;

private:
    IWallet& _wallet;
    EnergyService& _energy;
    PlayerExperienceService& _experience;
    AnalyticsService& _analytics;
};

// Takes the whole price. If the player has too little, it fails and takes nothing.
struct RemoveCurrencyCommand {
    RemoveCurrencyCommand() = default;
    RemoveCurrencyCommand(RewardEntries currencies, CurrencyEventData analyticsData);
    RemoveCurrencyCommand(std::string id, int value, CurrencyEventData analyticsData);
    RemoveCurrencyCommand(std::span<const std::string> ids, std::span<const int> values,
                          CurrencyEventData analyticsData);

    RewardEntries Currencies;
    CurrencyEventData AnalyticsData;
    RECORD(RemoveCurrencyCommand, Currencies, AnalyticsData)
};

class RemoveCurrencyCommandHandler final : public ICommandHandler<RemoveCurrencyCommand> {
public:
    RemoveCurrencyCommandHandler(IWallet& wallet, AnalyticsService& analytics)
        : _wallet(wallet), _analytics(analytics) {}

    engine::Task<> Process(RemoveCurrencyCommand& command, const CommandContext&) override;

private:
    IWallet& _wallet;
    AnalyticsService& _analytics;
};

// Sets the currencies of a map level back to their starting amounts.
struct ResetStartingCurrenciesCommand {
    std::string LevelId;
    RECORD(ResetStartingCurrenciesCommand, LevelId)
};

class ResetStartingCurrenciesCommandHandler final : public ICommandHandler<ResetStartingCurrenciesCommand> {
public:
    ResetStartingCurrenciesCommandHandler(IWallet& wallet, MapLevelService& mapLevels)
        : _wallet(wallet), _mapLevels(mapLevels) {}

    engine::Task<> Process(ResetStartingCurrenciesCommand& command, const CommandContext&) override;

private:
    IWallet& _wallet;
    MapLevelService& _mapLevels;
};

}  // namespace game
