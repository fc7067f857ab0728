/*
 * Counts work done by workers, the beaver, characters and houses. Each quest turns one kind of
 * event into progress, and AtHand, where it is overridden, searches the board for the next thing
 * to do. Two quests also replace their description when the lead would otherwise puzzle the
 * player: when the beaver isn't what the lead points at, and when the wanted recipe is still
 * locked. Those texts depend on the present state of the board, so they can change without any
 * progress.
 */
#include <algorithm>

#include "board/entities/entity_lists.h"
#include "engine/log/log.h"
#include "engine/strings/text_key.h"
#include "features/buildings/workers/i_worker_assignment_service.h"
#include "features/progression/quests/kinds/quest_extensions.h"
#include "features/progression/quests/kinds/quest_kind.h"
#include "features/progression/quests/ways/way_finder.h"
#include "features/progression/quests/ways/work_finder.h"
#include "framework/events/catalogue/building_events.h"
#include "framework/events/catalogue/production_events.h"
#include "save/config/entities/building_configs.h"
#include "save/config/entities/item_configs.h"
#include "save/config/world/quest_configs.h"
#include "save/constants.h"
#include "simulation/components/building_components.h"
#include "simulation/components/timer_components.h"
#include "simulation/entities/entity_extensions.h"
#include "simulation/workers/worker.h"

namespace game {

using namespace engine;

namespace {

class AssignWorkersQuest final : public Quest {
public:
    using Quest::Quest;

private:
    // Harvesting needs no workers, and seedlings need only a little energy.
    bool IsAbout(const GameEntityConfig& item) const override {
        const std::optional<EntityType> type = EntityTypeOf(item);
        return type && (IsResourceSourceType(*type) || IsMineType(*type));
    }
    QuestLead AtHand() const override {
        return Context.Ways->ToUse([this](const GameEntity& thing) {
            const auto* part = dynamic_cast<const StubConfig*>(thing.Config);
            // An inactive part is a target only if workers activate it. Active things, and things
            // that aren't parts, go on to the check for sources and mines that still have uses.
            if (!thing.IsActive && part) return part->ActivationResource == Constants::kWorkersID;
            return IsAbout(*thing.Config) && !IsUsedUp(thing);
        });
    }

    void Subscribe() override {
        Listen<WorkerStatusChangedEvent>([this](const std::shared_ptr<Worker>& worker) {
            // The event also comes without a worker or for one who has become free; neither
            // counts. The map must simulate the assignment as well.
            AddProgress(worker && !worker->IsFree() && Context.Workers->IsMapSimulateWorkersAssignment());
        });
    }
};
QUEST_KIND(AssignWorkersQuest)

// Counts a beaver only when all his working time is used up.
class UseSuperWorkerQuest final : public Quest {
public:
    using Quest::Quest;

    std::string TextFor(const QuestLead& lead) const override {
        // The lead concerns the beaver if it is a wait or points at him. The idle text is shown
        // only when it does neither although a beaver is on the board; without a beaver the usual
        // description stays.
        const bool isAboutHim = lead.Wait > 0 || (lead.Entity() && lead.Entity()->Type == EntityType::Builder);
        return isAboutHim || !FirstOfType(Context.State, EntityType::Builder) ? Config->Description
                                                                              : "quest_beaver_idle"_text;
    }

private:
    bool IsAbout(const GameEntityConfig& item) const override { return EntityTypeOf(item) == EntityType::Builder; }
    // Leads to the beaver with the least working time left.
    QuestLead AtHand() const override {
        constexpr float kStep = 60;
        return Context.Ways->ToUse([this](const GameEntity& thing) { return IsAbout(*thing.Config); },
                                   [](const GameEntity& beaver) {
                                       // The rank is in whole steps of 60: TimeLeft 119 and 61
                                       // both give 1, and 150 gives 2. Small differences therefore
                                       // don't change the order.
                                       return static_cast<int>(beaver.Get<SuperWorkerComponent>().TimeLeft / kStep);
                                   });
    }

    void Subscribe() override {
        Listen<SuperWorkerFinishedEvent>([this](const EntityPtr& superWorker) {
            // The small margin allows for a float that doesn't end at exactly zero. If he finishes
            // with more time left, this adds 0.
            AddProgress(superWorker->Get<SuperWorkerComponent>().TimeLeft <= 0.01f);
        });
    }
};
QUEST_KIND(UseSuperWorkerQuest)

// Counts the characters' orders.
class CompleteProductsQuest final : public Quest {
public:
    using Quest::Quest;

private:
    bool IsAbout(const GameEntityConfig& item) const override { return EntityTypeOf(item) == EntityType::Character; }

    void Subscribe() override {
        Listen<CharacterProductionFinishedEvent>([this] { AddProgress(1); });
    }
};
QUEST_KIND(CompleteProductsQuest)

class ManufactureGoodsQuest final : public Quest {
public:
    using Quest::Quest;

    // While no house of his knows the recipe, the player is led to make other goods. This text tells him why.
    std::string TextFor(const QuestLead&) const override {
        auto makesIt = [this](const GameEntity& house) {
            const auto* config = dynamic_cast<const HouseConfig*>(house.Config);
            // Without a list ContainsOrEmpty accepts every id, so the check for an empty list
            // keeps the recipe text away from quests that take any goods.
            return config && house.IsActive && !_goodsIds.empty() && AnyWanted(config->Goods);
        };
        auto knowsIt = [&](const GameEntity& house) {
            // makesIt comes first, so the component is read only from active houses whose config
            // lists wanted goods.
            return makesIt(house) && AnyWanted(house.Get<ManufacturingComponent>().UnlockedGoods);
        };
        // One house that knows a wanted recipe is enough for the usual description, even if others
        // still lack it. If no active house can make the goods at all, the usual description stays
        // too.
        const bool isUnknown = FirstWhere(Context.State, makesIt) && !FirstWhere(Context.State, knowsIt);
        return isUnknown ? "quest_recipe_unknown"_text : Config->Description;
    }

private:
    bool AnyWanted(std::span<const std::string> goods) const {
        return std::ranges::any_of(goods, [this](const std::string& id) { return ContainsOrEmpty(_goodsIds, id); });
    }
    // Asks only for what is still missing: with a target of 10 and progress of 4, for 6 goods.
    QuestLead AtHand() const override { return Context.Work->ToMake(Target - Progress(), _goodsIds); }

    void Subscribe() override {
        _goodsIds = GetIDs(*Config);
        Listen<ManufacturingCompletedEvent>([this](const std::string& goodsId) {
            // This check must come first, because without a list an empty id would count as goods.
            if (goodsId.empty()) return LogError("Manufactured null");
            AddProgress(ContainsOrEmpty(_goodsIds, goodsId));
        });
    }

    QuestIds _goodsIds;
};
QUEST_KIND(ManufactureGoodsQuest)

}  // namespace

}  // namespace game
