#pragma once

#include <memory>

#include "board/areas/spawn_level_area_entities_command.h"

namespace game {

class EntityRemover;

// Puts an area back under fog, and destroys its entities of the given type.
struct HideLevelAreaCommand {
    std::shared_ptr<game::Area> Area;
    game::SpawnType SpawnType = game::SpawnType::All;

    RECORD(HideLevelAreaCommand, SpawnType)
};

class HideLevelAreaCommandHandler final : public ICommandHandler<HideLevelAreaCommand> {
public:
    explicit HideLevelAreaCommandHandler(EntityRemover& remover) : _remover(remover) {}
    engine::Task<> Process(HideLevelAreaCommand& command, const CommandContext&) override;

private:
    EntityRemover& _remover;
};

}  // namespace game
