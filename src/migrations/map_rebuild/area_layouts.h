#pragma once

#include <map>
#include <string_view>
#include <vector>

#include "engine/math/vector.h"

namespace game::migration {

// The cells of some areas of the main island, in a certain version.
class AreaLayout {
public:
    // The picture has a line for each X and a word for each Y, starting with the first cell. Each word is the index of
    // an area, or a dot.
    AreaLayout(engine::Vector2Int firstCell, std::string_view picture);

    // Null for an area that this version didn't change.
    const std::vector<engine::Vector2Int>* CellsOf(int area) const;

private:
    std::map<int, std::vector<engine::Vector2Int>> _cells;
};

const AreaLayout& FirstReworkLayout();
const AreaLayout& SecondReworkLayout();
const AreaLayout& ThirdReworkLayout();

}  // namespace game::migration
