#pragma once

#include <memory>
#include <string>

#include "map/grid/cell_block.h"
#include "map/grid/object_availability.h"

namespace game {

class GameEntity;

// Anything that occupies a block of cells. It must be created with std::make_shared, because its cells hold it too.
class IMapObject : public std::enable_shared_from_this<IMapObject> {
public:
    virtual ~IMapObject() = default;

    virtual int X() const = 0;
    virtual int Y() const = 0;
    virtual int SizeX() const = 0;
    virtual int SizeY() const = 0;
    // Changes only the object's own position. IMap::PlaceObject moves it on the grid.
    virtual void SetPosition(engine::Vector2Int cell) = 0;

    virtual ObjectAvailability Availability() const = 0;
    virtual void SetAvailability(ObjectAvailability availability) = 0;

    // Null if it isn't a board entity.
    virtual GameEntity* AsEntity() { return nullptr; }
    // For messages.
    virtual std::string ToText() const = 0;

    engine::Vector2Int Position() const { return {X(), Y()}; }
    engine::Vector2Int Size() const { return {SizeX(), SizeY()}; }
    CellBlock Block() const { return {Position(), Size()}; }
    bool IsOneCell() const { return SizeX() == 1 && SizeY() == 1; }
    bool IsAvailable() const { return game::IsAvailable(Availability()); }
};

}  // namespace game
