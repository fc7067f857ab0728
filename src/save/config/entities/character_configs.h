/*
 * Data records for characters and what goes with them, linked to other configs by id. Those based
 * on GameEntityConfig can stand on the board and have a row in EntityTypeOf, while the others only
 * carry settings that are looked up by id. The enums have fixed numbers and a list of names, and a
 * field of such a type starts at the value 0.
 */
#pragma once

#include <string>
#include <vector>

#include "save/config/base_game_config.h"
#include "save/config/entities/game_entity_config.h"
#include "save/config/map_level_type.h"

// Characters with their orders, workers and boosters.
namespace game {

enum class CharacterGender {
    Undefined = 0,
    Male = 1,
    Female = 2,
};
// The list of names is separate from the enum, so a new value has to be added in both places.
ENUM_NAMES(CharacterGender, Undefined, Male, Female)

struct CharacterConfig : GameEntityConfig {
    std::vector<std::string> ExploreRewardResourceIDs;
    // One amount for each id in the list above, by index. Validate compares just the two lengths,
    // so two empty lists pass and mean no reward.
    std::vector<int> ExploreRewardResourceValues;
    std::string Description;
    std::string AreaIcon;
    std::string ExploreRewardPopupIcon;
    std::string ItemsBookMainIcon;
    std::string ItemsBookFinalEntityIcon;
    // The empty braces give 0, which is Undefined, for a record that doesn't set the field.
    CharacterGender Gender{};
    bool Validate(const ConfigsById& all) const override;
    RECORD_FROM(GameEntityConfig, CharacterConfig, ExploreRewardResourceIDs, ExploreRewardResourceValues, Description,
                AreaIcon, ExploreRewardPopupIcon, ItemsBookMainIcon, ItemsBookFinalEntityIcon, Gender)
};

// Ties chains together by their ids. It has no place on the board itself, so it derives from
// BaseGameConfig.
struct CharacterCrossConfig : BaseGameConfig {
    std::string CharacterChainID;
    std::string HouseChainID;
    std::string CollectionChainID;
    std::string DialogueCharacterKey;
    RECORD_FROM(BaseGameConfig, CharacterCrossConfig, CharacterChainID, HouseChainID, CollectionChainID,
                DialogueCharacterKey)
};

struct ProductConfig : EntityWithId {
    int MinPlayerLevel = 0;
    int ProductionTime = 0;
    std::vector<std::string> ResourceIDs;
    std::vector<int> ResourceValues;
    std::string ProductID;
    RECORD_FROM(EntityWithId, ProductConfig, MinPlayerLevel, ProductionTime, ResourceIDs, ResourceValues, ProductID)
};

struct ProductByLevelConfig : EntityWithId {
    int Level = 0;
    std::vector<std::string> ProductIDs;
    std::vector<int> ProductWeights;
    int CharacterCooldown = 0;
    RECORD_FROM(EntityWithId, ProductByLevelConfig, Level, ProductIDs, ProductWeights, CharacterCooldown)
};

// EntityTypeOf maps this class to EntityType::Builder, so search for that name to find its
// entities.
struct SuperWorkerConfig : GameEntityConfig {
    int Duration = 0;
    std::string Reward;
    RECORD_FROM(GameEntityConfig, SuperWorkerConfig, Duration, Reward)
};

enum class BoosterActivationType {
    Instant = 0,
    Entity = 1,
};
ENUM_NAMES(BoosterActivationType, Instant, Entity)

struct BoosterConfig : GameEntityConfig {
    std::string Class;  // the name of the booster's behaviour
    int Duration = 0;
    std::vector<MapLevelType> Levels;
    // Starts at 0, which is Instant, so a booster has to name Entity explicitly to get the other
    // way of activation.
    BoosterActivationType ActivationType{};
    std::string ExtraData;
    std::string Description;
    RECORD_FROM(GameEntityConfig, BoosterConfig, Class, Duration, Levels, ActivationType, ExtraData, Description)
};

}  // namespace game
