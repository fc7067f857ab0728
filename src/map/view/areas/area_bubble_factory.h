#pragma once

#include "engine/container/injected.h"
#include "engine/scene/object.h"
#include "framework/rewards/reward_entry.h"

namespace game {

class Area;
class EntityChainService;
class IConfigManager;
class IWallet;
class LevelAreaLockedBubbleViewModel;
class LevelAreaUnrevealedBubbleViewModel;
class MapLevelDataProvider;
class PlayerExperienceService;
struct GameUISettings;
struct LevelAreaConfig;

// Creates the bubbles over areas, and knows what the bubble over a fogged area shows.
class AreaBubbleFactory {
public:
    AreaBubbleFactory(engine::Container& container, const GameUISettings& settings, IConfigManager& configs,
                      MapLevelDataProvider& mapLevel, engine::Lazy<PlayerExperienceService> experience,
                      engine::Lazy<EntityChainService> chains);

    // Null when the settings have no template for it.
    LevelAreaUnrevealedBubbleViewModel* CreateUnrevealed(engine::Object& parent) const;
    LevelAreaLockedBubbleViewModel* CreateLocked(engine::Object& parent) const;

    void Fill(LevelAreaUnrevealedBubbleViewModel& bubble, const Area& area, int twistedAreaWithLockIndex) const;
    void ShowPrice(LevelAreaLockedBubbleViewModel& bubble, const RewardEntries& price, const IWallet& wallet) const;
    // False if the area needs a higher level than there is. Then it shows no bubble.
    bool IsRevealLevelReachable(const LevelAreaConfig& config) const;

private:
    void FillEntity(LevelAreaUnrevealedBubbleViewModel& bubble, const LevelAreaConfig& config) const;

    engine::Container& _container;
    const GameUISettings& _settings;
    IConfigManager& _configs;
    MapLevelDataProvider& _mapLevel;
    engine::Lazy<PlayerExperienceService> _experience;
    engine::Lazy<EntityChainService> _chains;
};

}  // namespace game
