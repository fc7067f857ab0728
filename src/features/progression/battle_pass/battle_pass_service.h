#pragma once

#include "features/progression/battle_pass/battle_pass_processor.h"
#include "liveops/framework/base_live_ops_service.h"

namespace game {

class IBattlePassWindows;
class IConfigManager;
class LiveOpsDataProvider;

class BattlePassService final : public BaseLiveOpsService<BattlePassProcessor, LiveOpsType::BattlePass>,
                                public IBattlePassService {
public:
    BattlePassService(engine::Container& container, engine::Lazy<IBattlePassWindows> windows,
                      LiveOpsDataProvider& section, IConfigManager& configs, IEventRouter& events);

    IBattlePassProcessor* TryGetBattlePass(std::string_view id) const override { return TryGetProcessor(id); }
    // The first pass that this event brings along; null when there is none.
    BattlePassProcessor* TryGetBoundPass(const BaseLiveOpsProcessor& event) const;
    IBattlePassProcessor* TryGetIndicationProcessor(const BaseLiveOpsProcessor* mainLiveOp) const override;
    void ShowPopup(const std::string& id) override;

private:
    bool CountsAsActive(const BattlePassProcessor& pass) const override;
    // Logs passes whose configs ask for merges to count, but that don't listen to merges.
    void ReportDeafPasses() const;

    engine::Lazy<IBattlePassWindows> _windows;
    const LiveOpsDataProvider& _section;
    const IConfigManager& _configs;
    DisposableCollection _subscriptions;
};

}  // namespace game
