#pragma once

#include <cstddef>

#include "features/progression/quests/ways/quest_lead.h"

namespace game {

class IEntityMap;

// He drags it there, or part of the way where he can't see both ends at once.
QuestLead DragTo(const EntityPtr& piece, engine::Vector2Int to, const IEntityMap& map);

// Of equal items that lie about: the one whose drag onto the next merges so many of them, as an end of a row does and
// its middle doesn't; else one that merges further off; else one that is brought beside the others first. To nowhere
// for too few.
QuestLead PieceToDrag(const Entities& alike, const IEntityMap& map, size_t size);

}  // namespace game
