#pragma once

#include <memory>
#include <optional>
#include <string>
#include <utility>

#include "engine/math/vector.h"
#include "engine/records/describe.h"
#include "features/progression/quests/quest_prize.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class Area;
struct ResourcesShopItemConfig;
struct RewardObject;

// What opens, or what the player is told, when there is nothing to point at.
enum class QuestHelp { None, Merge, BigMerge, Floatings, Energy, Zoo, DaysInARow, Broom };
ENUM_NAMES(QuestHelp, None, Merge, BigMerge, Floatings, Energy, Zoo, DaysInARow, Broom)

// Where "Show me" leads the player: to one of these targets, or nowhere.
struct QuestLead {
    // For a wait without a known end. He is led there, too, to see what is missing.
    static constexpr float kEndless = 1e9f;

    QuestLead() = default;
    QuestLead(EntityPtr entity) : Entity(std::move(entity)) {}
    QuestLead(std::shared_ptr<RewardObject> gift) : Gift(std::move(gift)) {}
    QuestLead(const Area* land) : Land(land) {}
    QuestLead(const ResourcesShopItemConfig* ware) : Ware(ware) {}
    QuestLead(QuestHelp help) : Help(help) {}
    QuestLead(QuestPrize prize) : Prize(std::move(prize)) {}

    EntityPtr Entity;
    std::optional<engine::Vector2Int> DropCell;  // where he should drag the entity; without a cell he taps it
    std::shared_ptr<RewardObject> Gift;          // one that isn't opened yet
    const Area* Land = nullptr;
    const ResourcesShopItemConfig* Ware = nullptr;  // sold at the stall
    QuestHelp Help = QuestHelp::None;
    std::optional<QuestPrize> Prize;
    float Cost = 0;   // its price as a share of what he has
    int Steps = 1;    // how many steps it takes until he has what he wants
    float Wait = 0;   // seconds until he can do anything there without gems
    float Later = 0;  // seconds from his last step until he has what he wants
    std::string For;  // the id of what he lacks, if the lead goes there first

    // The same lead, with so many more steps after it.
    QuestLead Before(int steps) const;
    QuestLead After(float seconds) const;
    QuestLead AndThen(float seconds) const;
    // Names what he lacks. A lead that names something already keeps it.
    QuestLead ForLackOf(const std::string& id) const;
    // Whether he has to wait for the level that lifts the fog.
    bool IsUnderFog() const;
    // Whether he has to give something for it. If he doesn't follow such a lead, he may have a reason.
    bool HasPrice() const { return Land || Ware || Help == QuestHelp::Broom; }
    explicit operator bool() const { return Entity || Gift || Land || Ware || Prize || Help != QuestHelp::None; }
};

}  // namespace game
