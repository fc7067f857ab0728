#include "features/progression/battle_pass/ui/battle_pass_view_model.h"

#include <algorithm>

#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "engine/ui/widgets/scroll_view.h"
#include "features/progression/battle_pass/battle_pass_service.h"
#include "features/progression/battle_pass/battle_pass_settings.h"
#include "features/progression/battle_pass/ui/battle_pass_animator.h"
#include "features/progression/battle_pass/ui/cards/battle_pass_level_view_model.h"
#include "framework/events/catalogue/quest_events.h"
#include "framework/events/i_event_router.h"
#include "save/config/i_config_manager.h"
#include "save/sections/map_level_data_provider.h"
#include "ui/entity/bubble_values.h"
#include "ui/help/tutorial_help_view_model.h"
#include "ui/scrolling/scroll_view_focus_extension.h"
#include "ui/sequence/ui_service.h"
#include "ui/view_models/icon_path.h"
#include "ui/windows/i_ui_manager.h"

DEFINE_RECORD(game::BattlePassViewModel::BattlePassTemplate)
DEFINE_COMPONENT(game::BattlePassViewModel)

namespace game {

using namespace engine;

namespace {

bool HasEnded(LiveOpsStatus status) {
    using enum LiveOpsStatus;
    return status == Rewards || status == Cooldown || status == LastShow || status == WaitingLastShow;
}

std::string IconOfFinalReward(const BattlePassProcessor& pass, const IConfigManager& configs) {
    const BattlePassCommonConfig& config = pass.Config();
    if (!config.FinalRewardIds) return {};
    const auto& ids = pass.Data().UniqueFinalRewardReceived ? config.FallbackFinalRewardIds : *config.FinalRewardIds;
    return ids.empty() ? std::string() : IconPathOf(configs, ids.front());
}

}  // namespace

void BattlePassViewModel::Construct(Container& container, IConfigManager& configs, IUiManager& windows, UIService& ui,
                                    BattlePassService& passes, IBattlePassWindows& passWindows,
                                    MapLevelDataProvider& mapLevel, ShownWallet& wallet,
                                    RewardsPopupHelper& rewardWindows, IEventRouter& events) {
    _container = &container;
    _configs = &configs;
    _windows = &windows;
    _ui = &ui;
    _passes = &passes;
    _passWindows = &passWindows;
    _mapLevel = &mapLevel;
    _wallet = &wallet;
    _rewardWindows = &rewardWindows;
    events.Get<BattlePassStepCompletedEvent>()
        .Subscribe([this](const BattlePassStepCompletedEventData& step) {
            if (_pass && _pass->Id() == step.BattlePassId) FillStepRoad(step.StepCount, step.StepsAmount);
        })
        .AddTo(_subscriptions);
}

void BattlePassViewModel::Init(const std::string& id) {
    // The window may be opened again before it has closed completely.
    OnBeforeClose();
    _pass = _passes->TryGetProcessor(id);
    if (!_pass) return LogError("not found service with id " + id + "!");
    _allowExtraBuy = true;
    IsFinalRewardCollected = _pass->Data().FinalRewardCollected;
    CreateLevels();
    ShowMainData();
    OnProgressUpdated();
    FillStepRoad(_pass->RuntimeData().CurrentLevel(), static_cast<int>(_levels.size()));
    _pass->LevelStatusUpdated.Add(*this, [this](int levelIndex) { UpdateCard(levelIndex, true); });
    _pass->ProgressUpdated.Add(*this, [this] { OnProgressUpdated(); });
    _animator->Init(*_pass);
    OnUpdate();
    ScrollToWhatIsNext();
}

void BattlePassViewModel::CreateLevels() {
    for (const auto& card : std::exchange(_levels, {})) card->Owner().Destroy();
    LiveOpsType look = _pass->Config().VisualType;
    auto own = std::ranges::find(_templates, look, &BattlePassTemplate::LiveOpsType);
    if (own == _templates.end()) LogError(Format("Setup visual for {0}!", look));
    const TemplateRef& source = (own == _templates.end() ? _templates.at(0) : *own).Template;

    const std::vector<BattlePassLevel>& levels = _pass->RuntimeData().Levels;
    for (const BattlePassLevel& level : levels) {
        auto& card = source->CopyAs<BattlePassLevelViewModel>({.Parent = _content.Get(), .Injector = _container});
        card.Init(level.Level, level.LevelStatus, ViewOf(*level.FreeReward), ViewOf(*level.PaidReward),
                  ShareOf(level.Level, static_cast<int>(levels.size()) - 1));
        card.FreeRewardClicked.Add(*this, [this](int levelIndex) { Claim(levelIndex, false); });
        card.PaidRewardClicked.Add(*this, [this](int levelIndex) { Claim(levelIndex, true); });
        _levels.emplace_back(&card);
    }
}

BattlePassRewardViewInitData BattlePassViewModel::ViewOf(const BattlePassReward& reward) const {
    return {reward.Status, IconPathOf(*_configs, reward.RewardId), reward.Amount};
}

void BattlePassViewModel::ShowMainData() {
    const BattlePassDecorData& decor = _pass->GetActualDecorData();
    Title = decor.TitleLocalizationKey;
    Description = decor.DescriptionLocalizationKey;
    Decor = decor.Decor;
    Icon = decor.Icon;
    FinalRewardIcon = IconOfFinalReward(*_pass, *_configs);
    HasFinalReward = !(*FinalRewardIcon).empty();
}

// Scrolls to the first card with something to claim, or else to the level that the player is working for.
void BattlePassViewModel::ScrollToWhatIsNext() {
    if (_levels.empty()) return;
    auto next =
        std::ranges::find_if(_levels, [](const auto& card) { return *card->State != BattlePassLevelStatus::Done; });
    ScrollViewFocusExtension::InstantScroll(*_scroll, (next == _levels.end() ? _levels.back() : *next)->Owner());
    _scroll->Scrolled(_scroll->NormalizedPosition());
}

void BattlePassViewModel::UpdateCard(int levelIndex, bool visualUpdate) {
    const BattlePassLevel& level = _pass->RuntimeData().Levels.at(levelIndex);
    _levels.at(levelIndex)
        ->UpdateStatus(level.LevelStatus, level.FreeReward->Status, level.PaidReward->Status, visualUpdate);
}

void BattlePassViewModel::OnProgressUpdated() {
    CurrentProgressAmount = _pass->Progress();
    RequiredProgressAmount = _pass->RuntimeData().NextLevelPoints;
    ProgressFillAmount = ShareOf(CurrentProgressAmount, RequiredProgressAmount);
    for (int i = 0; i < std::ssize(_levels); ++i) UpdateCard(i, false);
}

void BattlePassViewModel::FillStepRoad(int count, int amount) { StepRoadFillAmount = ShareOf(count, amount); }

void BattlePassViewModel::OnUpdate() {
    if (!_pass) return;
    IsOver = HasEnded(_pass->Data().Status);
    auto isDone = [](const BattlePassLevel& level) { return level.LevelStatus == BattlePassLevelStatus::Done; };
    HasLastWords = IsOver || (IsFinalRewardCollected && std::ranges::all_of(_pass->RuntimeData().Levels, isDone));
    // Once the event has ended, TimeLeft counts down to its next launch.
    Timer = IsOver ? TimeSpan() : _pass->TimeLeft();
}

void BattlePassViewModel::OnInstructionClicked() {
    if (!_pass) return;
    _pass->MarkExplained();
    ShowHelp(_pass->Config().ProgressListenerClass).Forget();
}

Task<> BattlePassViewModel::ShowHelp(std::string page) {
    if (_window->IsClosing) co_return;
    Ref<TutorialHelpViewModel> help = co_await _windows->ShowInstanceAsync<TutorialHelpViewModel>();
    help->ShowClosable(page, _mapLevel->Data->LevelId);
}

void BattlePassViewModel::OnBeforeClose() {
    if (!_pass) return;
    _pass->LevelStatusUpdated.RemoveAllOf(*this);
    _pass->ProgressUpdated.RemoveAllOf(*this);
}

void BattlePassViewModel::OnWindowClose() {
    _animator->PlayClose();
    if (_pass) _pass->ResetRewardObject();
}

}  // namespace game
