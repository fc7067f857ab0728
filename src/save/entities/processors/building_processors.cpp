/*
 * Connects the components of buildings and characters with their configs, their saved values and
 * the entity's timer. Initialize takes limits and times from the config, KeepData ties fields to
 * save keys, and UpdateData derives what isn't saved. For houses and characters
 * OnUpdatableFinished also reacts to the timer and raises events. House and aviary offer new
 * rewards only once the entity's reward list is empty, so an uncollected offer stays as it is.
 */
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
        auto& byRank = house.ProduceConfigs;
        for (int rank = 1; rank <= house.MaxRank; ++rank) {
            // With MaxRank 4 and records for ranks 2 and 4, the first resize fills places 0 and 1
            // with record 2, the second fills places 2 and 3 with record 4. A gap thus takes the
            // next higher record.
            std::string id = engine::Format("HouseProduce_{0}_{1}", config.Id, rank);
            // A rank without a record produces like its neighbour.
            if (const auto* production = _configs.Find<HouseRankProduceConfig>(id)) byRank.resize(rank, production);
        }
        // Ranks after the last record repeat it. The check is needed because back() on an empty
        // vector is undefined. Without any record the list stays empty, and a later at() throws.
        if (!byRank.empty()) byRank.resize(house.MaxRank, byRank.back());
        // Null if the house has no upgrade record.
        house.UpgradeConfig = _configs.Find<HouseRankUpgradeConfig>("HouseUpgrade_" + config.Id);
        entity.Get<IUpdatableEntity>().TotalTime = config.BuildTime;
    }
    // A house starts inactive here, and OnUpdatableFinished activates it once its timer is
    // finished.
    void ApplyData(GameEntity& entity, Component&) override { entity.IsActive = false; }
    void KeepData(Component& house, const SavedValues& saved) override {
        saved.Keep("IsBuilt", house.IsBuilt);
        saved.Keep("IsBuiltRewardReceived", house.IsBuiltRewardReceived);
        saved.Keep("Elements", house.ElementCount);
        saved.Keep("Rank", house.Rank);
        saved.Keep("RankProgress", house.RankProgress);
        saved.Keep("EnergyCost", house.EnergyCost);
    }
    void UpdateData(GameEntity& entity, Component& house) override {
        if (house.IsBuilt) {
            // IsBuilt becomes true when the last element is in place, not when construction ends.
            // This branch therefore also runs while the construction timer is still counting.
            ReadProduction(entity, house);
        } else if (house.ElementCount == house.MaxElementCount) {
            house.IsBuilt = true;
            auto& timer = entity.Get<IUpdatableEntity>();
            // A timer that already runs or has finished is left alone, so construction doesn't
            // start over.
            if (!timer.IsActive && !timer.IsFinished) timer.SetTime(entity.ConfigAs<HouseConfig>().BuildTime);
        }
    }
    void OnUpdatableFinished(GameEntity& entity, Component& house) override {
        if (!house.IsBuilt) return;
        auto& timer = entity.Get<IUpdatableEntity>();
        // Happens once per activation: the end of construction opens the first production slot and
        // announces the house. Later finishes skip this block.
        if (!entity.IsActive && timer.IsFinished) {
            entity.IsActive = true;
            entity.Get<ManufacturingComponent>().ProductionSlotCount = 1;
            _events.Trigger<HouseActivatedEvent>(entity.Shared());
        }
        // Follows activation in the same call, so the timer that counted construction goes
        // straight on to the first production period. Rank counts from 0 here: Rank 0 reads the
        // entry made for rank 1.
        if (entity.IsActive && timer.IsFinished) timer.SetTime(house.ProduceConfigs.at(house.Rank)->RefreshTime);
        ReadProduction(entity, house);
    }

    void ReadProduction(GameEntity& entity, Component& house) const {
        // Leaving early also keeps EnergyCost at the price of the open offer, even if the rank has
        // risen since. The new rank's cost applies from the next offer.
        if (!entity.Get<IHasRewards>().Rewards.empty()) return;
        const HouseRankProduceConfig& production = *house.ProduceConfigs.at(house.Rank);
        house.EnergyCost = production.EnergyCost;
        _configs.OfferRewards(entity, production.RewardConfigs);
    }

    // Not owned, so the provider has to outlive this processor.
    IEventProvider& _events;
};

class ManufacturingDataProvider final : public ComponentDataProcessor<ManufacturingComponent> {
public:
    using ComponentDataProcessor::ComponentDataProcessor;

private:
    void KeepData(Component& queue, const SavedValues& saved) override {
        saved.Keep("ProductionStartTime", queue.ProductionStartTime);
        // HouseDataProcessor sets this to 1 when a house becomes active.
        saved.Keep("ProductionSlotCount", queue.ProductionSlotCount);
        saved.Keep("GoodsInProgress", queue.GoodsInProgress);
        saved.Keep("QueuedGoods", queue.QueuedGoods);
        saved.Keep("CompletedGoods", queue.CompletedGoods);
        saved.Keep("NewGoods", queue.NewGoods);
        saved.Keep("CurrentLevel", queue.CurrentLevel);
        saved.Keep("CurrentProgress", queue.CurrentProgress);
        saved.Keep("VisualProgress", queue.VisualProgress);
        saved.Keep("UnlockedGoods", queue.UnlockedGoods);
    }
};

