#pragma once

#include <span>
#include <stdexcept>
#include <string>
#include <vector>

#include "save/config/i_config_manager.h"
#include "save/entities/saved_values.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"

namespace game {

// Starts, saves, restores and updates the components of one class. The processors of an entity run in the order of its
// components, so a later one can read what an earlier one has set.
class IComponentDataProcessor {
public:
    virtual ~IComponentDataProcessor() = default;

    virtual void Apply(EntityComponent& component) = 0;
    virtual void Apply(EntityComponent& component, const EntityParameters& saved) = 0;
    virtual void Retrieve(EntityComponent& component, EntityParameters& saved) = 0;
    virtual void UpdateData(EntityComponent& component) = 0;
    virtual void OnUpdatableFinished(EntityComponent& component) = 0;
};

// The config look-ups that processors share.
class ProcessorConfigs {
public:
    explicit ProcessorConfigs(const IConfigManager& configs) : _configs(configs) {}

    template <class T>
    const T* Find(std::string_view id) const {
        return _configs.Get<T>(id);
    }
    // Returns an empty record for an unknown id, so that a source gives nothing at a level without a record.
    template <class T>
    const T& Get(std::string_view id) const {
        static const T kEmpty;
        const T* record = Find<T>(id);
        return record ? *record : kEmpty;
    }
    template <class T>
    std::vector<const T*> GetAll(std::span<const std::string> ids) const {
        std::vector<const T*> records;
        records.reserve(ids.size());
        for (const std::string& id : ids) records.push_back(&Get<T>(id));
        return records;
    }
    // Leaves out ids without a record.
    std::vector<const RewardUnitConfig*> RewardUnits(std::span<const std::string> ids) const;
    // The reward units of a producer's current level.
    std::vector<const RewardUnitConfig*> RewardUnits(const IProducingComponent& producer) const;
    // Sets the units from which the entity's next rewards are drawn. Does nothing while earlier rewards wait to be
    // collected.
    void OfferRewards(GameEntity& entity, std::span<const std::string> ids) const;
    void OfferRewards(GameEntity& entity, const IProducingComponent& producer) const;

private:
    const IConfigManager& _configs;
};

// The base of a processor: override the steps that the component needs, and list it in its file's Add function.
template <class T>
class ComponentDataProcessor : public IComponentDataProcessor {
public:
    using Component = T;
    explicit ComponentDataProcessor(IConfigManager& configs) : _configs(configs) {}

protected:
    // Sets what depends on the config alone. Runs before ApplyData and RestoreData.
    virtual void Initialize(GameEntity&, T&) {}
    // Sets the values of a new entity.
    virtual void ApplyData(GameEntity&, T&) {}
    // Names the saved values, both for writing and for reading.
    virtual void KeepData(T&, const SavedValues&) {}
    // Override these two for anything that differs between reading and writing.
    virtual void RestoreData(GameEntity&, T& component, const EntityParameters& saved) {
        KeepData(component, SavedValues::From(saved));
    }
    virtual void RetrieveData(T& component, EntityParameters& saved) { KeepData(component, SavedValues::Into(saved)); }
    // Updates what depends on the state. Runs after creating, restoring and every change.
    virtual void UpdateData(GameEntity&, T&) {}
    virtual void OnUpdatableFinished(GameEntity&, T&) {}

    const ProcessorConfigs _configs;

private:
    void Apply(EntityComponent& component) final {
        Initialize(*component.Entity, static_cast<T&>(component));
        ApplyData(*component.Entity, static_cast<T&>(component));
    }
    void Apply(EntityComponent& component, const EntityParameters& saved) final {
        Initialize(*component.Entity, static_cast<T&>(component));
        RestoreData(*component.Entity, static_cast<T&>(component), saved);
    }
    void Retrieve(EntityComponent& component, EntityParameters& saved) final {
        RetrieveData(static_cast<T&>(component), saved);
    }
    void UpdateData(EntityComponent& component) final { UpdateData(*component.Entity, static_cast<T&>(component)); }
    void OnUpdatableFinished(EntityComponent& component) final {
        OnUpdatableFinished(*component.Entity, static_cast<T&>(component));
    }
};

}  // namespace game
