#include <algorithm>

#include "engine/log/log.h"
#include "features/buildings/workers/i_worker_assignment_service.h"
#include "features/progression/quests/kinds/quest_extensions.h"
#include "features/progression/quests/kinds/quest_kind.h"
#include "framework/events/catalogue/building_events.h"
#include "framework/events/catalogue/production_events.h"
#include "save/config/entities/building_configs.h"
#include "simulation/components/timer_components.h"
#include "simulation/entities/entity_extensions.h"
#include "simulation/game_state.h"
#include "simulation/workers/worker.h"

namespace game {

using namespace engine;

namespace {

class AssignWorkersQuest final : public Quest {
public:
    using Quest::Quest;

private:
    // Nobody is sent to a harvest.
    bool IsAbout(const GameEntityConfig& item) const override {
        const std::optional<EntityType> type = EntityTypeOf(item);
        return type && (IsResourceSourceType(*type) || IsMineType(*type));
    }
    QuestLead AtHand() const override {
        EntityPtr sleeper = RandomUsable(Context.State, [this](const GameEntity& entity) {
            return !entity.IsActive && entity.Type != EntityType::House && !HasWorker(entity);
        });
        return sleeper ? sleeper : Quest::AtHand();
    }

    void Subscribe() override {
        Listen<WorkerStatusChangedEvent>([this](const std::shared_ptr<Worker>& worker) {
            AddProgress(worker && !worker->IsFree() && Context.Workers->IsMapSimulateWorkersAssignment());
        });
    }

    bool HasWorker(const GameEntity& entity) const {
        return std::ranges::any_of(Context.State.Workers(),
                                   [&](const auto& worker) { return worker->AssignedEntity.get() == &entity; });
    }
};
QUEST_KIND(AssignWorkersQuest)

// Counts only one whose time is used up.
class UseSuperWorkerQuest final : public Quest {
public:
    using Quest::Quest;

private:
    bool IsAbout(const GameEntityConfig& item) const override { return EntityTypeOf(item) == EntityType::Builder; }
    // One that is at work can't be shown.
    QuestLead AtHand() const override {
        return RandomUsable(Context.State,
                            [](const GameEntity& entity) { return entity.Type == EntityType::Builder && entity.View; });
    }

    void Subscribe() override {
        Listen<SuperWorkerFinishedEvent>([this](const EntityPtr& superWorker) {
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

private:
    bool IsAbout(const GameEntityConfig& item) const override {
        const auto* house = dynamic_cast<const HouseConfig*>(&item);
        return house && std::ranges::any_of(house->Goods,
                                            [this](const std::string& id) { return ContainsOrEmpty(_goodsIds, id); });
    }
    // A house that is built comes before a building site.
    QuestLead AtHand() const override {
        EntityPtr built = RandomUsable(
            Context.State, [this](const GameEntity& entity) { return entity.IsActive && IsAbout(*entity.Config); });
        return built ? built : Quest::AtHand();
    }

    void Subscribe() override {
        _goodsIds = GetIDs(*Config);
        Listen<ManufacturingCompletedEvent>([this](const std::string& goodsId) {
            if (goodsId.empty()) return LogError("Manufactured null");
            AddProgress(ContainsOrEmpty(_goodsIds, goodsId));
        });
    }

    QuestIds _goodsIds;
};
QUEST_KIND(ManufactureGoodsQuest)

}  // namespace

}  // namespace game
