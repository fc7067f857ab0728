#pragma once

#include <memory>

#include "framework/commands/i_command_handler.h"

namespace game {

class Area;
class IEventProvider;

// Lifts the fog from an area.
struct RevealLevelAreaCommand {
    std::shared_ptr<game::Area> Area;

    RECORD(RevealLevelAreaCommand)
};

class RevealLevelAreaCommandHandler final : public ICommandHandler<RevealLevelAreaCommand> {
public:
    explicit RevealLevelAreaCommandHandler(IEventProvider& events) : _events(events) {}
    engine::Task<> Process(RevealLevelAreaCommand& command, const CommandContext&) override;

private:
    IEventProvider& _events;
};

}  // namespace game
