#pragma once

#include "engine/scene/component.h"
#include "engine/scene/template.h"
#include "liveops/twisted_park/map/twisted_island_areas.h"

namespace game {

class Area;
class GameState;
class IEntityMap;
class ITwistedAreaServiceAdapter;
class LevelCell;
class TwistedIslandVisual;
class TwistedParkDataProvider;

// Lays glowing lines along the borders of the healed part of the park, towards what is still to heal.
class TwistedIslandBorderController final : public engine::Component {
public:
    void Construct(ITwistedAreaServiceAdapter& park, TwistedParkDataProvider& data, GameState& state, IEntityMap& map);

    // Once the level stands.
    void CreateBorderParticles();
    void UpdateBorderParticles(bool isInitialUpdate);
    // These two only put out lines.
    void TryDisableActiveParticles();
    void TryDisableTreeActiveParticles();
    bool IsHealed(int areaIndex) const;

    RECORD_FROM(engine::Component, TwistedIslandBorderController, islandVisual, borderParticles)

private:
    bool IsEdgeOfHealed(const MetaIslandRuntimeAreaData& area, const BorderParticlesGroup& group) const;
    void CreateSharedLines(const Area& area, const MetaIslandRuntimeAreaData& data);
    void CreateAuthoredLines(const MetaIslandRuntimeAreaData& area);
    void CreateLine(const LevelCell& cell, engine::Vector2Int direction, int neighbour,
                    const MetaIslandRuntimeAreaData& area);

    engine::Ref<TwistedIslandVisual> islandVisual;
    engine::TemplateRef borderParticles;

    const ITwistedAreaServiceAdapter* _park = nullptr;
    const TwistedParkDataProvider* _data = nullptr;
    const GameState* _state = nullptr;
    const IEntityMap* _map = nullptr;
};

}  // namespace game
