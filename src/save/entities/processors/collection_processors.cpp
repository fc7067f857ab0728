#include "save/config/entities/collection_configs.h"
#include "save/config/entities/source_configs.h"
#include "save/config/entities/zoo_configs.h"
#include "save/entities/processors/component_data_processor.h"
#include "save/entities/processors/component_data_processors.h"
#include "simulation/components/collection_components.h"

namespace game {

namespace {

// Saves the rewards that were drawn but not yet handed out.
template <class T>
class RewardsDataProcessor : public ComponentDataProcessor<T> {
public:
    using ComponentDataProcessor<T>::ComponentDataProcessor;

protected:
    void KeepData(T& holder, const SavedValues& saved) override { saved.Keep("Rewards", holder.Rewards); }
};

using CollectionHolderDataProcessor = RewardsDataProcessor<CollectionHolderComponent>;
// Its possible rewards are set by the processor of the entity's main component.
using WeightedCollectionByLevelDataProcessor = RewardsDataProcessor<WeightedCollectionHolderComponent>;

class CollectionByLevelDataProcessor final : public RewardsDataProcessor<CollectionByLevelComponent> {
public:
    using RewardsDataProcessor::RewardsDataProcessor;

private:
    void UpdateData(GameEntity& entity, Component&) override {
        _configs.OfferRewards(entity, entity.Get<IProducingComponent>());
    }
};

class ExtraCollectionByLevelDataProcessor final : public RewardsDataProcessor<ExtraCollectionByLevelComponent> {
public:
    using RewardsDataProcessor::RewardsDataProcessor;

private:
    void Initialize(GameEntity& entity, Component& collection) override { ReadLevel(entity, collection); }
    void UpdateData(GameEntity& entity, Component& collection) override {
        if (collection.Rewards.empty()) ReadLevel(entity, collection);
    }

    void ReadLevel(GameEntity& entity, Component& collection) const {
        const auto& source = entity.Get<IProducingComponent>();
        const std::string& extra = entity.ConfigAs<StaticResourceSourceConfig>().ExtraConfigs.at(source.CurrentLevel);
        collection.PossibleRewards = _configs.RewardUnits(source);
        collection.ExtraPossibleRewards = _configs.RewardUnits(_configs.Get<SourceLevelConfig>(extra).Rewards);
    }
};

class SelfCollectionDataProcessor final : public RewardsDataProcessor<SelfCollectionComponent> {
public:
    using RewardsDataProcessor::RewardsDataProcessor;

private:
    void Initialize(GameEntity& entity, Component& collection) override {
        collection.PossibleRewards = _configs.RewardUnits(entity.ConfigAs<BaseCollectionConfig>().RewardsConfigs);
    }
};

class ChoiceCollectionDataProcessor final : public RewardsDataProcessor<ChoiceCollectionComponent> {
public:
    using RewardsDataProcessor::RewardsDataProcessor;

private:
    void Initialize(GameEntity& entity, Component& collection) override {
        collection.PossibleRewards = _configs.RewardUnits(entity.ConfigAs<BaseCollectionConfig>().RewardsConfigs);
    }
    void KeepData(Component& collection, const SavedValues& saved) override {
        RewardsDataProcessor::KeepData(collection, saved);
        saved.Keep("AvailableRewards", collection.AvailableRewards);
    }
};

class SelectionCollectionDataProcessor final : public RewardsDataProcessor<SelectionCollectionComponent> {
public:
    using RewardsDataProcessor::RewardsDataProcessor;

private:
    void KeepData(Component& collection, const SavedValues& saved) override {
        saved.Keep("Indices", collection.Indices);
        saved.Keep("AvailableRewards", collection.AvailableRewards);
        RewardsDataProcessor::KeepData(collection, saved);
    }
};

class FixedCollectionDataProcessor final : public RewardsDataProcessor<FixedCollectionComponent> {
public:
    using RewardsDataProcessor::RewardsDataProcessor;

private:
    void ApplyData(GameEntity& entity, Component& collection) override {
        const auto& config = entity.ConfigAs<FixedCollectionConfig>();
        for (size_t i = 0; i < config.ResourceValues.size(); ++i) {
            collection.Rewards.emplace_back(config.ResourceIDs.at(i), config.ResourceValues[i]);
        }
    }
};

class AnimalsCollectionDataProvider final : public RewardsDataProcessor<AnimalsCollectionComponent> {
public:
    using RewardsDataProcessor::RewardsDataProcessor;

private:
    void UpdateData(GameEntity& entity, Component& collection) override {
        if (!collection.PossibleRewards.empty()) return;
        _configs.OfferRewards(entity, {&entity.ConfigAs<AnimalsCollectionConfig>().RewardUnitId, 1});
    }
};

}  // namespace

void ComponentDataProcessors::AddCollectionProcessors(engine::Container& container) {
    Add<CollectionHolderDataProcessor, WeightedCollectionByLevelDataProcessor, CollectionByLevelDataProcessor,
        ExtraCollectionByLevelDataProcessor, SelfCollectionDataProcessor, ChoiceCollectionDataProcessor,
        SelectionCollectionDataProcessor, FixedCollectionDataProcessor, AnimalsCollectionDataProvider>(container);
}

}  // namespace game
