#pragma once

#include <memory>
#include <optional>
#include <string>
#include <utility>
#include <variant>

#include "engine/math/vector.h"
#include "engine/records/describe.h"
#include "features/progression/quests/quest_prize.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class Area;
struct ResourcesShopItemConfig;
struct RewardObject;

// What opens, or what the player is told, when there is nothing to point at.
enum class QuestHelp { Merge, BigMerge, Floatings, Energy, Zoo, DaysInARow, Broom };
ENUM_NAMES(QuestHelp, Merge, BigMerge, Floatings, Energy, Zoo, DaysInARow, Broom)

// Where "Show me" leads the player: to one target, or nowhere.
struct QuestLead {
    // For a wait without a known end. He is led there, too, to see what is missing.
    static constexpr float kEndless = 1e9f;

    QuestLead() = default;
    // A lead to null leads nowhere.
    QuestLead(EntityPtr thing) {
        if (thing) Target = std::move(thing);
    }
    QuestLead(std::shared_ptr<RewardObject> gift) {
        if (gift) Target = std::move(gift);
    }
    QuestLead(const Area* land) {
        if (land) Target = land;
    }
    QuestLead(const ResourcesShopItemConfig* ware) {
        if (ware) Target = ware;
    }
    QuestLead(QuestHelp help) : Target(help) {}
    QuestLead(QuestPrize prize) : Target(std::move(prize)) {}

    std::variant<std::monostate, EntityPtr, std::shared_ptr<RewardObject>, const Area*, const ResourcesShopItemConfig*,
                 QuestHelp, QuestPrize>
        Target;
    std::optional<engine::Vector2Int> DropCell;  // where he should drag the entity; without a cell he taps it
    float Cost = 0;                              // its price as a share of what he has
    int Steps = 1;                               // how many steps it takes until he has what he wants
    float Wait = 0;                              // seconds until he can do anything there without gems
    float Later = 0;                             // seconds from his last step until he has what he wants
    std::string For;                             // the id of what he lacks, if the lead goes there first

    // Each of these is null if the target is something else.
    EntityPtr Entity() const { return TargetAs<EntityPtr>(); }
    std::shared_ptr<RewardObject> Gift() const { return TargetAs<std::shared_ptr<RewardObject>>(); }  // not opened yet
    const Area* Land() const { return TargetAs<const Area*>(); }
    const ResourcesShopItemConfig* Ware() const { return TargetAs<const ResourcesShopItemConfig*>(); }  // at the stall
    const QuestHelp* Help() const { return std::get_if<QuestHelp>(&Target); }
    const QuestPrize* Prize() const { return std::get_if<QuestPrize>(&Target); }

    // The same lead, with so many more steps after it.
    QuestLead PlusSteps(int steps) const;
    QuestLead After(float seconds) const;
    QuestLead AndThen(float seconds) const;
    // Names what he lacks. A lead that names something already keeps it.
    QuestLead ForLackOf(const std::string& id) const;
    // Whether he has to wait for the level that lifts the fog.
    bool IsUnderFog() const;
    // Whether he has to give something for it. If he doesn't follow such a lead, he may have a reason.
    bool HasPrice() const { return Land() || Ware() || (Help() && *Help() == QuestHelp::Broom); }
    explicit operator bool() const { return Target.index() > 0; }

private:
    template <class T>
    T TargetAs() const {
        const T* target = std::get_if<T>(&Target);
        return target ? *target : T();
    }
};

}  // namespace game
