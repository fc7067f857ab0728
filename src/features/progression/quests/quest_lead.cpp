/*
 * Checks whether a lead's land is still unrevealed; without land, it isn't.
 */
#include "features/progression/quests/quest_lead.h"

#include "map/areas/area.h"

namespace game {

bool QuestLead::IsUnderFog() const { return Land && !Land->IsRevealed(); }

}  // namespace game
