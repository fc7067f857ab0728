/*
 * Gives the kinds of game entity fixed numbers and registers their names. Since the numbers
 * outlive the program in stored data, a member must keep its number, and a new one needs a number
 * that no other member has. The name list has to be extended together with the enum.
 */
#pragma once

#include "engine/records/describe.h"

namespace game {

// The numbers are stored in configs and authored files.
enum class EntityType {
    Stub = 0,
    Collectable = 1,
    ResourceSource = 2,
    ProductResourceSource = 3,
    SourceGenerator = 4,
    Character = 5,
    Collection = 6,
    Builder = 7,
    House = 8,
    StaticResourceSource = 9,
    FixedCollection = 10,
    UniversalMerge = 11,
    Booster = 12,
    Aviary = 13,
    Harbor = 14,
    Animal = 15,
    AnimalsCollection = 16,
    ZooBuilding = 17,
    AutoCollectable = 18,
    Goods = 19,
    ProductSourceGenerator = 20,
    Tool = 21,
    AuxiliaryTool = 22,
    // The numbering has gaps from here on: 23, 25 and 29 belong to no member, so looping from Stub
    // to the last value meets numbers without a name.
    ChoiceCollection = 24,
    SelectionCollection = 26,
    TwistedHealingItem = 27,
    TwistedParkSource = 28,
    LiveOpsResourceSource = 30,
    LiveOpsSourceGenerator = 31,
    LiveOpsCollectionSource = 32,
    StaticSourceGenerator = 33,
    AreaLockingResourceSource = 34,
    StaticObject = 35,
    StaticRandomSourceGenerator = 36,
    IslandFlag = 37,
    EnergyGenerator = 38,
    TwistedHealingItemCollection = 39,
};
// A position in this list is not the value: ChoiceCollection stands at index 23 but has the number
// 24.
ENUM_NAMES(EntityType, Stub, Collectable, ResourceSource, ProductResourceSource, SourceGenerator, Character, Collection,
           Builder, House, StaticResourceSource, FixedCollection, UniversalMerge, Booster, Aviary, Harbor, Animal,
           AnimalsCollection, ZooBuilding, AutoCollectable, Goods, ProductSourceGenerator, Tool, AuxiliaryTool,
           ChoiceCollection, SelectionCollection, TwistedHealingItem, TwistedParkSource, LiveOpsResourceSource,
           LiveOpsSourceGenerator, LiveOpsCollectionSource, StaticSourceGenerator, AreaLockingResourceSource,
           StaticObject, StaticRandomSourceGenerator, IslandFlag, EnergyGenerator, TwistedHealingItemCollection)

}  // namespace game
