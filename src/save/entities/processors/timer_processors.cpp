/*
 * Gives timers their total time, starts them at it, and saves and restores what is left.
 * Initialize or another processor must set TotalTime before ApplyData copies it to TimeLeft; a
 * load then replaces TimeLeft with the saved value. The timers by level take their duration from
 * the entity's IHasDuration and the temporary entities theirs from IHasLifetime, so the component
 * behind that interface has to be filled earlier.
 */
#include <algorithm>
#include <limits>

#include "save/config/entities/character_configs.h"
#include "save/entities/processors/component_data_processor.h"
#include "save/entities/processors/component_data_processors.h"
#include "simulation/components/timer_components.h"

// A timer is saved as the whole seconds left at the level's saved tick; its total time comes from the config again.
namespace game {

namespace {

constexpr int kUnlimitedSeconds = std::numeric_limits<int>::max();

// Cuts off the fraction, so 12.9 becomes 12. The clamp works in double because a float can't hold
// 2147483647 exactly: it would round up to 2147483648, which doesn't fit an int, and the cast
// would be undefined.
int WholeSeconds(float seconds) {
    return static_cast<int>(std::clamp<double>(seconds, -kUnlimitedSeconds, kUnlimitedSeconds));
}

template <class T>
class UpdatableDataProcessor : public ComponentDataProcessor<T> {
public:
    using ComponentDataProcessor<T>::ComponentDataProcessor;

private:
    void ApplyData(GameEntity&, T& timer) override { timer.TimeLeft = timer.TotalTime; }
    // TotalTime isn't restored here. For a timer without a duration by level, the processor that
    // knows its config has to set it.
    void RestoreData(GameEntity&, T& timer, const EntityParameters& saved) override {
        timer.TimeLeft = saved.GetSeconds("TimeLeft");
        timer.IsActive = saved.GetBool("IsActive");
        timer.IsFinished = saved.GetBool("IsFinished");
    }
    void RetrieveData(T& timer, EntityParameters& saved) override {
        saved.Add("TimeLeft", WholeSeconds(timer.TimeLeft));
        saved.Add("IsActive", timer.IsActive);
        saved.Add("IsFinished", timer.IsFinished);
    }
};

using ManualUpdatableDataProcessor = UpdatableDataProcessor<ManualUpdatableComponent>;

class UpdatableByLevelDataProcessor final : public UpdatableDataProcessor<UpdatableByLevelComponent> {
public:
    using UpdatableDataProcessor::UpdatableDataProcessor;

private:
    void Initialize(GameEntity& entity, Component& timer) override {
        timer.TotalTime = entity.Get<IHasDuration>().Duration;
    }
    void UpdateData(GameEntity& entity, Component& timer) override {
        // A change of level gives the new duration only to a timer at rest. One that runs keeps
        // its time, and one that has finished keeps its result.
        if (!timer.IsActive && !timer.IsFinished) timer.SetTime(entity.Get<IHasDuration>().Duration);
    }
};

class SuperWorkerDataProcessor final : public ComponentDataProcessor<SuperWorkerComponent> {
public:
    using ComponentDataProcessor::ComponentDataProcessor;

private:
    void Initialize(GameEntity& entity, Component& worker) override {
        worker.TotalTime = entity.ConfigAs<SuperWorkerConfig>().Duration;
    }
    void ApplyData(GameEntity&, Component& worker) override { worker.TimeLeft = worker.TotalTime; }
    void RestoreData(GameEntity&, Component& worker, const EntityParameters& saved) override {
        worker.TimeLeft = saved.GetSeconds("TimeLeft");
    }
    void RetrieveData(Component& worker, EntityParameters& saved) override {
        saved.Add("TimeLeft", WholeSeconds(worker.TimeLeft));
    }
};

class TemporaryEntityDataProcessor final : public ComponentDataProcessor<TemporaryEntityComponent> {
public:
    using ComponentDataProcessor::ComponentDataProcessor;

private:
    void Initialize(GameEntity& entity, Component& life) override {
        int lifetime = entity.Get<IHasLifetime>().Lifetime;
        // A lifetime of 3600 gives one hour, while 0 or less gives 2147483647 seconds, about 68
        // years, in place of no limit. Only exactly 0 marks the life as live ops time.
        life.TotalTime = engine::TimeSpan::FromSeconds(lifetime > 0 ? lifetime : kUnlimitedSeconds);
        life.LifetimeIsLiveOpsTime = lifetime == 0;
    }
    void ApplyData(GameEntity&, Component& life) override { life.TimeLeft = life.TotalTime; }
    void RestoreData(GameEntity&, Component& life, const EntityParameters& saved) override {
        // A key of its own keeps this value apart from the TimeLeft that the other timers save.
        life.TimeLeft = engine::TimeSpan::FromSeconds(saved.GetSeconds("LifetimeLeft"));
    }
    void RetrieveData(Component& life, EntityParameters& saved) override {
        // After the clock was set back, the rest of an unlimited life could be too long to be read again.
        saved.Add("LifetimeLeft", std::min<double>(life.TimeLeft.TotalSeconds(), kUnlimitedSeconds));
    }
};

}  // namespace

void ComponentDataProcessors::AddTimerProcessors(engine::Container& container) {
    Add<ManualUpdatableDataProcessor, UpdatableByLevelDataProcessor, SuperWorkerDataProcessor,
        TemporaryEntityDataProcessor>(container);
}

}  // namespace game
