#pragma once

#include "features/progression/battle_pass/battle_pass_processor.h"
#include "liveops/framework/base_live_ops_service.h"

namespace game {

class IBattlePassWindows;

class BattlePassService final : public BaseLiveOpsService<BattlePassProcessor, LiveOpsType::BattlePass>,
                                public IBattlePassService {
public:
    BattlePassService(engine::Container& container, engine::Lazy<IBattlePassWindows> windows, IEventRouter& events);

    IBattlePassProcessor* TryGetBattlePass(std::string_view id) const override { return TryGetProcessor(id); }
    // The first pass among what that event carries; null when there is none.
    BattlePassProcessor* TryGetBoundPass(const BaseLiveOpsProcessor& event) const;
    IBattlePassProcessor* TryGetIndicationProcessor(const BaseLiveOpsProcessor* mainLiveOp) const override;
    void ShowPopup(const std::string& id) override;

private:
    bool CountsAsActive(const BattlePassProcessor& pass) const override;

    engine::Lazy<IBattlePassWindows> _windows;
    DisposableCollection _subscriptions;
};

}  // namespace game
