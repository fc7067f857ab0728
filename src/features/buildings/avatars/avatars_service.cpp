#include "features/buildings/avatars/avatars_service.h"

#include <algorithm>

#include "board/chains/entity_chain_service.h"
#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "features/buildings/avatars/avatar_commands.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/catalogue/building_events.h"
#include "framework/events/i_event_provider.h"
#include "framework/events/i_event_router.h"
#include "save/config/i_config_manager.h"
#include "save/config/liveops/island_configs.h"
#include "save/config/world/player_configs.h"
#include "save/sections/avatars_data.h"
#include "save/sections/expeditions_data.h"
#include "save/sections/settings_data.h"
#include "simulation/game_state.h"

namespace game {

using namespace engine;

AvatarsService::AvatarsService(IConfigManager& configs, AvatarsDataProvider& avatars, SettingsDataProvider& settings,
                               ExpeditionsDataProvider& expeditions, GameState& state, Lazy<EntityChainService> chains,
                               Lazy<ICommandsProcessor> commands, IEventRouter& events)
    : _configs(configs),
      _avatars(avatars),
      _settings(settings),
      _expeditions(expeditions),
      _state(state),
      _chains(chains),
      _commands(commands),
      _events(events) {
    events.Get<NewExploredEntityEvent>()
        .Subscribe([this](const std::string& id) { OnEntityExplored(id); })
        .AddTo(_subscriptions);
}

void AvatarsService::LoadConfigs() { _avatarConfigs = _configs.Get<AvatarConfig>(); }

bool AvatarsService::IsAvatarAvailable(std::string_view id) const {
    const AvatarConfig* avatar = Find(id);
    return (avatar && avatar->UnlockType == AvatarUnlockType::AlwaysUnlocked) || IsUnlocked(id);
}

bool AvatarsService::IsAvatarVisible(const AvatarConfig& avatar) const {
    const ExpeditionData* island = IslandOf(avatar);
    return avatar.UnlockType != AvatarUnlockType::IslandReward || (island && island->WasPlayed);
}

const ExpeditionConfig* AvatarsService::IsLiveOpsAvatar(const AvatarConfig& avatar) const {
    const ExpeditionData* island = IslandOf(avatar);
    return island ? _configs.Get<ExpeditionConfig>(island->ID) : nullptr;
}

const AvatarConfig* AvatarsService::GetCurrentAvatar() const {
    if (const AvatarConfig* chosen = _settings.Data ? Find(_settings.Data->Avatar) : nullptr) return chosen;
    return _avatarConfigs.empty() ? nullptr : _avatarConfigs.front();
}

void AvatarsService::SetCurrentAvatar(const std::string& id) {
    _settings.Data->Avatar = id;
    _state.IsDirty = true;
    _events.Trigger<AvatarChangedEvent>(id);
}

void AvatarsService::UnlockAvatar(std::string_view id) {
    if (IsUnlocked(id)) LogError(Format("Avatar {0} already unlocked", id));
    _commands->ExecuteWithoutSave(SetAvatarNotificationEnabledCommand{true}).Forget();
    _commands->Execute(UnlockAvatarCommand{std::string(id)}).Forget();
}

void AvatarsService::CheckUnlockedAvatars() {
    for (const AvatarConfig* avatar : _avatarConfigs) {
        if (IsDue(*avatar)) _commands->Execute(UnlockAvatarCommand{avatar->Id}).Forget();
    }
}

void AvatarsService::OnEntityExplored(const std::string& entityId) {
    for (const AvatarConfig* avatar : _avatarConfigs) {
        if (avatar->UnlockId == entityId && IsDue(*avatar)) UnlockAvatar(avatar->Id);
    }
}

const AvatarConfig* AvatarsService::Find(std::string_view id) const {
    auto found = std::ranges::find(_avatarConfigs, id, &AvatarConfig::Id);
    return found == _avatarConfigs.end() ? nullptr : *found;
}

const ExpeditionData* AvatarsService::IslandOf(const AvatarConfig& avatar) const {
    if (avatar.UnlockType != AvatarUnlockType::IslandReward || !_expeditions.Data) return nullptr;
    const auto& islands = _expeditions.Data->Expeditions;
    auto found = std::ranges::find(islands, avatar.UnlockId, &ExpeditionData::ID);
    return found == islands.end() ? nullptr : &*found;
}

bool AvatarsService::IsUnlocked(std::string_view id) const {
    return _avatars.Data && std::ranges::count(_avatars.Data->UnlockedAvatars, id) > 0;
}

// A portrait without an entity is only given as a reward.
bool AvatarsService::IsDue(const AvatarConfig& avatar) const {
    return avatar.UnlockType == AvatarUnlockType::EntityExplored && !avatar.UnlockId.empty() &&
           !IsUnlocked(avatar.Id) && _chains->IsEntityExplored(avatar.UnlockId);
}

}  // namespace game
