/*
 * Moves producers through the levels of their config and saves how far they have come. Each change
 * of level ends in the virtual ReadLevel, which copies the cost, duration and experience of
 * CurrentLevel from the config's columns into the component. Initialize has to run first, as it
 * loads the level configs and sets MaxLevel. The derived processors add a timer, a saved
 * ProducingState or a return to level 0 on top of this.
 */
#include "save/config/entities/source_configs.h"
#include "save/entities/component_process_utils.h"
#include "save/entities/processors/component_data_processor.h"
#include "save/entities/processors/component_data_processors.h"
#include "simulation/components/producer_components.h"

// Sources: producers that go through the levels of their config, one for each harvest.
namespace game {

namespace {

// The sources of events don't make the player wait.
constexpr float kLiveOpsProductionSeconds = 0.1f;

// Reads the columns that the config has, and saves the level.
template <class T, class Config>
class SourceDataProcessor : public ComponentDataProcessor<T> {
public:
    using ComponentDataProcessor<T>::ComponentDataProcessor;

protected:
    void Initialize(GameEntity& entity, T& source) override {
        source.Configs = this->_configs.template GetAll<SourceLevelConfig>(entity.ConfigAs<Config>().LevelConfigs);
        source.MaxLevel = static_cast<int>(source.Configs.size());
    }
    // The level is read at once, since the timer, which is set up next, takes its duration from it.
    void ApplyData(GameEntity& entity, T& source) override { ReadLevel(entity, source); }
    void KeepData(T& source, const SavedValues& saved) override { saved.Keep("Level", source.CurrentLevel); }
    // The base class comes first, because ReadLevel picks its columns by CurrentLevel. Without the
    // second step the component would keep the cost and experience of the level it was set up
    // with.
    void RestoreData(GameEntity& entity, T& source, const EntityParameters& saved) override {
        ComponentDataProcessor<T>::RestoreData(entity, source, saved);
        ReadLevel(entity, source);
    }
    void UpdateData(GameEntity& entity, T& source) override { ReadLevel(entity, source); }

