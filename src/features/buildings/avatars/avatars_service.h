#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/container/injected.h"
#include "features/buildings/i_avatars_service.h"
#include "framework/disposables/disposable_collection.h"
#include "save/config/i_config_requester.h"

namespace game {

class AvatarsDataProvider;
class EntityChainService;
class ExpeditionsDataProvider;
class GameState;
class ICommandsProcessor;
class IConfigManager;
class IEventRouter;
class SettingsDataProvider;
struct AvatarConfig;
struct ExpeditionConfig;
struct ExpeditionData;

// Knows all portraits, those that the player has, and the one that he has chosen.
class AvatarsService final : public IAvatarsService, public IConfigRequester {
public:
    AvatarsService(IConfigManager& configs, AvatarsDataProvider& avatars, SettingsDataProvider& settings,
                   ExpeditionsDataProvider& expeditions, GameState& state, engine::Lazy<EntityChainService> chains,
                   engine::Lazy<ICommandsProcessor> commands, IEventRouter& events);

    void LoadConfigs() override;

    const std::vector<const AvatarConfig*>& GetAvatarConfigs() const { return _avatarConfigs; }
    bool IsAvatar(std::string_view id) const override { return Find(id) != nullptr; }
    bool IsAvatarAvailable(std::string_view id) const override;
    // A portrait that is the prize of an event island is hidden until the player has played that island.
    bool IsAvatarVisible(const AvatarConfig& avatar) const;
    // The event island that gives this portrait as a prize, if the save has a record of it; else null.
    const ExpeditionConfig* IsLiveOpsAvatar(const AvatarConfig& avatar) const;

    // If the chosen one doesn't exist any more, the first one.
    const AvatarConfig* GetCurrentAvatar() const override;
    void SetCurrentAvatar(const std::string& id);

    void UnlockAvatar(std::string_view id) override;
    // Unlocks portraits for what was explored before they existed. These aren't marked as new.
    void CheckUnlockedAvatars();

private:
    const AvatarConfig* Find(std::string_view id) const;
    const ExpeditionData* IslandOf(const AvatarConfig& avatar) const;
    bool IsUnlocked(std::string_view id) const;
    bool IsDue(const AvatarConfig& avatar) const;
    void OnEntityExplored(const std::string& entityId);

    IConfigManager& _configs;
    AvatarsDataProvider& _avatars;
    SettingsDataProvider& _settings;
    ExpeditionsDataProvider& _expeditions;
    GameState& _state;
    engine::Lazy<EntityChainService> _chains;
    engine::Lazy<ICommandsProcessor> _commands;
    IEventRouter& _events;
    std::vector<const AvatarConfig*> _avatarConfigs;
    DisposableCollection _subscriptions;
};

}  // namespace game
