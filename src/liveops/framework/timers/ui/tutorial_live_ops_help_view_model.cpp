/*
 * Fills the help window of a timer event and keeps its countdown current. SetData picks the page,
 * remembers the processor and adds the figures of a time reduction, and OnUpdate then reads the
 * time left from that processor. Until a processor is set, OnUpdate does nothing.
 */
#include "liveops/framework/timers/ui/tutorial_live_ops_help_view_model.h"

#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "liveops/framework/base_live_ops_processor.h"
#include "liveops/framework/ui/windows/live_ops_subjects.h"
#include "save/config/entities/item_configs.h"
#include "save/config/i_config_manager.h"

DEFINE_COMPONENT(game::TutorialLiveOpsHelpViewModel)

namespace game {

using namespace engine;

void TutorialLiveOpsHelpViewModel::SetData(const std::string& itemId, const BaseLiveOpsProcessor& targetProcessor,
                                           bool alternativeView) {
    AlternativeView = alternativeView;
    ID = targetProcessor.Id();
    Subject = RunOf(targetProcessor);
    // Checked before the loop, since an unknown id would otherwise switch off every page.
    if (!_panelsDictionary.Contains(itemId)) return LogError("Can't find panel for id " + itemId);
    for (const auto& [key, page] : _panelsDictionary) page->SetActive(key == itemId);
    _targetProcessor = &targetProcessor;
    // For other kinds of event the cast gives null, and the bonus and the example stay untouched.
    if (const auto* reduction = dynamic_cast<const TimeReductionLiveOpsConfig*>(&targetProcessor.Config()))
        ShowReduction(*reduction);
    OnUpdate();
}

void TutorialLiveOpsHelpViewModel::OnUpdate() {
    if (_targetProcessor) LiveOpsTimer = _targetProcessor->TimeLeft();
}

void TutorialLiveOpsHelpViewModel::ShowReduction(const TimeReductionLiveOpsConfig& config) {
    // The modifier is the share of time that remains, so 0.7 gives a bonus of 30 percent.
    LiveOpsBonus = (1 - config.ReductionModifier) * 100;
    const std::string& buildingId = config.InstructionBuildingId;
    const StubConfig* building = buildingId.empty() ? nullptr : _configManager->Get<StubConfig>(buildingId);
    HasExample = building != nullptr;
    if (!building) return;
    TimeSpan full = TimeSpan::FromSeconds(building->ActivationTime);
    TimeSpan reduced = full * config.ReductionModifier;
    // Takes off the seconds part, so the example shows no odd seconds: 150 seconds at 0.7 are 1:45
    // and appear as 1:00.
    reduced -= TimeSpan::FromSeconds(reduced.Seconds());
    LiveOpsFullTime.SetAndNotify({full, full});
    LiveOpsReducedTime.SetAndNotify({reduced, reduced});
}

}  // namespace game
