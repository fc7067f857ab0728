/*
 * Fills the window that tells which animal a locked aviary is for. SetEntity reads the name and
 * icons from the configs of the aviary and its animal, then CreateChain lays out the animal's
 * merge chain, one item per step, with unexplored steps locked.
 */
#include "features/animals/ui/aviary/aviary_unlock_info_view_model.h"

#include "board/chains/entity_chain.h"
#include "board/chains/entity_chain_service.h"
#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "features/animals/animals_info_service.h"
#include "features/progression/items_book/ui/chain_item_view_model.h"
#include "save/config/entities/game_entity_config.h"
#include "save/config/entities/zoo_configs.h"
#include "simulation/components/building_components.h"
#include "simulation/entities/game_entity.h"
#include "ui/entity/ui_view_factory.h"

DEFINE_COMPONENT(game::AviaryUnlockInfoViewModel)

namespace game {

using namespace engine;

void AviaryUnlockInfoViewModel::SetEntity(const GameEntity& aviary) {
    const auto& config = aviary.ConfigAs<AviaryConfig>();
    const AnimalConfig& animal = _animals->GetAnimalConfig(config.AnimalID);
    AnimalName = animal.Name;
    AnimalIcon = animal.IconPath;
    LockedAnimalIcon = animal.ItemsBookMainIcon;
    // MaxLevel is itself an index, so the icon list needs MaxLevel + 1 entries.
    AviaryIcon = config.IconsByLevel.at(aviary.Get<AviaryComponent>().MaxLevel);
    CreateChain(config.AnimalID);
}

void AviaryUnlockInfoViewModel::CreateChain(const std::string& animalId) {
    // Cleared before the lookup: a second call does not append to the first row, and an animal
    // without a chain leaves the row empty.
    chainParent->DestroyChildren();
    const EntityChain* chain = _chains->GetChainOfEntity(animalId);
    if (!chain) return LogError("Cant find Chain for entity " + animalId);
    for (const GameEntityConfig* step : chain->EntityConfigs) {
        if (!step) continue;
        auto& item = _factory->Create<ChainItemViewModel>(chainItemTemplate, *chainParent);
        item.IsActive = true;
        item.Icon = step->IconPath;
        item.IsLocked = !_chains->IsEntityExplored(step->Id);
        // No separator follows the top step: three steps ending in the top get two.
        if (step != chain->Top()) separatorTemplate->Copy({.Parent = chainParent.Get()});
    }
}

}  // namespace game
