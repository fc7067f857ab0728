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

// What opens, or is said, where there is nothing to point at.
enum class QuestHelp { None, Merge, BigMerge, Floatings, Energy, Zoo, DaysInARow, Broom };
ENUM_NAMES(QuestHelp, None, Merge, BigMerge, Floatings, Energy, Zoo, DaysInARow, Broom)

// Where "Show me" leads: to one of these, or nowhere.
struct QuestLead {
    // A wait for which nobody knows an end: there he sees at least what is missing.
    static constexpr float kEndless = 1e9f;

    QuestLead() = default;
    QuestLead(EntityPtr entity) : Entity(std::move(entity)) {}
    QuestLead(std::shared_ptr<RewardObject> gift) : Gift(std::move(gift)) {}
    QuestLead(const Area* land) : Land(land) {}
    QuestLead(const ResourcesShopItemConfig* ware) : Ware(ware) {}
    QuestLead(QuestHelp help) : Help(help) {}
    QuestLead(QuestPrize prize) : Prize(std::move(prize)) {}

    EntityPtr Entity;
    std::optional<engine::Vector2Int> DropCell;  // where he should drag the entity; else he taps it
    std::shared_ptr<RewardObject> Gift;          // not unwrapped yet
    const Area* Land = nullptr;
    const ResourcesShopItemConfig* Ware = nullptr;  // in the stall
    QuestHelp Help = QuestHelp::None;
    std::optional<QuestPrize> Prize;
    float Cost = 0;   // the part of his savings that he pays for it
    int Steps = 1;    // until it helps
    float Wait = 0;   // seconds before anything can be done there without gems
    float Later = 0;  // seconds that pass when all is done, before it helps
    std::string For;  // what he lacks, where the lead goes there first

    // The same, as the way to something that helps only so many steps later.
    QuestLead Before(int steps) const;
    QuestLead After(float seconds) const;
    QuestLead AndThen(float seconds) const;
    // The last thing that is lacking on the way is the one to be named.
    QuestLead ForLackOf(const std::string& id) const;
    // There he can only wait for the level that lifts it.
    bool IsUnderFog() const;
    // He gives something for it. If he passes it over, he may have a reason.
    bool HasPrice() const { return Land || Ware || Help == QuestHelp::Broom; }
    explicit operator bool() const { return Entity || Gift || Land || Ware || Prize || Help != QuestHelp::None; }
};

}  // namespace game
