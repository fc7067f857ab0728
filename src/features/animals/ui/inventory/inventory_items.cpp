/*
 * Fills an inventory tile with an animal's picture, rarity flags and chain.
 */
#include "features/animals/ui/inventory/inventory_items.h"

#include "board/chains/entity_chain.h"
#include "engine/records/define.h"
#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::InventoryItemViewModel)
DEFINE_RECORD(game::ChainHeaderSettings)

namespace game {

using namespace engine;

// Keeps the addresses of both arguments, so they must outlive the tile. Amount is left to the
// window, which does the counting.
void InventoryItemViewModel::Init(const AnimalConfig& animal, const EntityChain& chain) {
    Owner().Name = animal.Id;
    Animal = &animal;
    Chain = &chain;
    Icon = animal.IconPath;
    IsCommon = animal.Rarity == AnimalRarity::Common;
    IsRare = animal.Rarity == AnimalRarity::Rare;
    IsEpic = animal.Rarity == AnimalRarity::Epic;
}

}  // namespace game
