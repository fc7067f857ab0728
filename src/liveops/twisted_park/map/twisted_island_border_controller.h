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

// Puts glowing lines along the borders between the healed part of the park and the areas that aren't healed yet.
class TwistedIslandBorderController final : public engine::Component {
public:
    void Construct(ITwistedAreaServiceAdapter& park, TwistedParkDataProvider& data, GameState& state, IEntityMap& map);

    // Call this when the level is complete.
    void CreateBorderParticles();
    void UpdateBorderParticles(bool isInitialUpdate);
    // These two only switch lines off.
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
