#include "save/sections/expeditions_data.h"

#include <algorithm>

namespace game {

namespace {

template <class T>
T* FindById(std::vector<T>& records, std::string_view id) {
    auto found = std::ranges::find(records, id, &T::ID);
    return found == records.end() ? nullptr : &*found;
}

}  // namespace

ExpeditionData* ExpeditionsData::Find(std::string_view id) { return FindById(Expeditions, id); }

game::VisualData* ExpeditionsData::FindVisualData(std::string_view id) { return FindById(VisualData, id); }

}  // namespace game
