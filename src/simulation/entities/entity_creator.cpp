/*
 * Builds entities from configs or saved records, and writes their state back into records. The
 * state is spread over the components, so nearly all the work is a walk over them in which each
 * component is handed to its processor with a different step: apply, retrieve, update or finish.
 * Both ways of creating start with the same bare entity and differ in where the state, the index
 * and the position come from.
 */
#include "simulation/entities/entity_creator.h"

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "framework/utils/class_name.h"
#include "save/config/entities/game_entity_config.h"
#include "save/entities/processors/component_data_processor.h"
#include "save/entities/processors/component_data_processors.h"
#include "simulation/entities/components_by_type.h"
#include "simulation/game_state.h"

namespace game {

using namespace engine;

// Only std::out_of_range is caught and given the entity's name; other exceptions pass through
// unchanged. The walk stops at the first failure, so components later in the list are then not
// visited.
template <class Step>
void EntityCreator::Process(const GameEntity& entity, Step step) const {
    try {
        for (const auto& component : entity.Components.RawList()) step(_processors.Of(*component), *component);
    } catch (const std::out_of_range& failure) {
        // The entity's level or rank is higher than a list in its config allows. The message must name the entity.
        throw std::out_of_range(Format("{0} doesn't fit its config: {1}", entity.ToText(), failure.what()));
    }
}

// The result has its components, but no state from the processors, no index and no position yet.
// Both overloads of Create must supply these.
EntityPtr EntityCreator::CreateBare(std::string_view id) const {
    const auto* config = _configs.Get<GameEntityConfig>(id);
    if (!config) {
        std::string message = Format("Can't create entity with id {0}. Config not found.", id);
        LogError(message);
        throw std::invalid_argument(message);
    }
    std::optional<EntityType> type = EntityTypeOf(*config);
    if (!type) throw std::out_of_range("Wrong type: " + ShortClassName(typeid(*config)));

    auto entity = std::make_shared<GameEntity>(*type, *config);
    AddComponentsOfType(entity->Components, *type);
    return entity;
}

EntityPtr EntityCreator::Create(std::string_view id, int x, int y) {
    EntityPtr entity = CreateBare(id);
    Process(*entity, [](auto& processor, auto& component) { processor.Apply(component); });
    // The index is taken after the config was applied, so a config that fails there uses up no
    // number. With EntityIndex at 12, this entity gets 12 and the next one 13.
    entity->Index = _state.EntityIndex++;
    UpdateComponents(*entity);
    FinishUpdatable(*entity);
    entity->SetPosition({x, y});
    return entity;
}

EntityPtr EntityCreator::Create(const PersistentGameEntityData& data) {
    EntityPtr entity = CreateBare(data.Id);
    // Position and index are set before the processors run, so an error text from Process already
    // names the saved ones. The saved index is kept, and EntityIndex isn't touched.
    entity->SetPosition({data.X, data.Y});
    entity->Index = data.Index;
    entity->IsActive = data.IsActive;
    EntityParameters saved(data.Parameters);
    Process(*entity, [&](auto& processor, auto& component) { processor.Apply(component, saved); });
    UpdateComponents(*entity);
    return entity;
}

PersistentGameEntityData EntityCreator::Convert(const GameEntity& entity) {
    PersistentGameEntityData data;
    data.Id = entity.Id();
    data.Index = entity.Index;
    UpdatePersistent(data, entity);
    return data;
}

// The parameters are collected in an empty set and then replace the whole list, so values that no
// processor writes any more vanish from the record. If a processor throws, the record is still
// unchanged.
void EntityCreator::UpdatePersistent(PersistentGameEntityData& entityData, const GameEntity& entity) {
    EntityParameters saved;
    Process(entity, [&](auto& processor, auto& component) { processor.Retrieve(component, saved); });
    entityData.X = entity.X();
    entityData.Y = entity.Y();
    entityData.IsActive = entity.IsActive;
    entityData.Parameters = std::move(saved).ToList();
}

void EntityCreator::UpdateComponents(GameEntity& entity) {
    Process(entity, [](auto& processor, auto& component) { processor.UpdateData(component); });
}

void EntityCreator::FinishUpdatable(GameEntity& entity) {
    Process(entity, [](auto& processor, auto& component) { processor.OnUpdatableFinished(component); });
}

}  // namespace game
