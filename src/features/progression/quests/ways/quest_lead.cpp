#include "features/progression/quests/ways/quest_lead.h"

#include <tuple>

#include "map/areas/area.h"

namespace game {

namespace {

int RankOf(const QuestLead& lead) {
    if (lead.Wait >= QuestLead::kEndless) return 4;
    if (lead.Entity || lead.Gift) return lead.Wait > 0;
    if (lead.Ware) return 2;
    if (lead.Land) return lead.IsUnderFog() ? 5 : 3;
    return lead ? 6 : 7;
}

}  // namespace

QuestLead QuestLead::Before(int steps) const {
    QuestLead lead = *this;
    lead.Steps += steps;
    return lead;
}

QuestLead QuestLead::After(float seconds) const {
    QuestLead lead = *this;
    lead.Wait += seconds;
    return lead;
}

QuestLead QuestLead::ForLackOf(const std::string& id) const {
    QuestLead lead = *this;
    if (lead && lead.For.empty()) lead.For = id;
    return lead;
}

bool QuestLead::IsUnderFog() const { return Land && !Land->IsRevealed(); }

void Prefer(QuestLead& best, QuestLead other) {
    auto key = [](const QuestLead& lead) { return std::tuple(RankOf(lead), lead.Steps, lead.Wait); };
    if (key(other) < key(best)) best = std::move(other);
}

}  // namespace game
