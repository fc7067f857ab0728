/*
 * Decides when to queue the rating prompt, in two stages. After Initialize it listens for new
 * levels and explored entities until the player has come far enough, then swaps these
 * subscriptions for one on quests. A finished quest queues the prompt if the saved status is None.
 * The status changes through commands, and Clear drops the subscriptions before the level is left.
 */
#include "services/rate_us/rate_us_service.h"

#include "board/chains/entity_chain_service.h"
#include "economy/experience/player_experience_service.h"
#include "engine/device/device.h"
#include "engine/time/time_span.h"
#include "features/progression/quests/quest.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/catalogue/player_events.h"
#include "framework/events/catalogue/quest_events.h"
#include "framework/events/i_event_router.h"
#include "map/levels/map_level_service.h"
#include "save/config/i_config_manager.h"
#include "save/config/map_level_type.h"
#include "save/config/world/player_configs.h"
#include "save/sections/map_level_data.h"
#include "save/sections/rate_us_data.h"
#include "services/device/links.h"
#include "services/rate_us/rate_us_commands.h"
#include "simulation/time/i_time_service.h"

namespace game {

using namespace engine;

void RateUsService::LoadConfigs() { _config = _configs.Get<RateUsConfig>("rate_us"); }

void RateUsService::Initialize() {
    // On Android a rating is final. On iOS it holds for the rated version only.
    if (const RateUsData& data = *_section.Data; data.Status == RateUsStatus::Rated) {
        if (_links.Platform() == StorePlatform::Android) return;
        // This store starts to count again with each version, so the player can be asked again.
        if (_links.Platform() == StorePlatform::Ios) {
            if (data.LastRatedVersion == Device::kApplicationVersion) return;
            _commands.Execute(ResetRateUsStateCommand()).Forget();
        }
    }
    // The methods that use _config later don't check it, so nothing may be subscribed without it.
    if (!_config || _links.Store().empty() || _mapLevels.GetLevelType() != MapLevelType::Main) return;

    _events.Get<PlayerLevelChangedEvent>().Subscribe([this](int) { ArmIfDue(); }).AddTo(_arming);
    _events.Get<NewExploredEntityEvent>().Subscribe([this](const std::string&) { ArmIfDue(); }).AddTo(_arming);
    // The conditions may hold already, with no further event to come. This must follow the
    // subscriptions, because ArmIfDue disposes of them when it succeeds.
    ArmIfDue();
}

void RateUsService::Clear() {
    _quests.Dispose();
    _arming.Dispose();
    // A travel has removed the prompt from the queue.
    _isPopupScheduled = false;
}

bool RateUsService::CanActivateQuestTrigger() const {
    return _experience.GetPlayerData(true).Level >= _config->MinLevel &&
           _chains.IsEntityExplored(_config->UnlockEntityTriggerId);
}

void RateUsService::ArmIfDue() {
    if (!CanActivateQuestTrigger()) return;
    // Without this, the next level or explored entity would add a second quest subscription.
    _arming.Dispose();
    _events.Get<QuestStatusChangedEvent>()
        .Subscribe([this](Quest& quest) { OnQuestStatusChanged(quest); })
        .AddTo(_quests);
}

void RateUsService::OnQuestStatusChanged(const Quest& quest) {
    // The flag covers the time between queueing and opening, when the status is still None and
    // another quest may finish.
    if (!quest.IsFinished() || _section.Data->Status != RateUsStatus::None || _isPopupScheduled) return;
    _isPopupScheduled = true;
    _windows->QueuePrompt();
}

void RateUsService::Update(float) {
    const RateUsData& data = *_section.Data;
    // Only the status is reset here. The prompt then waits for the next finished quest.
    if (data.Status == RateUsStatus::Cooldown && _time.Current() > data.EndCooldownDate)
        _commands.Execute(ResetRateUsStateCommand()).Forget();
}

void RateUsService::SetCooldown() {
    // From here the Cooldown status takes over from the flag in holding back further prompts.
    _isPopupScheduled = false;
    _commands.Execute(SetRateUsCooldownStateCommand{_time.Current() + TimeSpan::FromSeconds(_config->Cooldown)})
        .Forget();
}

void RateUsService::SetRated() {
    _commands.Execute(SetRateUsRatedStateCommand()).Forget();
    _quests.Dispose();
}

}  // namespace game
