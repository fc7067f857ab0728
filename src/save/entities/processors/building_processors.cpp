#include "engine/strings/format.h"
#include "framework/events/catalogue/building_events.h"
#include "framework/events/i_event_provider.h"
#include "save/config/entities/building_configs.h"
#include "save/config/entities/zoo_configs.h"
#include "save/config/world/transport_configs.h"
#include "save/entities/processors/component_data_processor.h"
#include "save/entities/processors/component_data_processors.h"
#include "simulation/components/building_components.h"

namespace game {

namespace {

// The house's timer first counts its construction, then paces its production.
class HouseDataProcessor final : public ComponentDataProcessor<HouseComponent> {
public:
    HouseDataProcessor(IConfigManager& configs, IEventProvider& events)
        : ComponentDataProcessor(configs), _events(events) {}

private:
    static constexpr int kElementsOfAHouse = 4;

    void Initialize(GameEntity& entity, Component& house) override {
        const auto& config = entity.ConfigAs<HouseConfig>();
        house.MaxElementCount = kElementsOfAHouse;
        house.MaxRank = config.MaxRank;
        for (int rank = 1; rank <= house.MaxRank; ++rank) {
            std::string id = engine::Format("HouseProduce_{0}_{1}", config.Id, rank);
            house.ProduceConfigs.push_back(&_configs.Require<HouseRankProduceConfig>(id));
        }
        house.UpgradeConfig = _configs.Find<HouseRankUpgradeConfig>("HouseUpgrade_" + config.Id);
        entity.Get<IUpdatableEntity>().TotalTime = config.BuildTime;
    }
    void ApplyData(GameEntity& entity, Component&) override { entity.IsActive = false; }
    void RestoreData(GameEntity&, Component& house, const EntityParameters& saved) override {
        house.IsBuilt = saved.GetBool("IsBuilt");
        house.IsBuiltRewardReceived = saved.GetBool("IsBuiltRewardReceived");
        house.ElementCount = saved.GetInt("Elements");
        house.Rank = saved.GetInt("Rank");
        house.RankProgress = saved.GetInt("RankProgress");
        house.EnergyCost = saved.GetInt("EnergyCost");
    }
    void RetrieveData(const Component& house, EntityParameters& saved) override {
        saved.Add("IsBuilt", house.IsBuilt);
        saved.Add("IsBuiltRewardReceived", house.IsBuiltRewardReceived);
        saved.Add("Elements", house.ElementCount);
        saved.Add("Rank", house.Rank);
        saved.Add("RankProgress", house.RankProgress);
        saved.Add("EnergyCost", house.EnergyCost);
    }
    void UpdateData(GameEntity& entity, Component& house) override {
        if (house.IsBuilt) {
            ReadProduction(entity, house);
        } else if (house.ElementCount == house.MaxElementCount) {
            house.IsBuilt = true;
            auto& timer = entity.Get<IUpdatableEntity>();
            if (!timer.IsActive && !timer.IsFinished) timer.SetTime(entity.ConfigAs<HouseConfig>().BuildTime);
        }
    }
    void OnUpdatableFinished(GameEntity& entity, Component& house) override {
        if (!house.IsBuilt) return;
        auto& timer = entity.Get<IUpdatableEntity>();
        if (!entity.IsActive && timer.IsFinished) {
            entity.IsActive = true;
            entity.Get<ManufacturingComponent>().ProductionSlotCount = 1;
            _events.Trigger<HouseActivatedEvent>(entity.Shared());
        }
        if (entity.IsActive && timer.IsFinished) timer.SetTime(house.ProduceConfigs.at(house.Rank)->RefreshTime);
        ReadProduction(entity, house);
    }

    void ReadProduction(GameEntity& entity, Component& house) const {
        if (!entity.Get<IHasRewards>().Rewards.empty()) return;
        const HouseRankProduceConfig& production = *house.ProduceConfigs.at(house.Rank);
        house.EnergyCost = production.EnergyCost;
        _configs.OfferRewards(entity, production.RewardConfigs);
    }

