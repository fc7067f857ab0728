#pragma once

#include "simulation/entities/game_entity.h"

namespace game {

constexpr bool IsResourceSourceType(EntityType type) {
    return type == EntityType::ResourceSource || type == EntityType::StaticResourceSource;
}
constexpr bool IsMineType(EntityType type) {
    return type == EntityType::SourceGenerator || type == EntityType::StaticSourceGenerator;
}
// Entities on event islands that the player loads with items.
constexpr bool IsTotemType(EntityType type) {
    return type == EntityType::AreaLockingResourceSource || type == EntityType::StaticRandomSourceGenerator;
}

// Whether a worker can be seen while he works on it.
constexpr bool ShowsWorkers(EntityType type) {
    return IsResourceSourceType(type) || type == EntityType::AreaLockingResourceSource;
}

inline bool IsEntityStationary(const GameEntity& entity) {
    using enum EntityType;
    return entity.Type == TwistedParkSource || entity.Type == AreaLockingResourceSource || entity.Type == IslandFlag;
}

// Whether the player can drag this kind of entity at all.
inline bool IsEntityMovable(const GameEntity& entity) {
    switch (entity.Type) {
        case EntityType::StaticResourceSource:
        case EntityType::Aviary:
        case EntityType::Harbor:
        case EntityType::ZooBuilding:
        case EntityType::StaticSourceGenerator:
        case EntityType::StaticObject:
        case EntityType::StaticRandomSourceGenerator: return false;
        default: return !IsEntityStationary(entity);
    }
}

}  // namespace game
