#include "features/progression/battle_pass/ui/battle_pass_windows.h"

#include "features/progression/battle_pass/battle_pass_processor.h"
#include "features/progression/battle_pass/ui/popups/battle_pass_complete_step_view_model.h"
#include "features/progression/battle_pass/ui/variants/custom_battle_pass_view_model.h"
#include "framework/events/catalogue/quest_events.h"
#include "liveops/framework/ui/windows/live_ops_subjects.h"
#include "save/constants.h"
#include "save/sections/map_level_data_provider.h"
#include "ui/help/tutorial_help_view_model.h"
#include "ui/sequence/ui_service.h"
#include "ui/windows/ui_windows_service.h"

namespace game {

using namespace engine;

namespace {

Task<> ShowEventPassAtOnce(UIWindowsService& windows, std::string id) {
    Ref<CustomBattlePassViewModel> window = co_await windows.ShowInstanceAsync<CustomBattlePassViewModel>();
    window->Init(id);
}

}  // namespace

void BattlePassWindows::ShowPass(BattlePassProcessor& pass) {
    if (pass.RuntimeData().WindowType == BattlePassWindowType::Main)
        return ShowEventPassAtOnce(_windows, pass.Id()).Forget();

    auto explain = [this, &config = pass.Config()](TutorialHelpViewModel& help) {
        help.ShowClosable(config.ProgressListenerClass, _mapLevel.Data->LevelId);
    };
    auto isNews = [&pass] {
        return pass.Data().InstructionShowed || !pass.IsPlayable() ? Presence::Gone : Presence::Here;
    };
    auto fill = [id = pass.Id()](MainBattlePassViewModel& window) { window.Init(id); };
    auto story = _ui.CreateSequence(Constants::UI::kSpecial);
    Announce(*story.Build(), pass);
    story.ShowWindow<TutorialHelpViewModel>(explain)
        .About(isNews)
        .ExecuteActionWithDelay([&pass] { pass.MarkExplained(); }, 0)
        .About(isNews)
        .ShowWindow<MainBattlePassViewModel>(fill)
        .BuildAndSchedule();
}

void BattlePassWindows::QueueCompletedStep(const BattlePassStepCompletedEventData& step, LiveOpsType visualType) {
    auto fill = [step, visualType](BattlePassCompleteStepViewModel& window) {
        window.Init(step.EnergyAmount, step.StepCount, step.StepsAmount, visualType);
    };
    // The earlier step comes first.
    _ui.ShowWindow<BattlePassCompleteStepViewModel>(fill, step.StepCount - step.StepsAmount + Constants::UI::kReward);
}

}  // namespace game
