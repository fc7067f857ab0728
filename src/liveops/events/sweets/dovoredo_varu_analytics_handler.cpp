/*
 * Listens to the wallet and reports how much the event's logs and tokens have changed, along with
 * each rise in reward level. It remembers the last values seen, since the wallet's event gives
 * only the currency's id.
 */
#include "liveops/events/sweets/dovoredo_varu_analytics_handler.h"

#include <string>
#include <string_view>
#include <utility>

#include "liveops/events/main/main_live_ops_context.h"
#include "liveops/events/sweets/dovoredo_varu_additional_reward_handler.h"
#include "liveops/events/sweets/dovoredo_varu_processor.h"
#include "save/constants.h"
#include "save/wallet/i_wallet.h"
#include "services/analytics/analytics_service.h"

namespace game {

using namespace engine;

// Starts from the present amounts, so the first report is a difference and not the whole balance.
// The processor's AdditionalRewards must be usable by now.
DovoredoVaruAnalyticsHandler::DovoredoVaruAnalyticsHandler(const DovoredoVaruProcessor& luck, MainLiveOpsContext& game)
    : _luck(luck),
      _game(game),
      _lastLevel(luck.AdditionalRewards().GetAdditionalRewardTarget().Level),
      _lastLogs(game.Wallet.GetCurrencyAmount(Constants::kDovoredoVaruLogs)),
      _lastTokens(game.Wallet.GetCurrencyAmount(Constants::kDovoredoVaruCurrency)) {
    game.Wallet.OnCurrencyChanged.Add(*this, [this](const std::string& id) {
        if (id == Constants::kDovoredoVaruLogs) OnLogsChanged();
        if (id == Constants::kDovoredoVaruCurrency) Report("token", Constants::kDovoredoVaruCurrency, _lastTokens);
    });
}

void DovoredoVaruAnalyticsHandler::OnLogsChanged() {
    // A jump from level 2 to 5 sends one level_up, with 5.
    const int level = _luck.AdditionalRewards().GetAdditionalRewardTarget().Level;
    // With a new run of the event the level falls back to 0, which is no news.
    if (level > std::exchange(_lastLevel, level)) _luck.SendAction("level_up", {}, level);
    Report("timber", Constants::kDovoredoVaruLogs, _lastLogs);
}

void DovoredoVaruAnalyticsHandler::Report(std::string_view name, const char* currencyId, int& last) {
    const int amount = _game.Wallet.GetCurrencyAmount(currencyId);
    // Spending gives a negative number: from 120 to 90 reports -30. The exchange also stores the
    // new amount for next time.
    _game.Analytics.SendDovoredoVaruCurrencyChanged(name, amount - std::exchange(last, amount),
                                                    _luck.Data().CurrentLaunchTime);
}

}  // namespace game
