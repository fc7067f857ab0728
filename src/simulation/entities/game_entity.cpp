/*
 * Supplies the parts of a board entity that depend on its config, and its text for messages.
 */
#include "simulation/entities/game_entity.h"

#include "engine/records/define.h"
#include "engine/strings/format.h"
#include "save/config/entities/game_entity_config.h"

DEFINE_RECORD(game::GameEntity)

namespace game {

// Only the id is copied; the config is kept as a pointer and must outlive the entity. Components
// is initialized first, before Config and Type are set.
GameEntity::GameEntity(EntityType type, const GameEntityConfig& config)
    : Components(*this), Config(&config), Type(type), _id(config.Id) {}

int GameEntity::SizeX() const { return Config->SizeX; }
int GameEntity::SizeY() const { return Config->SizeY; }

std::string GameEntity::ToText() const {
    return engine::Format("{0}[{1}] [{2}] at ({3}:{4})", _id, Index, Type, _x, _y);
}

void GameEntity::ThrowWrongConfig(const engine::TypeKey& wanted) const {
    throw std::logic_error(engine::Format("The config of {0} is no {1}.", ToText(), wanted.Name()));
}

}  // namespace game
