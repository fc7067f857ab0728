#pragma once

#include <string>

#include "engine/scene/ref.h"
#include "map/grid/i_map_object.h"
#include "save/config/entity_type.h"
#include "simulation/components/entity_components.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class GameEntityView;
struct GameEntityConfig;

// Anything on the board. Its config says what it is, its type how it behaves, and its components contain its state.
class GameEntity final : public IMapObject {
public:
    GameEntity(EntityType type, const GameEntityConfig& config);

    EntityComponents Components;
    const GameEntityConfig* const Config;
    EntityType Type;
    int Index = 0;         // unique on this map, and saved
    bool IsActive = true;  // false until the player has activated it
    engine::Ref<GameEntityView> View;

    const std::string& Id() const { return _id; }
    EntityPtr Shared() { return std::static_pointer_cast<GameEntity>(shared_from_this()); }
    // Throws when the config has another class.
    template <class T>
    const T& ConfigAs() const {
        if (auto* config = dynamic_cast<const T*>(Config)) return *config;
        ThrowWrongConfig(engine::kTypeKey<T>);
    }

    // Finds a component by its class or by one of its interfaces. If there is none, Get throws, and Find returns null.
    template <class T>
    bool Has() const {
        return Components.Has<T>();
    }
    template <class T>
    T* Find() const {
        return Components.Find<T>();
    }
    template <class T>
    T& Get() const {
        return Components.Get<T>();
    }

    int X() const override { return _x; }
    int Y() const override { return _y; }
    int SizeX() const override;
    int SizeY() const override;
    void SetPosition(engine::Vector2Int cell) override { _x = cell.X, _y = cell.Y; }
    ObjectAvailability Availability() const override { return _availability; }
    void SetAvailability(ObjectAvailability availability) override { _availability = availability; }
    GameEntity* AsEntity() override { return this; }
    // "Tree_1[12] [ResourceSource] at (4:7)"
    std::string ToText() const override;

    // In the command log, an entity is written with ToText.
    using DescribedBase = void;
    template <class Visitor>
    static void DescribeMembers(Visitor&& visit) {
        visit("Id", &GameEntity::_id);
        visit("Index", &GameEntity::Index);
        visit("Type", &GameEntity::Type);
        visit("X", &GameEntity::_x);
        visit("Y", &GameEntity::_y);
        visit("IsActive", &GameEntity::IsActive);
        visit("Availability", &GameEntity::_availability);
    }

private:
    [[noreturn]] void ThrowWrongConfig(const engine::TypeKey& wanted) const;

    int _x = 0;
    int _y = 0;
    ObjectAvailability _availability = ObjectAvailability::Available;
    std::string _id;
};

}  // namespace game
