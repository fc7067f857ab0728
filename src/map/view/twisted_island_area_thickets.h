#pragma once

#include <vector>

#include "engine/scene/ref.h"

namespace engine {
class Object;
}

namespace game {
class MapController;
class TwistedParkDataProvider;
}  // namespace game

// The park has thickets that grow and curl up (liveops/twisted_park/map/twisted_thickets.h); these only show or hide.
namespace game::map_view {

class TwistedIslandAreaThickets {
public:
    TwistedIslandAreaThickets(int areaIndex, std::vector<engine::Ref<engine::Object>> thickets,
                              const TwistedParkDataProvider& park, const MapController& map)
        : _areaIndex(areaIndex), _thickets(std::move(thickets)), _park(park), _map(map) {}

    // Shown while the area is revealed and not cleared.
    void UpdateVisual() const;

private:
    int _areaIndex;
    std::vector<engine::Ref<engine::Object>> _thickets;
    const TwistedParkDataProvider& _park;
    const MapController& _map;
};

}  // namespace game::map_view
