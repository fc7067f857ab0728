/*
 * Turns configs and saved records into entities, and entities into records, with the help of one
 * processor for each component. Of the game state it uses only the counter that numbers new
 * entities.
 */
#pragma once

#include "simulation/entities/i_entity_creator.h"

namespace game {

class ComponentDataProcessors;
class GameState;
class IConfigManager;

class EntityCreator final : public IEntityCreator {
public:
    EntityCreator(IConfigManager& configs, GameState& state, ComponentDataProcessors& processors)
        : _configs(configs), _state(state), _processors(processors) {}

    EntityPtr Create(std::string_view id, int x, int y) override;
    EntityPtr Create(const PersistentGameEntityData& data) override;
    PersistentGameEntityData Convert(const GameEntity& entity) override;
    void UpdatePersistent(PersistentGameEntityData& entityData, const GameEntity& entity) override;
    void UpdateComponents(GameEntity& entity) override;
    void FinishUpdatable(GameEntity& entity) override;

private:
    EntityPtr CreateBare(std::string_view id) const;
    // The definition is in the .cpp file, which is enough as long as only the methods there call
    // it.
    template <class Step>
    void Process(const GameEntity& entity, Step step) const;

    const IConfigManager& _configs;
    GameState& _state;
    ComponentDataProcessors& _processors;
};

}  // namespace game