    IEventProvider& _events;
};

class ManufacturingDataProvider final : public ComponentDataProcessor<ManufacturingComponent> {
public:
    using ComponentDataProcessor::ComponentDataProcessor;

private:
    void RestoreData(GameEntity&, Component& queue, const EntityParameters& saved) override {
        queue.ProductionStartTime = saved.GetDateTime("ProductionStartTime");
        queue.ProductionSlotCount = saved.GetInt("ProductionSlotCount");
        queue.GoodsInProgress = saved.GetString("GoodsInProgress");
        queue.QueuedGoods = saved.GetListOfStrings("QueuedGoods");
        queue.CompletedGoods = saved.GetListOfStrings("CompletedGoods");
        queue.NewGoods = saved.GetListOfStrings("NewGoods");
        queue.CurrentLevel = saved.GetInt("CurrentLevel");
        queue.CurrentProgress = saved.GetInt("CurrentProgress");
        queue.VisualProgress = saved.GetInt("VisualProgress");
        queue.UnlockedGoods = saved.GetListOfStrings("UnlockedGoods");
    }
    void RetrieveData(const Component& queue, EntityParameters& saved) override {
        saved.Add("ProductionStartTime", queue.ProductionStartTime);
        saved.Add("ProductionSlotCount", queue.ProductionSlotCount);
        saved.Add("GoodsInProgress", queue.GoodsInProgress);
        saved.Add("QueuedGoods", queue.QueuedGoods);
        saved.Add("CompletedGoods", queue.CompletedGoods);
        saved.Add("NewGoods", queue.NewGoods);
        saved.Add("CurrentLevel", queue.CurrentLevel);
        saved.Add("CurrentProgress", queue.CurrentProgress);
        saved.Add("VisualProgress", queue.VisualProgress);
        saved.Add("UnlockedGoods", queue.UnlockedGoods);
    }
};

class BuildingDataProvider final : public ComponentDataProcessor<BuildingComponent> {
public:
    using ComponentDataProcessor::ComponentDataProcessor;

private:
    void Initialize(GameEntity& entity, Component&) override {
        entity.Get<IUpdatableEntity>().TotalTime = entity.ConfigAs<ZooBuildingConfig>().BuildTime;
    }
    void RestoreData(GameEntity&, Component& building, const EntityParameters& saved) override {
        building.IsBuilt = saved.GetBool("IsBuilt");
    }
    void RetrieveData(const Component& building, EntityParameters& saved) override {
        saved.Add("IsBuilt", building.IsBuilt);
    }
};

class AviaryDataProvider final : public ComponentDataProcessor<AviaryComponent> {
public:
    using ComponentDataProcessor::ComponentDataProcessor;

private:
    // What a migration writes for "as many as the config gives".
    static constexpr int kAllUses = -1;

