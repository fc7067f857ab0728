#include "liveops/events/sweets/dovoredo_varu_slot_machine_handler.h"

#include <algorithm>
#include <stdexcept>
#include <utility>

#include "economy/commands/currency_commands.h"
#include "engine/log/log.h"
#include "framework/commands/i_commands_processor.h"
#include "liveops/events/main/main_live_ops_context.h"
#include "liveops/events/sweets/commands/dovoredo_varu_commands.h"
#include "liveops/events/sweets/dovoredo_varu_additional_reward_handler.h"
#include "liveops/events/sweets/dovoredo_varu_processor.h"
#include "save/config/i_config_manager.h"
#include "save/config/liveops/main_event_configs.h"
#include "save/constants.h"
#include "save/wallet/i_wallet.h"
#include "services/analytics/analytics_service.h"
#include "simulation/game_state.h"

namespace game {

using namespace engine;

DovoredoVaruSlotMachineHandler::DovoredoVaruSlotMachineHandler(DovoredoVaruProcessor& luck, MainLiveOpsContext& game)
    : _luck(luck), _game(game), _machine(luck.Config().DefaultLinesConfigs, game.Configs) {
    _multipliers = game.Configs.Get<DovoredoVaruMultiplierConfig>();
    if (_multipliers.empty()) throw std::invalid_argument("The reels have no multiplier");
    std::ranges::stable_sort(_multipliers, {}, &DovoredoVaruMultiplierConfig::Multiplier);
    std::string& chosen = luck.Data().MultiplierID;
    auto saved = std::ranges::find(_multipliers, chosen, &DovoredoVaruMultiplierConfig::Id);
    _multiplier = saved == _multipliers.end() ? _multipliers.front() : *saved;
    chosen = _multiplier->Id;
}

int DovoredoVaruSlotMachineHandler::Multiplier() const { return _multiplier->Multiplier; }

int DovoredoVaruSlotMachineHandler::CurrencyAmount() const {
    return _game.Wallet.GetCurrencyAmount(Constants::kDovoredoVaruCurrency);
}

int DovoredoVaruSlotMachineHandler::FreeSpinsAmount() const {
    return _game.Wallet.GetCurrencyAmount(Constants::kDovoredoVaruFreeSpins);
}

SlotMachineResult DovoredoVaruSlotMachineHandler::Use() {
    const bool isFree = IsFree();
    if (!isFree && CurrencyAmount() < Multiplier()) return {.ErrorReason = SlotMachineUseErrorReason::NoCurrency};

    SlotMachineResult spin{.IsSuccess = true, .Result = _machine.Draw(_override, isFree)};
    spin.Reward = _machine.RewardsOf(spin.Result, Multiplier());
    // The price, the spin count and the prizes are all changed in one frame, so that they are saved together.
    Pay(isFree);
    const bool isNextFree = IsFree();
    ++_luck.Data().SpinsCounter;
    _luck.GiveRewards(spin.Reward.Rewards, "spin");
    _luck.SendAction("spin", spin.Reward.Rewards, _luck.AdditionalRewards().GetAdditionalRewardTarget().Level,
                     AnalyticsService::LuckSpin{spin.Result, isNextFree, AutoSpinsActive, Multiplier()});
    if (!isNextFree) AutoSwitchMultiplier();
    return spin;
}

void DovoredoVaruSlotMachineHandler::Pay(bool isFree) {
    RemoveCurrencyCommand price(isFree ? Constants::kDovoredoVaruFreeSpins : Constants::kDovoredoVaruCurrency,
                                isFree ? 1 : Multiplier(),
                                {false, Constants::kDovoredoVaruCurrency, "brindles_luck", "brindles_luck_popup"});
    _game.Commands.Execute(std::move(price)).Forget();
}

// After a paid spin, chooses the largest multiplier that the player can still pay.
void DovoredoVaruSlotMachineHandler::AutoSwitchMultiplier() {
    const int tokens = CurrencyAmount();
    if (tokens >= Multiplier()) return;
    auto beyond = std::ranges::upper_bound(_multipliers, tokens, {}, &DovoredoVaruMultiplierConfig::Multiplier);
    _multiplier = beyond == _multipliers.begin() ? *beyond : *std::prev(beyond);
    _game.Commands.Execute(SetBrindleMultiplierCommand{_luck.Id(), _multiplier->Id}).Forget();
}

void DovoredoVaruSlotMachineHandler::SwitchMultiplier() {
    auto next = std::ranges::find(_multipliers, _multiplier);
    if (++next == _multipliers.end() || (*next)->Multiplier > CurrencyAmount()) next = _multipliers.begin();
    _multiplier = *next;
    _luck.Data().MultiplierID = _multiplier->Id;
    _game.State.IsDirty = true;
}

void DovoredoVaruSlotMachineHandler::OverrideUseResult(std::vector<std::string> symbols) {
    std::erase_if(symbols, [this](const std::string& id) {
        const bool isUnknown = !_game.Configs.Get<DovoredoVaruRewardConfig>(id);
        if (isUnknown) LogError("The reels can't show '" + id + "'");
        return isUnknown;
    });
    _override = std::move(symbols);
}

}  // namespace game
