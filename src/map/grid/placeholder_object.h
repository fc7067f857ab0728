#pragma once

#include "map/grid/i_map_object.h"

namespace game {

// A block of cells and nothing more.
class MapObject : public IMapObject {
public:
    explicit MapObject(engine::Vector2Int size) : _size(size) {}

    bool IsObstructed = false;

    int X() const override { return _position.X; }
    int Y() const override { return _position.Y; }
    int SizeX() const override { return _size.X; }
    int SizeY() const override { return _size.Y; }
    void SetPosition(engine::Vector2Int cell) override { _position = cell; }
    void SetSize(engine::Vector2Int size) { _size = size; }
    ObjectAvailability Availability() const override { return _availability; }
    void SetAvailability(ObjectAvailability availability) override { _availability = availability; }
    std::string ToText() const override;

private:
    engine::Vector2Int _position;
    engine::Vector2Int _size;
    ObjectAvailability _availability = ObjectAvailability::Available;
};

// Reserves cells without being an entity, for example those of a worker who is away.
class PlaceholderObject final : public MapObject {
public:
    explicit PlaceholderObject(engine::Vector2Int cell, engine::Vector2Int size = {1, 1}) : MapObject(size) {
        SetPosition(cell);
    }

    std::string ToText() const override;
};

}  // namespace game
