#pragma once

#include "engine/records/describe.h"
#include "engine/tasks/task.h"

namespace game {

struct CommandContext;

// The handler of a command of any class.
class IAnyCommandHandler {
public:
    virtual ~IAnyCommandHandler() = default;

private:
    friend class CommandsProcessor;
    virtual engine::Task<> ProcessAny(void* command, const CommandContext& context) = 0;
};

// The logic of one command. It is built when its command first runs, so its constructor may take any service, also one
// that executes commands itself. Model: template_command.h.
template <class T>
class ICommandHandler : public IAnyCommandHandler {
public:
    using Command = T;

    // The command and the context live until the task has ended.
    virtual engine::Task<> Process(T& command, const CommandContext& context) = 0;

private:
    engine::Task<> ProcessAny(void* command, const CommandContext& context) final {
        return Process(*static_cast<T*>(command), context);
    }
};

}  // namespace game
