/*
 * Copies bubble templates for areas and turns an area's config and the player's progress into what
 * the bubbles show. Fill serves a fogged area: it sets the level, totem and twisted flags, leaves
 * the entity part to FillEntity, and can be run again on the same bubble when progress changes.
 * ShowPrice serves the locked bubble, with figures from PriceSign.
 */
#include "map/view/areas/area_bubble_factory.h"

#include "board/chains/entity_chain_service.h"
#include "economy/experience/player_experience_service.h"
#include "engine/log/log.h"
#include "map/areas/area.h"
#include "map/levels/map_level_service.h"
#include "save/config/entities/character_configs.h"
#include "save/config/i_config_manager.h"
#include "save/sections/map_level_data_provider.h"
#include "save/wallet/i_wallet.h"
#include "simulation/settings/game_ui_settings.h"
#include "ui/entity/areas/level_area_locked_bubble_view_model.h"
#include "ui/entity/areas/level_area_unrevealed_bubble_view_model.h"
#include "ui/entity/price_sign.h"
#include "ui/view_models/icon_path.h"

namespace game {

using namespace engine;

namespace {

template <class Bubble>
Bubble* CopyBubble(const TemplateRef& source, Object& parent, Container& container) {
    return source ? &source->CopyAs<Bubble>({.Parent = &parent, .Injector = &container}) : nullptr;
}

}  // namespace

// The two lazy services are reached only in FillEntity and IsRevealLevelReachable, not during
// construction.
AreaBubbleFactory::AreaBubbleFactory(Container& container, const GameUISettings& settings, IConfigManager& configs,
                                     MapLevelDataProvider& mapLevel, Lazy<PlayerExperienceService> experience,
                                     Lazy<EntityChainService> chains)
    : _container(container),
      _settings(settings),
      _configs(configs),
      _mapLevel(mapLevel),
      _experience(experience),
      _chains(chains) {}

LevelAreaUnrevealedBubbleViewModel* AreaBubbleFactory::CreateUnrevealed(Object& parent) const {
    return CopyBubble<LevelAreaUnrevealedBubbleViewModel>(_settings.LevelAreaUnrevealedBubbleTemplate, parent,
                                                          _container);
}

LevelAreaLockedBubbleViewModel* AreaBubbleFactory::CreateLocked(Object& parent) const {
    return CopyBubble<LevelAreaLockedBubbleViewModel>(_settings.LevelAreaLockedBubbleTemplate, parent, _container);
}

void AreaBubbleFactory::Fill(LevelAreaUnrevealedBubbleViewModel& bubble, const Area& area,
                             int twistedAreaWithLockIndex) const {
    const LevelAreaConfig& config = *area.Config;
    bool isWithTotem = MapLevelService::HasRevealType(config, AreaRevealType::Totem);
    bool isTwisted = config.AreaUnlockType == AreaUnlockType::Twisted;
    bool isTwistedIap = config.AreaUnlockType == AreaUnlockType::TwistedIAP;

    bubble.Level = MapLevelService::GetLevelToReveal(config);
    // Reaching the level exactly is enough: with Level 12, a player at 12 has completed it.
    bubble.IsLevelCompleted = _mapLevel.Data->Level >= bubble.Level;
    bubble.IsWithTotem = isWithTotem;
    if (isWithTotem) bubble.LiveOpsIslandLockViewModel->Init(_mapLevel.Data->LevelId);
    FillEntity(bubble, config);
    // A twisted area with another index gets neither this flag nor the level sign, because
    // IsWithLevel tests the config's type and not this flag.
    bubble.IsTwisted = isTwisted && area.Index == twistedAreaWithLockIndex;
    bubble.IsTwistedIap = isTwistedIap;
    // An entity doesn't hide the level: a plain area with level 12 and an entity to explore gets
    // both flags.
    bubble.IsWithLevel = bubble.Level > 0 && !isWithTotem && !isTwisted && !isTwistedIap;
}

void AreaBubbleFactory::FillEntity(LevelAreaUnrevealedBubbleViewModel& bubble, const LevelAreaConfig& config) const {
    const std::string* entityId = MapLevelService::TryGetRevealValue(config, AreaRevealType::EntityExploration);
    const auto* character = entityId ? _configs.Get<CharacterConfig>(*entityId) : nullptr;
    // This follows the id, not the config. If the config is missing, the icon is empty and an
    // error is logged, but the entity still counts and its completion is still set.
    bubble.IsWithEntity = entityId != nullptr;
    bubble.EntityIcon = character ? character->AreaIcon : std::string();
    // Without an entity, IsEntityCompleted keeps its former value, so it means something only
    // while IsWithEntity is true.
    if (!entityId) return;
    if (!character) LogError("Missing character config for entity: " + *entityId + " at area: " + config.Id);
    bubble.IsEntityCompleted = _chains->IsEntityExplored(*entityId);
}

void AreaBubbleFactory::ShowPrice(LevelAreaLockedBubbleViewModel& bubble, const RewardEntries& price,
                                  const IWallet& wallet) const {
    const PriceSign sign = PriceSign::Of(price, [&](std::string_view id) { return wallet.GetCurrencyAmount(id); });
    bubble.ResourcesIcon = IconPathOf(_configs, sign.ResourceID);
    bubble.ResourcesCurrent = sign.Owned;
    bubble.ResourcesTarget = sign.Needed;
    bubble.ResourcesProgress = sign.Share();
}

bool AreaBubbleFactory::IsRevealLevelReachable(const LevelAreaConfig& config) const {
    // Equality counts as reachable: with a maximum of 50, an area for level 50 passes and one for
    // 51 doesn't.
    return _experience->MaxLevel() >= MapLevelService::GetLevelToReveal(config);
}

}  // namespace game
