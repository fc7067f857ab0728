#pragma once

#include <vector>

#include "engine/math/vector.h"
#include "engine/scene/component.h"
#include "map/grid/map_direction.h"

namespace engine {
class ParticleSystem;
}

namespace game {

// Where a line lies on the edge of a cell. Direction leads to the neighbouring cell across that edge.
struct OffsetData {
    engine::Vector2Int Direction;
    engine::Vector3 Offset;
    engine::Vector3 Rotation;  // in degrees; only Z can be seen on the flat map
    RECORD(OffsetData, Direction, Offset, Rotation)
};

// One glowing line along the edge of a cell, in one of two looks.
class TwistedBorderParticles final : public engine::Component {
public:
    void SetState(bool isActive);
    engine::ParticleSystem& GetActiveParticle() const;
    void ChangeActiveParticle();
    bool IsActive() const { return _isActive; }
    const std::vector<game::OffsetData>& OffsetData() const { return offsetData; }

    RECORD_FROM(engine::Component, TwistedBorderParticles, particles, altParticles, offsetData)

private:
    void OnCreated() override;

    engine::Ref<engine::ParticleSystem> particles;
    engine::Ref<engine::ParticleSystem> altParticles;
    std::vector<game::OffsetData> offsetData;

    bool _isActive = false;
    bool _isAlt = false;
};

// An additional line, for a cell beside which no other area of the park lies.
struct CellParticles {
    engine::Vector2Int Cell;
    MapDirection Direction = MapDirection::Up;
    RECORD(CellParticles, Cell, Direction)
};

// The lines on the border between one area and another.
struct BorderParticlesGroup {
    int AdjacentArea = 0;
    std::vector<engine::Ref<TwistedBorderParticles>> Particles;
    std::vector<game::CellParticles> CellParticles;
    RECORD(BorderParticlesGroup, AdjacentArea, Particles, CellParticles)

    void SetState(bool isActive) const;
};

}  // namespace game
