#include <algorithm>

#include "board/chains/entity_chain_service.h"
#include "economy/shops/i_shop_windows.h"
#include "features/progression/quests/kinds/quest_extensions.h"
#include "features/progression/quests/kinds/quest_kind.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/utils/random_choice.h"
#include "save/config/entities/generator_configs.h"
#include "save/config/entities/source_configs.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/quest_configs.h"
#include "simulation/entities/entity_extensions.h"
#include "simulation/game_state.h"

namespace game {

using namespace engine;

namespace {

constexpr std::string_view kShopGiftId = "everyday_gift";

// Counts the wanted items as they come into being, or wake up.
class ObtainQuest : public Quest {
public:
    using Quest::Quest;

protected:
    virtual bool IsWanted(const std::string& id) const = 0;

    void Subscribe() override {
        auto countActive = [this](const Entities& created) {
            auto counts = [this](const EntityPtr& entity) { return entity->IsActive && IsWanted(entity->Id()); };
            return static_cast<int>(std::ranges::count_if(created, counts));
        };
        ListenToMerges(countActive);
        Listen<EntityActivatedEvent>([this](const EntityPtr& entity) { AddProgress(IsWanted(entity->Id())); });
        Listen<EntitiesCreatedEvent>(
            [this, countActive](const Entities& created) { AddProgress(countActive(created)); });
    }

    EntityPtr FindBelow(const std::string& id) const {
        return Context.Chains->GetEntityInChain(id, ChainGetterMethod::IgnoreSelfActive);
    }

    // Where items of such a chain come from, for a board that has none of them.
    EntityPtr FindSupplier(EntityType chainType) const {
        auto isSource = [](const GameEntity& entity) {
            return IsResourceSourceType(entity.Type) || IsMineType(entity.Type);
        };
        auto isCharacter = [](const GameEntity& entity) { return entity.Type == EntityType::Character; };
        switch (chainType) {
            case EntityType::House: return FindHouseSupplier();
            case EntityType::Character: return RandomUsable(Context.State, isSource);
            case EntityType::Collectable: return RandomUsable(Context.State, isCharacter);
            default: return nullptr;
        }
    }

private:
    EntityPtr FindHouseSupplier() const {
        Entities suppliers;
        for (const EntityPtr& source : Context.State.Entities) {
            auto* config = dynamic_cast<const ResourceSourceConfig*>(source->Config);
            if (!config || !IsResourceSourceType(source->Type)) continue;
            const EntityChain* chain = Context.Chains->GetChain(config->GeneratorChainID);
            if (!chain) continue;
            for (const EntityPtr& entity : Context.State.Entities) {
                if (entity->IsAvailable() && chain->Holds(entity->Id())) suppliers.push_back(entity);
            }
        }
        const EntityPtr* picked = PickAny(suppliers);
        return picked ? *picked : nullptr;
    }
};

class GetEntityQuest final : public ObtainQuest, public IHasChainQuest {
public:
    using ObtainQuest::ObtainQuest;

    const std::string& EntityID() const override { return Config->ExtraData; }

    void FindTarget() override {
        if (EntityID() == kShopGiftId) return Context.Shops->ShowSpecialTab();
        if (EntityPtr found = FindBelow(EntityID())) return FocusAndShowMarker(found);
        if (const EntityChain* chain = Context.Chains->GetChainOfEntity(EntityID()))
            FocusAndShowMarker(FindSupplier(chain->Type));
    }

private:
    bool IsWanted(const std::string& id) const override { return id == EntityID(); }
};
QUEST_KIND(GetEntityQuest)

class GetAnyEntityQuest final : public ObtainQuest {
public:
    using ObtainQuest::ObtainQuest;

    void FindTarget() override {
        for (const std::string& id : _entityIds) {
            if (EntityPtr found = FindBelow(id)) return FocusAndShowMarker(found);
            const EntityChain* chain = Context.Chains->GetChainOfEntity(id);
            if (!chain) continue;
            bool isSource = chain->Type == EntityType::ResourceSource;
            return FocusAndShowMarker(isSource ? FindMineOf(id) : FindSupplier(chain->Type));
        }
    }

private:
    void Subscribe() override {
        _entityIds = GetIDs(*Config);
        ObtainQuest::Subscribe();
    }

    bool IsWanted(const std::string& id) const override { return std::ranges::count(_entityIds, id) > 0; }

    EntityPtr FindMineOf(const std::string& sourceId) const {
        const auto* source = Context.Configs.Get<ResourceSourceConfig>(sourceId);
        if (!source) return nullptr;
        return RandomUsable(Context.State, [source](const GameEntity& entity) {
            return IsMineType(entity.Type) &&
                   entity.ConfigAs<SourceGeneratorConfig>().ChainID == source->GeneratorChainID;
        });
    }

    QuestIds _entityIds;
};
QUEST_KIND(GetAnyEntityQuest)

}  // namespace

}  // namespace game
