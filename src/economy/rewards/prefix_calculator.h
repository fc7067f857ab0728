#pragma once

#include "economy/rewards/prefix_context.h"

namespace game {

class GameEntity;
class EntityChainService;
class ICharacterService;
class ICollectionService;
class IHouseService;
class IMainLiveOpsService;
class IParkHealingLiveOpsService;
class IProductService;
class ITwistedParkVariantService;
class IZooService;

// Collects the values of a PrefixContext from the features.
class PrefixCalculator {
public:
    PrefixCalculator(EntityChainService& chains, IHouseService& houses, ICharacterService& characters,
                     ICollectionService& collections, IProductService& products, IZooService& zoo,
                     IMainLiveOpsService& mainLiveOps, IParkHealingLiveOpsService& parkHealing,
                     ITwistedParkVariantService& parkVariant)
        : _chains(chains),
          _houses(houses),
          _characters(characters),
          _collections(collections),
          _products(products),
          _zoo(zoo),
          _mainLiveOps(mainLiveOps),
          _parkHealing(parkHealing),
          _parkVariant(parkVariant) {}

    // "entity" is the one that pays the reward, and may be null.
    void Update(PrefixContext& context, const GameEntity* entity) const;

private:
    PrefixContext::Payer Describe(const GameEntity& entity) const;
    void UpdateHouses(PrefixContext& context) const;
    void UpdateIngredients(PrefixContext& context) const;
    void UpdateAnimals(PrefixContext& context) const;
    void UpdateEvents(PrefixContext& context) const;

    EntityChainService& _chains;
    IHouseService& _houses;
    ICharacterService& _characters;
    ICollectionService& _collections;
    IProductService& _products;
    IZooService& _zoo;
    IMainLiveOpsService& _mainLiveOps;
    IParkHealingLiveOpsService& _parkHealing;
    ITwistedParkVariantService& _parkVariant;
};

}  // namespace game
