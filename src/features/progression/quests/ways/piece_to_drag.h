#pragma once

#include <cstddef>

#include "features/progression/quests/ways/quest_lead.h"

namespace game {

class IEntityMap;

// Leads to dragging the piece there, or part of the way if both ends don't fit on the screen.
QuestLead DragTo(const EntityPtr& piece, engine::Vector2Int to, const IEntityMap& map);

// Which of these equal pieces to drag so that "size" of them merge: best one that lies beside the others, else one from
// further away, else one that only brings them together. Empty when there are too few.
QuestLead PieceToDrag(const Entities& alike, const IEntityMap& map, size_t size);

}  // namespace game
