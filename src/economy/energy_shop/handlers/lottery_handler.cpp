/*
 * Runs an energy lottery whose rounds follow the local clock. UpdateData turns the time, the
 * player's level and the last saved draw into a status, and notes the matching round and day. Buy
 * relies on those values, so UpdateData has to run first. A draw marks its round as used, and its
 * prize joins a saved list that keeps it out of later draws until the day changes.
 */
#include "economy/energy_shop/handlers/lottery_handler.h"

#include <utility>

#include "economy/experience/player_experience_service.h"
#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "framework/events/catalogue/player_events.h"
#include "framework/events/i_event_router.h"
#include "framework/utils/random_choice.h"
#include "save/config/i_config_manager.h"
#include "save/sections/bonus_energy_data.h"
#include "save/sections/map_level_data.h"
#include "simulation/game_state.h"
#include "simulation/time/i_time_service.h"

namespace game {

using namespace engine;

EnergyShopLotteryItemHandler::EnergyShopLotteryItemHandler(EnergyShopContext& context, IEnergyShopProcessor& processor,
                                                           const EnergyShopConfig& config, EnergyShopSlot slot)
    : EnergyShopHandler(context, processor, config, slot) {
    if (!IsEnabledOnMap()) return;
    // Only reaching the minimum level itself raises the event, since that is where the lottery
    // unlocks.
    context.Events.Get<PlayerLevelChangedEvent>()
        .Filter([this](int level) { return level == _config.LotteryMinLevel; })
        .Subscribe([this] { DataChanged(); })
        .AddTo(_subscriptions);
}

IslandLotteryEnergyData& EnergyShopLotteryItemHandler::Data() const {
    auto& data = RecordIn(_context.Section.Data->LotteryData, &EnergyLotteryData::LotteryDatas);
    if (!data.LastLottery) data.LastLottery = EnergyLotteryEntry{};
    return data;
}

int EnergyShopLotteryItemHandler::RoundCount() const {
    // A round needs a start and a finish, so surplus entries are ignored: 3 starts and 2 finishes
    // make 2 rounds. UpdateData stops at 0, because FollowClock divides by this number.
    return static_cast<int>(std::min(_config.LotteryStartHours.size(), _config.LotteryFinishHours.size()));
}

int EnergyShopLotteryItemHandler::PlayerLevel() const { return _context.Experience.GetPlayerData().Level; }

void EnergyShopLotteryItemHandler::UpdateData(bool forced) {
    _day = _context.Time.DaySinceOrigin();
    if (_day != Data().LastLottery->Day && !Data().UsedLotteryPrizes.empty()) {
        Data().UsedLotteryPrizes.clear();
        _context.State.IsDirty = true;
    }
    if (PlayerLevel() < _config.LotteryMinLevel || RoundCount() == 0) {
        _status = game::LotteryStatus::Unavailable;
        return;
    }
    game::LotteryStatus status = FollowClock();
    if (std::exchange(_status, status) != status && !forced) DataChanged();
}

LotteryStatus EnergyShopLotteryItemHandler::FollowClock() {
    const DateTime now = _context.Time.CurrentLocal();
    const int rounds = RoundCount();
    // After today's last round comes the first one of tomorrow.
    auto timeOf = [&](const std::vector<int>& seconds, int round) {
        // The values are seconds after midnight, whatever the config names say: 43200 is 12:00.
        // With 2 rounds, round 2 takes entry 0 and moves one day on.
        TimeSpan timeOfDay{seconds[round % rounds] * TimeSpan::kTicksPerSecond % TimeSpan::kTicksPerDay};
        return now.Date() + timeOfDay + TimeSpan::FromDays(round / rounds);
    };
    // Counts the rounds that have finished today. When both of 2 rounds have, next is 2 and _round
    // wraps to 0, tomorrow's first.
    int next = 0;
    while (next < rounds && timeOf(_config.LotteryFinishHours, next) <= now) ++next;
    _round = next % rounds;

    const EnergyLotteryEntry last = *Data().LastLottery;
    auto isDrawn = [&](int day, int round) { return last.Day == day && last.Index == round; };
    // No round is open yet, so the status looks back while _startTime points to the coming round.
    if (DateTime start = timeOf(_config.LotteryStartHours, next); now < start) {
        _startTime = start;
        bool wasDrawn =
            _round > 0 ? isDrawn(_day, _round - 1) : isDrawn(_day, rounds - 1) || isDrawn(_day - 1, rounds - 1);
        return wasDrawn ? game::LotteryStatus::Used : game::LotteryStatus::Missed;
    }
    if (isDrawn(_day, _round)) {
        _startTime = timeOf(_config.LotteryStartHours, next + 1);
        return game::LotteryStatus::Used;
    }
    _finishTime = timeOf(_config.LotteryFinishHours, next);
    return game::LotteryStatus::Active;
}

const EnergyLotteryConfig* EnergyShopLotteryItemHandler::PrizesOfLevel() const {
    int level = PlayerLevel();
    auto brackets = _context.Configs.Get<EnergyLotteryConfig>();
    for (const EnergyLotteryConfig* bracket : brackets) {
        // Both bounds are inclusive. A level outside all brackets gets the last one, and null
        // comes back when there are no brackets.
        if (bracket->MinPlayerLevel <= level && level <= bracket->MaxPlayerLevel) return bracket;
    }
    LogError(Format("Lottery config not found for level {0}. Check data in configs", level));
    return brackets.empty() ? nullptr : brackets.back();
}

int EnergyShopLotteryItemHandler::DrawPrize() const {
    const EnergyLotteryConfig* bracket = PrizesOfLevel();
    if (!bracket) return 0;
    using Prize = std::pair<int, int>;  // the energy and its weight in the draw
    std::vector<Prize> prizes;
    for (size_t i = 0; i < std::min(bracket->EnergyPrizes.size(), bracket->PrizeWeights.size()); ++i)
        prizes.emplace_back(bracket->EnergyPrizes[i], bracket->PrizeWeights[i]);
    for (const EnergyPrizeEntry& won : Data().UsedLotteryPrizes) {
        // Takes out one entry for each prize won, so equal prizes can be won as often as they are
        // listed: 5, 5, 10 after a win of 5 leaves 5, 10.
        if (auto same = std::ranges::find(prizes, won.Value, &Prize::first); same != prizes.end()) prizes.erase(same);
    }
    const Prize* prize = PickByWeight(prizes, &Prize::second);
    return prize ? prize->first : 0;
}

void EnergyShopLotteryItemHandler::Buy(FlightPoint source) {
    if (_status != game::LotteryStatus::Active) return LogError("Trying to use inactive lottery");
    // With the round and day stored, FollowClock will find this round drawn and return Used.
    Data().LastLottery = EnergyLotteryEntry{.Index = _round, .Day = _day};
    int prize = DrawPrize();
    Data().UsedLotteryPrizes.push_back({_useIndex, prize});
    _context.Events.Trigger<LotteryUsedEvent>(prize);
    Grant(prize, std::to_string(_useIndex), "use_energy_lottery", source);
}

}  // namespace game
