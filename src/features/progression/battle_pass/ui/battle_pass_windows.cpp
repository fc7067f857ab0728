#include "features/progression/battle_pass/ui/battle_pass_windows.h"

#include "economy/energy/i_energy_service.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "features/progression/battle_pass/battle_pass_processor.h"
#include "features/progression/battle_pass/ui/popups/battle_pass_complete_step_view_model.h"
#include "features/progression/battle_pass/ui/popups/battle_pass_finished_view_model.h"
#include "features/progression/battle_pass/ui/variants/custom_battle_pass_view_model.h"
#include "framework/events/catalogue/quest_events.h"
#include "liveops/framework/ui/windows/live_ops_subjects.h"
#include "save/config/i_config_manager.h"
#include "save/config/liveops/live_ops_configs.h"
#include "save/constants.h"
#include "save/sections/map_level_data_provider.h"
#include "ui/counters/shown_wallet.h"
#include "ui/help/tutorial_help_view_model.h"
#include "ui/sequence/news.h"
#include "ui/sequence/ui_service.h"
#include "ui/view_models/icon_path.h"
#include "ui/windows/ui_windows_service.h"

namespace game {

using namespace engine;

namespace {

Task<> ShowEventPassAtOnce(UIWindowsService& windows, std::string id) {
    Ref<CustomBattlePassViewModel> window = co_await windows.ShowInstanceAsync<CustomBattlePassViewModel>();
    window->Init(id);
}

}  // namespace

BattlePassWindows::BattlePassWindows(UIService& ui, UIWindowsService& windows, MapLevelDataProvider& mapLevel,
                                     const IConfigManager& configs, const IEnergyService& energy, ShownWallet& wallet,
                                     News& news)
    : _ui(ui),
      _windows(windows),
      _mapLevel(mapLevel),
      _configs(configs),
      _energy(energy),
      _wallet(wallet),
      _news(news) {
    news.TellBy(NewsKind::PassLevel, [this](const std::string& id) { return ShowCompletedStep(id); });
    news.TellBy(NewsKind::PassPortrait, [this](const std::string& id) {
        const auto* pass = _configs.Get<BattlePassCommonConfig>(id);
        return pass && pass->FinalRewardIds ? QueuePortrait(*pass, Constants::UI::kReward) : nullptr;
    });
}

void BattlePassWindows::ShowPass(BattlePassProcessor& pass) {
    if (pass.RuntimeData().WindowType == BattlePassWindowType::Main)
        return ShowEventPassAtOnce(_windows, pass.Id()).Forget();

    auto explain = [this, &config = pass.Config()](TutorialHelpViewModel& help) {
        help.ShowClosable(config.ProgressListenerClass, _mapLevel.Data->LevelId);
    };
    auto isNews = [&pass] {
        // in this season or an earlier one
        const bool isKnown = pass.Data().InstructionShowed || pass.Data().UniqueFinalRewardReceived;
        return isKnown || !pass.IsPlayable() ? Presence::Gone : Presence::Here;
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

void BattlePassWindows::ShowPortrait(const BattlePassCommonConfig& pass) {
    _news.Tell(NewsKind::PassPortrait, pass.Id,
               [&](const std::string&) { return QueuePortrait(pass, kInputPriority); });
}

GameActionPtr BattlePassWindows::QueuePortrait(const BattlePassCommonConfig& pass, int priority) {
    auto sequence = _ui.CreateSequence(priority);
    sequence.ShowWindow<BattlePassFinishedViewModel>(
        [icon = IconPathOf(_configs, pass.FinalRewardIds->front())](auto& window) { window.Init(icon); });
    if (!pass.FinalRewardDialogueID.empty()) sequence.ShowDialogue(pass.FinalRewardDialogueID, priority);
    sequence.BuildAndSchedule();
    return sequence.Build();
}

void BattlePassWindows::QueueCompletedStep(const BattlePassStepCompletedEventData& step) {
    const std::string id = Format("{0} {1}", step.BattlePassId, step.StepCount);
    _news.KeepPrize(NewsKind::PassLevel, id, {{_energy.EnergyId(), step.EnergyAmount}});
    _news.Tell(NewsKind::PassLevel, id);
}

GameActionPtr BattlePassWindows::ShowCompletedStep(const std::string& step) {
    const std::vector<std::string> passAndLevel = Split(step, ' ');
    const auto* pass = _configs.Get<BattlePassCommonConfig>(passAndLevel.front());
    const RewardEntries& energy = _news.PrizeOf(NewsKind::PassLevel, step);
    if (!pass || energy.empty()) return nullptr;
    const int level = std::stoi(passAndLevel.back()), levels = static_cast<int>(pass->Levels.size());
    auto fill = [=, type = pass->VisualType,
                 paid = _wallet.Withhold(energy)](BattlePassCompleteStepViewModel& window) mutable {
        window.Init(paid->Rewards().front().Amount, level, levels, type);
        window.PaidBefore = std::exchange(paid, {});
    };
    // Earlier steps get a higher priority.
    return _ui.ShowWindow<BattlePassCompleteStepViewModel>(fill, level - levels + Constants::UI::kReward);
}

}  // namespace game