    void Initialize(GameEntity& entity, Component& aviary) override {
        const auto& config = entity.ConfigAs<AviaryConfig>();
        aviary.AnimalID = config.AnimalID;
        aviary.AvailableUsesCount = config.UsesCountBeforeBroke;
        aviary.LevelConfigs = _configs.RequireAll<AviaryLevelConfig>(config.LevelConfigIDs);
        aviary.MaxLevel = static_cast<int>(aviary.LevelConfigs.size()) - 1;
    }
    void RestoreData(GameEntity&, Component& aviary, const EntityParameters& saved) override {
        aviary.Level = saved.GetInt("Level");
        aviary.IsUnlocked = saved.GetBool("IsUnlocked");
        aviary.IsUpgrading = saved.GetBool("IsUpgrading");
        aviary.EntityCount = saved.GetInt("EntityCount");
        if (int uses = saved.GetInt("AvailableUsesCount"); uses != kAllUses) aviary.AvailableUsesCount = uses;
    }
    void RetrieveData(const Component& aviary, EntityParameters& saved) override {
        saved.Add("Level", aviary.Level);
        saved.Add("IsUpgrading", aviary.IsUpgrading);
        saved.Add("IsUnlocked", aviary.IsUnlocked);
        saved.Add("EntityCount", aviary.EntityCount);
        saved.Add("AvailableUsesCount", aviary.AvailableUsesCount);
    }
    void UpdateData(GameEntity& entity, Component& aviary) override {
        const AviaryLevelConfig& level = *aviary.LevelConfigs.at(aviary.Level);
        aviary.EntityCapacity = level.Capacity;
        entity.Get<IUpdatableEntity>().TotalTime =
            aviary.IsUpgrading ? aviary.LevelConfigs.at(aviary.Level + 1)->UpgradeTime : level.ProductionTime;
        if (!entity.Get<IHasRewards>().Rewards.empty()) return;
        _configs.OfferRewards(entity, aviary.LevelConfigs.at(aviary.GetRewardIndex())->Rewards);
    }
};

class HarborDataProvider final : public ComponentDataProcessor<HarborComponent> {
public:
    using ComponentDataProcessor::ComponentDataProcessor;

private:
    void Initialize(GameEntity& entity, Component& harbor) override {
        harbor.ShipConfigs = _configs.RequireAll<HarborShipConfig>(entity.ConfigAs<HarborConfig>().Ships);
    }
    void RestoreData(GameEntity&, Component& harbor, const EntityParameters& saved) override {
        harbor.IsOpened = saved.GetBool("IsOpened");
    }
    void RetrieveData(const Component& harbor, EntityParameters& saved) override {
        saved.Add("IsOpened", harbor.IsOpened);
    }
};

// One timer counts both the making of a product and the rest between two.
class CharacterDataProcessor final : public ComponentDataProcessor<CharacterComponent> {
public:
    CharacterDataProcessor(IConfigManager& configs, IEventProvider& events)
        : ComponentDataProcessor(configs), _events(events) {}

private:
    void Initialize(GameEntity&, Component& character) override { character.ProductCount = 1; }
    void RestoreData(GameEntity&, Component& character, const EntityParameters& saved) override {
        character.Product = saved.GetString("ProductID");
        character.IsProducing = saved.GetBool("IsProducing");
        character.ProductCount = saved.GetInt("ProductCount");
    }
    void RetrieveData(const Component& character, EntityParameters& saved) override {
        saved.Add("ProductID", character.Product);
        saved.Add("IsProducing", character.IsProducing);
        saved.Add("ProductCount", character.ProductCount);
    }
    void UpdateData(GameEntity& entity, Component& character) override {
        auto& timer = entity.Get<IUpdatableEntity>();
        if (character.Product.empty() && timer.IsActive) character.IsOnCooldown = true;
        if (!character.IsOnCooldown || !timer.IsFinished) return;
        character.IsOnCooldown = false;
        timer.IsFinished = false;
    }
    void OnUpdatableFinished(GameEntity& entity, Component& character) override {
        const auto& timer = entity.Get<IUpdatableEntity>();
        if (character.IsProducing && timer.IsFinished) {
            _events.Trigger<CharacterProductionCompleteEvent>(entity.Shared());
            character.IsProducing = false;
        }
        if (!character.IsOnCooldown && character.Product.empty() && !timer.IsActive && !timer.IsFinished) {
            _events.Trigger<CharacterCooldownFinishedEvent>(entity.Shared());
        }
    }

    IEventProvider& _events;
};

}  // namespace

void ComponentDataProcessors::AddBuildingProcessors(engine::Container& container) {
    Add<HouseDataProcessor, ManufacturingDataProvider, BuildingDataProvider, AviaryDataProvider, HarborDataProvider,
        CharacterDataProcessor>(container);
}

}  // namespace game
