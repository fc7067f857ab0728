#include <algorithm>
#include <ranges>

#include "board/chains/entity_chain_service.h"
#include "economy/shops/i_shop_windows.h"
#include "engine/log/log.h"
#include "features/buildings/workers/i_worker_assignment_service.h"
#include "features/progression/quests/kinds/quest_extensions.h"
#include "features/progression/quests/kinds/quest_kind.h"
#include "framework/events/catalogue/building_events.h"
#include "framework/events/catalogue/production_events.h"
#include "framework/utils/random_choice.h"
#include "save/config/entities/building_configs.h"
#include "save/config/world/chain_configs.h"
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

    void FindTarget() override {
        EntityPtr sleeper = RandomUsable(Context.State, [this](const GameEntity& entity) {
            return !entity.IsActive && entity.Type != EntityType::House && !HasWorker(entity);
        });
        if (sleeper) return FocusAndShowMarker(sleeper);
        FocusAndShowMarker(RandomUsable(Context.State, [](const GameEntity& entity) {
            return IsResourceSourceType(entity.Type) || IsMineType(entity.Type) ||
                   entity.Type == EntityType::ProductResourceSource;
        }));
    }

private:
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

    // One that is at work, or lies under the clouds, can't be shown.
    void FindTarget() override {
        EntityPtr found = RandomUsable(
            Context.State, [](const GameEntity& entity) { return entity.Type == EntityType::Builder && entity.View; });
        if (found) return FocusAndShowMarker(found);
        const EntityChain* chain = Context.Chains->GetChainOfEntity("SuperWorker");
        if (!chain) return;
        for (const std::string& id : chain->Config->Entities | std::views::reverse) {
            found = RandomUsable(Context.State,
                                 [&id](const GameEntity& entity) { return entity.Id() == id && entity.View; });
            if (found) return FocusAndShowMarker(found);
        }
        Context.Shops->ShowSpecialTab();
    }

private:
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

    void FindTarget() override {
        FocusAndShowMarker(
            RandomUsable(Context.State, [](const GameEntity& entity) { return entity.Type == EntityType::Character; }));
    }

private:
    void Subscribe() override {
        Listen<CharacterProductionFinishedEvent>([this] { AddProgress(1); });
    }
};
QUEST_KIND(CompleteProductsQuest)

class ManufactureGoodsQuest final : public Quest {
public:
    using Quest::Quest;

    void FindTarget() override { FocusAndShowMarker(_goodsIds.empty() ? FindAnyHouse() : FindMaker()); }

private:
    static bool IsHouse(const GameEntity& entity) { return entity.Type == EntityType::House; }
    static bool Makes(const GameEntity& entity, const std::string& goodsId) {
        return IsHouse(entity) && std::ranges::count(entity.ConfigAs<HouseConfig>().Goods, goodsId) > 0;
    }

    void Subscribe() override {
        _goodsIds = GetIDs(*Config);
        Listen<ManufacturingCompletedEvent>([this](const std::string& goodsId) {
            if (goodsId.empty()) return LogError("Manufactured null");
            AddProgress(ContainsOrEmpty(_goodsIds, goodsId));
        });
    }

    EntityPtr FindAnyHouse() const {
        EntityPtr built =
            RandomUsable(Context.State, [](const GameEntity& entity) { return IsHouse(entity) && entity.IsActive; });
        return built ? built : RandomUsable(Context.State, [](const GameEntity& entity) { return IsHouse(entity); });
    }

    EntityPtr FindMaker() const {
        const std::string& picked = *PickAny(_goodsIds);
        EntityPtr maker = RandomUsable(Context.State, [&](const GameEntity& entity) { return Makes(entity, picked); });
        if (maker) return maker;
        return RandomUsable(Context.State, [this](const GameEntity& entity) {
            return std::ranges::any_of(_goodsIds, [&](const std::string& id) { return Makes(entity, id); });
        });
    }

    QuestIds _goodsIds;
};
QUEST_KIND(ManufactureGoodsQuest)

}  // namespace

}  // namespace game