    // CurrentLevel must be a valid position in each column that is read here. An override has to
    // bring it into range before it calls this method.
    virtual void ReadLevel(GameEntity& entity, T& source) {
        const auto& config = entity.ConfigAs<Config>();
        // A config type without this column drops the block at compile time, so one template
        // serves configs with different columns.
        if constexpr (requires { config.ResourceCostIDs; }) {
            // ReadLevel runs again for each level, so the earlier level's cost has to go first.
            source.RequiredResources.clear();
            UpdateResourcesCost(source, config.ResourceCostIDs, config.ResourceCostValues, source.CurrentLevel);
        }
        if constexpr (requires { config.ProductionTimes; }) {
            // Where the config has no such column, Duration keeps the value it had, such as the
            // one that LiveOpsSourceDataProcessor sets in Initialize.
            source.Duration = config.ProductionTimes.at(source.CurrentLevel);
        }
        source.Experience = config.Experiences.at(source.CurrentLevel);
    }
};

using ResourceSourceDataProcessor = SourceDataProcessor<ResourceSourceComponent, ResourceSourceConfig>;

class ProductSourceDataProcessor final : public SourceDataProcessor<ProductSourceComponent, ProductSourceConfig> {
public:
    using SourceDataProcessor::SourceDataProcessor;

private:
    void ApplyData(GameEntity& entity, Component& source) override {
        SourceDataProcessor::ApplyData(entity, source);
        entity.Get<IUpdatableEntity>().IsFinished = true;  // the first harvest is ready at once
    }
    // The base class calls this on setup, restore and update, so the timer's total time follows
    // the level in all three cases.
    void ReadLevel(GameEntity& entity, Component& source) override {
        SourceDataProcessor::ReadLevel(entity, source);
        entity.Get<IUpdatableEntity>().TotalTime = source.Duration;
        // The last level is MaxLevel - 1, as levels count from 0: with MaxLevel 3, levels 0 and 1
        // give false and level 2 gives true. From MaxLevel on, the mark is left as it is.
        if (source.CurrentLevel < source.MaxLevel) source.IsFinished = source.CurrentLevel == source.MaxLevel - 1;
    }
};

// The sources of events save their state too.
template <class T, class Config>
class LiveOpsSourceDataProcessor : public SourceDataProcessor<T, Config> {
    using Base = SourceDataProcessor<T, Config>;

public:
    using Base::Base;

protected:
    void Initialize(GameEntity& entity, T& source) override {
        Base::Initialize(entity, source);
        // The state for a new source. On a load, RestoreData replaces it with the saved one.
        source.State = ProducingState::Idle;
        if constexpr (std::is_base_of_v<IHasLifetime, T>) {
            // TemporaryEntityDataProcessor reads Lifetime in its own Initialize, so the source
            // must be initialized before the entity's TemporaryEntityComponent.
            source.Lifetime = entity.ConfigAs<Config>().Lifetime;
            source.Duration = kLiveOpsProductionSeconds;
        }
    }
    void KeepData(T& source, const SavedValues& saved) override {
        Base::KeepData(source, saved);
        saved.Keep("State", source.State);
    }
    void RestoreData(GameEntity& entity, T& source, const EntityParameters& saved) override {
        Base::RestoreData(entity, source, saved);
        // A source that was saved without a state gets the initial one.
        if (source.State == ProducingState::None)
            source.State = std::is_base_of_v<IHasLifetime, T> ? ProducingState::Idle : ProducingState::Ready;
    }
};

using MainLiveOpsResourceSourceDataProcessor =
    LiveOpsSourceDataProcessor<MainLiveOpsResourceSourceComponent, MainLiveOpsResourceSourceConfig>;

// Begins again after its last level.
class MainLiveOpsSourceGeneratorDataProcessor final
    : public LiveOpsSourceDataProcessor<MainLiveOpsSourceGeneratorComponent, MainLiveOpsSourceGeneratorConfig> {
public:
    using LiveOpsSourceDataProcessor::LiveOpsSourceDataProcessor;

private:
    void ReadLevel(GameEntity& entity, Component& source) override {
        const auto& config = entity.ConfigAs<MainLiveOpsSourceGeneratorConfig>();
        // The level has to wrap before the base class uses it as a position. With 4 costs, level 3
        // is the last and level 4 becomes 0. A saved level beyond a config that has fewer costs
        // goes back to 0 too.
        if (source.CurrentLevel >= std::ssize(config.ResourceCostIDs)) source.CurrentLevel = 0;
        LiveOpsSourceDataProcessor::ReadLevel(entity, source);
    }
    void UpdateData(GameEntity& entity, Component& source) override {
        // The level is read first, so that the rewards are offered for the wrapped level and not
        // for the position past the end.
        ReadLevel(entity, source);
        _configs.OfferRewards(entity, source);
    }
};

class CollectionSourceDataProcessor final
    : public LiveOpsSourceDataProcessor<CollectionSourceComponent, MainLiveOpsCollectionSourceConfig> {
public:
    using LiveOpsSourceDataProcessor::LiveOpsSourceDataProcessor;

private:
    void Initialize(GameEntity& entity, Component& source) override {
        LiveOpsSourceDataProcessor::Initialize(entity, source);
        // Replaces the Idle of the base class, so this has to come after its call.
        source.State = ProducingState::Ready;
    }
    void OnUpdatableFinished(GameEntity&, Component& source) override {
        // Only a source in progress becomes ready; a finished timer leaves the other states alone.
        if (source.State == ProducingState::InProgress) source.State = ProducingState::Ready;
    }
};

}  // namespace

void ComponentDataProcessors::AddSourceProcessors(engine::Container& container) {
    Add<ResourceSourceDataProcessor, ProductSourceDataProcessor, MainLiveOpsResourceSourceDataProcessor,
        MainLiveOpsSourceGeneratorDataProcessor, CollectionSourceDataProcessor>(container);
}

}  // namespace game
