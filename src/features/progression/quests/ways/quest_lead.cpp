#include "features/progression/quests/ways/quest_lead.h"

#include "map/areas/area.h"

namespace game {

QuestLead QuestLead::PlusSteps(int steps) const {
    QuestLead lead = *this;
    lead.Steps += steps;
    return lead;
}

QuestLead QuestLead::After(float seconds) const {
    QuestLead lead = *this;
    lead.Wait += seconds;
    return lead;
}

QuestLead QuestLead::AndThen(float seconds) const {
    QuestLead lead = *this;
    lead.Later += seconds;
    return lead;
}

QuestLead QuestLead::ForLackOf(const std::string& id) const {
    QuestLead lead = *this;
    if (lead && lead.For.empty()) lead.For = id;
    return lead;
}

bool QuestLead::IsUnderFog() const { return Land() && !Land()->IsRevealed(); }

}  // namespace game