class BuildingDataProvider final : public ComponentDataProcessor<BuildingComponent> {
public:
    using ComponentDataProcessor::ComponentDataProcessor;

private:
    void Initialize(GameEntity& entity, Component&) override {
        // The timer's length comes from the config each time and isn't among the values kept
        // below. Only IsBuilt is.
        entity.Get<IUpdatableEntity>().TotalTime = entity.ConfigAs<ZooBuildingConfig>().BuildTime;
    }
    void KeepData(Component& building, const SavedValues& saved) override { saved.Keep("IsBuilt", building.IsBuilt); }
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
        // Starting value for a new aviary. It is also a kept value, so a save can replace it.
        aviary.AvailableUsesCount = config.UsesCountBeforeBroke;
        aviary.LevelConfigs = _configs.GetAll<AviaryLevelConfig>(config.LevelConfigIDs);
        // The highest valid index, not a count: three level configs give 2, and none give -1.
        aviary.MaxLevel = static_cast<int>(aviary.LevelConfigs.size()) - 1;
    }
    void KeepData(Component& aviary, const SavedValues& saved) override {
        saved.Keep("Level", aviary.Level);
        saved.Keep("IsUpgrading", aviary.IsUpgrading);
        saved.Keep("IsUnlocked", aviary.IsUnlocked);
        saved.Keep("EntityCount", aviary.EntityCount);
        saved.Keep("AvailableUsesCount", aviary.AvailableUsesCount);
    }
    void RestoreData(GameEntity& entity, Component& aviary, const EntityParameters& saved) override {
        ComponentDataProcessor::RestoreData(entity, aviary, saved);
        // Has to follow the base call, which would otherwise overwrite the result. A loaded -1
        // becomes the config's number of uses, and other values stay as loaded.
        if (aviary.AvailableUsesCount == kAllUses)
            aviary.AvailableUsesCount = entity.ConfigAs<AviaryConfig>().UsesCountBeforeBroke;
    }
    void UpdateData(GameEntity& entity, Component& aviary) override {
        const AviaryLevelConfig& level = *aviary.LevelConfigs.at(aviary.Level);
        aviary.EntityCapacity = level.Capacity;
        entity.Get<IUpdatableEntity>().TotalTime =
            aviary.IsUpgrading ? aviary.LevelConfigs.at(aviary.Level + 1)->UpgradeTime : level.ProductionTime;
        if (!entity.Get<IHasRewards>().Rewards.empty()) return;
        // The rewards come from the level that GetRewardIndex names, which needn't be the current
        // one. An index outside the list throws.
        _configs.OfferRewards(entity, aviary.LevelConfigs.at(aviary.GetRewardIndex())->Rewards);
    }
};

class HarborDataProvider final : public ComponentDataProcessor<HarborComponent> {
public:
    using ComponentDataProcessor::ComponentDataProcessor;

private:
    void Initialize(GameEntity& entity, Component& harbor) override {
        for (const std::string& id : entity.ConfigAs<HarborConfig>().Ships) {
            // Ids without a record are skipped, so ShipConfigs can be shorter than the config's
            // list and its places needn't match.
            if (const auto* ship = _configs.Find<HarborShipConfig>(id)) harbor.ShipConfigs.push_back(ship);
        }
    }
    void KeepData(Component& harbor, const SavedValues& saved) override { saved.Keep("IsOpened", harbor.IsOpened); }
};

// One timer counts both the making of a product and the rest between two.
class CharacterDataProcessor final : public ComponentDataProcessor<CharacterComponent> {
public:
    CharacterDataProcessor(IConfigManager& configs, IEventProvider& events)
        : ComponentDataProcessor(configs), _events(events) {}

private:
    void Initialize(GameEntity&, Component& character) override { character.ProductCount = 1; }
    void KeepData(Component& character, const SavedValues& saved) override {
        saved.Keep("ProductID", character.Product);
        saved.Keep("IsProducing", character.IsProducing);
        saved.Keep("ProductCount", character.ProductCount);
    }
    void UpdateData(GameEntity& entity, Component& character) override {
        auto& timer = entity.Get<IUpdatableEntity>();
        // IsOnCooldown isn't saved. It is worked out again from a running timer without a product,
        // which can only be the rest between two products.
        if (character.Product.empty() && timer.IsActive) character.IsOnCooldown = true;
        if (!character.IsOnCooldown || !timer.IsFinished) return;
        character.IsOnCooldown = false;
        // Clearing the finished mark puts the timer back to idle. OnUpdatableFinished reports the
        // end of a cooldown only in that state, so this step has to come first.
        timer.IsFinished = false;
    }
    void OnUpdatableFinished(GameEntity& entity, Component& character) override {
        const auto& timer = entity.Get<IUpdatableEntity>();
        if (character.IsProducing && timer.IsFinished) {
            // Listeners still see IsProducing as true. Clearing it afterwards keeps a second call
            // from raising the event again for the same product.
            _events.Trigger<CharacterProductionCompleteEvent>(entity.Shared());
            character.IsProducing = false;
        }
        // Needs an idle timer and no product, so a character whose finished product is still set
        // doesn't report the end of a cooldown.
        if (!character.IsOnCooldown && character.Product.empty() && !timer.IsActive && !timer.IsFinished) {
            _events.Trigger<CharacterCooldownFinishedEvent>(entity.Shared());
        }
    }

    IEventProvider& _events;
};

}  // namespace

// The processor classes live in an unnamed namespace, so other sources can't name them. A new one
// in this source has to be added to this list to reach the container.
void ComponentDataProcessors::AddBuildingProcessors(engine::Container& container) {
    Add<HouseDataProcessor, ManufacturingDataProvider, BuildingDataProvider, AviaryDataProvider, HarborDataProvider,
        CharacterDataProcessor>(container);
}

}  // namespace game
