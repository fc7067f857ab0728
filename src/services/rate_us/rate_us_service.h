/*
 * Holds what the rating prompt needs between calls: the config, the flag for a queued prompt and
 * the subscriptions of the two stages. LoadConfigs must run before Initialize, and Clear must run
 * before a further Initialize, or subscriptions would add up.
 */
#pragma once

#include "engine/container/injected.h"
#include "framework/disposables/disposable_collection.h"
#include "save/config/i_config_requester.h"
#include "services/rate_us/i_rate_us_service.h"

namespace game {

class EntityChainService;
class ICommandsProcessor;
class IConfigManager;
class IEventRouter;
class ITimeService;
class Links;
class MapLevelService;
class PlayerExperienceService;
class Quest;
class RateUsDataProvider;
struct RateUsConfig;

// Asks after a finished quest on the home island, when the player has come far enough to know the game.
class RateUsService final : public IRateUsService, public IConfigRequester {
public:
    RateUsService(IConfigManager& configs, RateUsDataProvider& section, Links& links, MapLevelService& mapLevels,
                  PlayerExperienceService& experience, EntityChainService& chains, ITimeService& time,
                  ICommandsProcessor& commands, IEventRouter& events, engine::Lazy<IRateUsWindows> windows)
        : _configs(configs),
          _section(section),
          _links(links),
          _mapLevels(mapLevels),
          _experience(experience),
          _chains(chains),
          _time(time),
          _commands(commands),
          _events(events),
          _windows(windows) {}

    void LoadConfigs() override;

    void Initialize() override;
    void Clear() override;
    void Update(float seconds) override;
    void SetCooldown() override;
    void SetRated() override;

private:
    // Needs a loaded config. Both the minimum level and the explored entity are required: with a
    // MinLevel of 5, level 4 fails and level 5 passes.
    bool CanActivateQuestTrigger() const;
    void ArmIfDue();
    void OnQuestStatusChanged(const Quest& quest);

    IConfigManager& _configs;
    RateUsDataProvider& _section;
    Links& _links;
    MapLevelService& _mapLevels;
    PlayerExperienceService& _experience;
    EntityChainService& _chains;
    ITimeService& _time;
    ICommandsProcessor& _commands;
    IEventRouter& _events;
    // Resolved on first use, when a prompt is queued, and not in the constructor.
    engine::Lazy<IRateUsWindows> _windows;
    // Null until LoadConfigs has run. Initialize then returns without subscribing.
    const RateUsConfig* _config = nullptr;
    // True from queueing until the prompt opens or the level is left.
    bool _isPopupScheduled = false;
    // First stage: waits for the level and the entity. Clear disposes of it and a later Initialize
    // fills it again, so it must stay usable after Dispose.
    DisposableCollection _arming;
    // Second stage: waits for a finished quest. ArmIfDue empties the first stage before it fills
    // this one.
    DisposableCollection _quests;
};

}  // namespace game
