#include "liveops/events/main/main_live_ops_record_handler.h"

#include <utility>

#include "liveops/events/main/i_main_event_windows.h"
#include "liveops/events/main/main_live_ops_context.h"
#include "liveops/framework/records/i_record_service.h"
#include "save/config/liveops/main_event_configs.h"
#include "save/wallet/i_wallet.h"

namespace game {

using namespace engine;

MainLiveOpsRecordHandler::MainLiveOpsRecordHandler(const MainLiveOpsConfig& config, MainLiveOpsContext& game,
                                                   std::string currencyID)
    : _config(config), _game(game) {
    if (config.RecordID.empty()) return;
    game.Wallet.OnCurrencyChanged.Add(*this, [this, currencyID](const std::string& changed) {
        if (changed == currencyID)
            _game.Records.UpdateRecord(_config.RecordID, _game.Wallet.GetCurrencyAmount(changed));
    });
}

void MainLiveOpsRecordHandler::TryShowRecord() {
    if (_config.RecordID.empty()) return;
    IRecordService::GiveRewardResult result = _game.Records.TryGetRewardIfRecordBroken(_config.RecordID);
    if (!result.IsRecordBroken && !result.HasReward) return;
    _game.Windows->ShowRecord(_config, std::move(result.Rewards), std::exchange(_game.Records.RewardObject, nullptr));
}

}  // namespace game
