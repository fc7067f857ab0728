#pragma once

#include <memory>
#include <utility>

#include "engine/records/describe.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class Area;
struct ResourcesShopItemConfig;
struct RewardObject;

// What opens, or is said, where there is nothing to point at.
enum class QuestHelp { None, Merge, BigMerge, Floatings, Energy, Zoo, DaysInARow };
ENUM_NAMES(QuestHelp, None, Merge, BigMerge, Floatings, Energy, Zoo, DaysInARow)

// Where "Show me" leads: to one of these, or nowhere.
struct QuestLead {
    QuestLead() = default;
    QuestLead(EntityPtr entity) : Entity(std::move(entity)) {}
    QuestLead(std::shared_ptr<RewardObject> gift) : Gift(std::move(gift)) {}
    QuestLead(const Area* land) : Land(land) {}
    QuestLead(const ResourcesShopItemConfig* ware) : Ware(ware) {}
    QuestLead(QuestHelp help) : Help(help) {}

    EntityPtr Entity;
    std::shared_ptr<RewardObject> Gift;  // not unwrapped yet
    const Area* Land = nullptr;
    const ResourcesShopItemConfig* Ware = nullptr;  // in the stall
    QuestHelp Help = QuestHelp::None;

    // There he can only wait for the level that lifts it.
    bool IsUnderFog() const;
    explicit operator bool() const { return Entity || Gift || Land || Ware || Help != QuestHelp::None; }
};

}  // namespace game
