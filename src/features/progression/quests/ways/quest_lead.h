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

// What opens, or is said, where there is nothing to point at.
enum class QuestHelp { Merge, BigMerge, Floatings, Energy, Zoo, DaysInARow, Broom };
ENUM_NAMES(QuestHelp, Merge, BigMerge, Floatings, Energy, Zoo, DaysInARow, Broom)

// Where "Show me" leads.
struct QuestLead {
    // A wait for which nobody knows an end: there he sees at least what is missing.
    static constexpr float kEndless = 1e9f;

    QuestLead() = default;
    // Null leads nowhere.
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
    std::optional<engine::Vector2Int> DropCell;  // where he should drag the entity; else he taps it
    float Cost = 0;                              // the part of his savings that he pays for it
    int Steps = 1;                               // until it helps
    float Wait = 0;                              // seconds before anything can be done there without gems
    float Later = 0;                             // seconds that pass when all is done, before it helps
    std::string For;                             // what he lacks, where the lead goes there first

    // The target, or null where it is something else.
    EntityPtr Entity() const { return TargetAs<EntityPtr>(); }
    std::shared_ptr<RewardObject> Gift() const { return TargetAs<std::shared_ptr<RewardObject>>(); }  // still wrapped
    const Area* Land() const { return TargetAs<const Area*>(); }
    const ResourcesShopItemConfig* Ware() const { return TargetAs<const ResourcesShopItemConfig*>(); }  // in the stall
    const QuestHelp* Help() const { return std::get_if<QuestHelp>(&Target); }
    const QuestPrize* Prize() const { return std::get_if<QuestPrize>(&Target); }

    // The same, as the way to something that needs so many steps more.
    QuestLead PlusSteps(int steps) const;
    QuestLead After(float seconds) const;
    QuestLead AndThen(float seconds) const;
    // The last thing that is lacking on the way is the one to be named.
    QuestLead ForLackOf(const std::string& id) const;
    // There he can only wait for the level that lifts it.
    bool IsUnderFog() const;
    // He gives something for it. If he passes it over, he may have a reason.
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
