#pragma once

#include <memory>
#include <set>
#include <span>
#include <vector>

namespace engine {
class Container;
}

namespace game {

class Area;
class ILevelConfigHolder;
class MapLevelService;
struct LevelAreaConfig;
struct PersistentLevelAreaData;

// Makes the areas of the player's island, sorted by index. An area without a config is an engine::DataError.
class LevelAreasLoader {
public:
    using Areas = std::vector<std::shared_ptr<Area>>;

    LevelAreasLoader(ILevelConfigHolder& layout, MapLevelService& mapLevels, engine::Container& container)
        : _layout(layout), _mapLevels(mapLevels), _container(container) {}

    // The areas of a new game: all that the layout names.
    Areas Create() const;
    // The saved areas. An area that was added to the map since then lies under fog.
    Areas Load(std::span<const PersistentLevelAreaData> saved) const;

private:
    std::set<int> IndicesOfLayout() const;
    const LevelAreaConfig& ConfigOf(int index) const;

    ILevelConfigHolder& _layout;
    MapLevelService& _mapLevels;
    engine::Container& _container;
};

}  // namespace game
