/*
 * Collects the options of one creation or one destruction in a plain struct, through calls that
 * can be chained because each returns the same object. The last call of the chain, Build or
 * Destroy, hands the struct to EntityProcessor, which does the actual work. Until then nothing on
 * the board changes.
 */
#pragma once

#include <utility>

#include "engine/math/vector.h"
#include "simulation/entities/i_entity_processor.h"

namespace game {

class EntityProcessor;

// What was set by the calls on the builder.
struct EntityCreation {
    std::string Id;
    engine::Vector2Int Cell;
    // These defaults apply to each new chain, because EntityProcessor::Create assigns a whole
    // struct with only the id and the cell filled in. Nothing set for the previous entity carries
    // over.
    bool ForceMapPlacement = false;
    bool SetAvailability = true;
    std::optional<ViewSpawnMethod> SpawnMethod = {};
    EntityDirtyState DirtyState = EntityDirtyState::Add;
    std::string AnalyticsAction = {};
    std::function<void(const EntityPtr&)> ProcessAction = {};
};

class EntityBuilder final : public IEntityBuilder {
public:
    explicit EntityBuilder(EntityProcessor& processor) : _processor(processor) {}

    EntityCreation Creation;

    IEntityBuilder& WithForcedMapPlacement() override { return Set(Creation.ForceMapPlacement, true); }
    IEntityBuilder& WithoutAvailability() override { return Set(Creation.SetAvailability, false); }
    IEntityBuilder& WithView(std::optional<ViewSpawnMethod> method) override {
        return Set(Creation.SpawnMethod, std::move(method));
    }
    IEntityBuilder& OverrideDirtyState(EntityDirtyState state) override { return Set(Creation.DirtyState, state); }
    IEntityBuilder& WithAnalytics(std::string_view actionName) override {
        return Set(Creation.AnalyticsAction, actionName);
    }
    IEntityBuilder& WithProcess(std::function<void(const EntityPtr&)> action) override {
        return Set(Creation.ProcessAction, std::move(action));
    }
    EntityPtr Build() override;

private:
    // The option is a reference to a field and the value is a copy of its own type, so the
    // assignment may convert: a string_view given to WithAnalytics becomes a std::string that the
    // struct owns.
    IEntityBuilder& Set(auto& option, auto value) {
        option = std::move(value);
        return *this;
    }

    EntityProcessor& _processor;
};

struct EntityDestruction {
    // Shares ownership, so the entity outlives its removal from the lists until the next chain
    // replaces this struct.
    EntityPtr Entity;
    std::optional<ViewDestroyMethod> Method = {};
    std::string AnalyticsAction = {};
};

class EntityDestroyer final : public IEntityDestroyer {
public:
    explicit EntityDestroyer(EntityProcessor& processor) : _processor(processor) {}

    EntityDestruction Destruction;

    IEntityDestroyer& WithView(std::optional<ViewDestroyMethod> method) override {
        Destruction.Method = std::move(method);
        return *this;
    }
    IEntityDestroyer& WithAnalytics(std::string_view actionName) override {
        Destruction.AnalyticsAction = actionName;
        return *this;
    }
    void Destroy() override;

private:
    EntityProcessor& _processor;
};

}  // namespace game
