#pragma once

#include <cstddef>

#include "simulation/entities/entity_ptr.h"

namespace game {

class IEntityMap;

// Of equal items that lie about: the one whose drag onto the next merges so many of them, as an end of a row does and
// its middle doesn't; else one that merges further off; else any, for then they must be brought together first. Null
// for too few.
EntityPtr PieceToDrag(const Entities& alike, const IEntityMap& map, size_t size);

}  // namespace game
