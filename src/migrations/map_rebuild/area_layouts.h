#pragma once

#include <map>
#include <string_view>
#include <vector>

#include "engine/math/vector.h"

namespace game::migration {

// The cells that some areas of the main island had at a release.
class AreaLayout {
public:
    // The picture has a line for each X and a word for each Y, from the first cell on: an area's index, or a dot.
    AreaLayout(engine::Vector2Int firstCell, std::string_view picture);

    // None for an area that the release left alone.
    const std::vector<engine::Vector2Int>* CellsOf(int area) const;

private:
    std::map<int, std::vector<engine::Vector2Int>> _cells;
};

const AreaLayout& FirstReworkLayout();
const AreaLayout& SecondReworkLayout();
const AreaLayout& ThirdReworkLayout();

}  // namespace game::migration
