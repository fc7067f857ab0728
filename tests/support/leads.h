#pragma once

#include <string>

#include "engine/random/random.h"
#include "engine/strings/format.h"
#include "features/progression/quests/quest.h"
#include "map/areas/area.h"
#include "save/config/world/shop_configs.h"
#include "simulation/entities/game_entity.h"
#include "simulation/rewards/reward_object.h"

namespace game {

// "flower_1", "flower_1 (asleep)", "mine_clay, wait", "area 2", "stall shop_chest_1", "help Merge"; empty for nowhere.
inline std::string NameOf(const QuestLead& lead) {
    using engine::Format;
    if (const EntityPtr thing = lead.Entity())
        return thing->Id() + (thing->IsActive ? "" : " (asleep)") + (lead.Wait > 0 ? ", wait" : "");
    if (const auto gift = lead.Gift()) return "gift of " + gift->Rewards.front().ResourceID;
    if (const Area* land = lead.Land()) return Format("area {0}", land->Index);
    if (const auto* ware = lead.Ware()) return "stall " + ware->Id;
    if (const QuestPrize* prize = lead.Prize()) return "prize " + prize->ItemId;
    return lead ? Format("help {0}", *lead.Help()) : "";
}

// The present lead of a quest. Asking for it has no effect on the game.
inline QuestLead LeadOf(const Quest& quest) {
    const engine::Random before = engine::Random::Shared();
    QuestLead lead = quest.Lead();
    engine::Random::Shared() = before;
    return lead;
}

}  // namespace game
