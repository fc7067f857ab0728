/*
 * Declares four commands that take entities off the board, each with its handler. The commands
 * carry only data, and the handlers keep references to the services they need, so those must
 * outlive them. All handlers share the same remover, and those that choose entities themselves
 * also hold the game state.
 */
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "framework/commands/i_command_handler.h"
#include "save/config/entity_type.h"
#include "simulation/entities/entity_ptr.h"
#include "simulation/requests/view_destroy_methods.h"

namespace game {

class EntityRemover;
class GameState;
class IEntityMap;

struct DestroyEntityCommand {
    EntityPtr Entity;
    // Left empty, it keeps the destruction out of analytics.
    std::string ActionInfo = {};                          // the action's name for analytics
    std::optional<ViewDestroyMethod> DestroyMethod = {};  // without a method the view disappears within a second

    // The destroy method isn't part of the record, so text made from the record doesn't show how
    // the view disappears.
    RECORD(DestroyEntityCommand, Entity, ActionInfo)
};

class DestroyEntityCommandHandler final : public ICommandHandler<DestroyEntityCommand> {
public:
    explicit DestroyEntityCommandHandler(EntityRemover& remover) : _remover(remover) {}
    engine::Task<> Process(DestroyEntityCommand& command, const CommandContext&) override;

private:
    EntityRemover& _remover;
};

// Destroys every entity of these types.
struct DestroyEntitiesCommand {
    // An empty list destroys nothing.
    std::vector<EntityType> Types;
    // Unlike in DestroyEntityCommand, the handler has no default to fall back on, so the caller
    // chooses the method.
    ViewDestroyMethod DestroyMethod;
    std::string AnalyticsAction = {};

    RECORD(DestroyEntitiesCommand, Types, AnalyticsAction)
};

class DestroyEntitiesCommandHandler final : public ICommandHandler<DestroyEntitiesCommand> {
public:
    DestroyEntitiesCommandHandler(EntityRemover& remover, GameState& state) : _remover(remover), _state(state) {}
    engine::Task<> Process(DestroyEntitiesCommand& command, const CommandContext&) override;

private:
    EntityRemover& _remover;
    GameState& _state;
};

// The player has removed this entity in removing mode.
struct RemoveEntityCommand {
    EntityPtr Entity;

    RECORD(RemoveEntityCommand, Entity)
};

// Sets the view's duration and the analytics action itself, so the command needs only the entity.
class RemoveEntityCommandHandler final : public ICommandHandler<RemoveEntityCommand> {
public:
    explicit RemoveEntityCommandHandler(EntityRemover& remover) : _remover(remover) {}
    engine::Task<> Process(RemoveEntityCommand& command, const CommandContext&) override;

private:
    EntityRemover& _remover;
};

// Destroys the static objects whose cells belong to a static source, because that is used up.
struct DestroyStaticObjectsCommand {
    // It is only compared by position and isn't destroyed by this command. It must not be null,
    // and must still have the position that the cells refer to.
    EntityPtr Entity;  // the source
    ViewDestroyMethod DestroyMethod;
    std::string AnalyticsAction = {};

    RECORD(DestroyStaticObjectsCommand, Entity, AnalyticsAction)
};

class DestroyStaticObjectsCommandHandler final : public ICommandHandler<DestroyStaticObjectsCommand> {
public:
    DestroyStaticObjectsCommandHandler(EntityRemover& remover, GameState& state, IEntityMap& map)
        : _remover(remover), _state(state), _map(map) {}
    engine::Task<> Process(DestroyStaticObjectsCommand& command, const CommandContext&) override;

private:
    EntityRemover& _remover;
    GameState& _state;
    // Needed because the link between an object and its source is stored on the map's cells.
    IEntityMap& _map;
};

}  // namespace game
