#pragma once

#include "engine/collections/ordered_map.h"
#include "framework/utils/time_info.h"
#include "liveops/framework/ui/windows/base_live_ops_window.h"

namespace game {

class BaseLiveOpsProcessor;
class IConfigManager;
struct TimeReductionLiveOpsConfig;

// Says what a timer event does and how long it still runs, on a page for each kind.
class TutorialLiveOpsHelpViewModel final : public BaseLiveOpsWindow, public engine::IUpdated {
public:
    engine::Property<engine::TimeSpan> LiveOpsTimer{this};
    engine::Property<bool> AlternativeView{this};  // the end is near
    // For a time reduction: the percent that is saved, and one building as an example.
    engine::Property<float> LiveOpsBonus{this};
    engine::Property<bool> HasExample{this};
    engine::Property<TimeInfo> LiveOpsFullTime{this};
    engine::Property<TimeInfo> LiveOpsReducedTime{this};

    void Construct(IConfigManager& configs) { _configManager = &configs; }
    void SetData(const std::string& itemId, const BaseLiveOpsProcessor& targetProcessor, bool alternativeView);
    void OnUpdate() override;

    BOUND(LiveOpsTimer, AlternativeView, LiveOpsBonus, HasExample, LiveOpsFullTime, LiveOpsReducedTime)
    RECORD_FROM(BaseLiveOpsWindow, TutorialLiveOpsHelpViewModel, _panelsDictionary)

private:
    void ShowReduction(const TimeReductionLiveOpsConfig& config);

    engine::OrderedMap<std::string, engine::Ref<engine::Object>> _panelsDictionary;

    const IConfigManager* _configManager = nullptr;
    const BaseLiveOpsProcessor* _targetProcessor = nullptr;
};

}  // namespace game
