#pragma once

#include <memory>

#include "engine/container/container.h"
#include "engine/records/value_type.h"
#include "framework/commands/i_command_handler.h"

namespace game {

// Tells the processor where to find the handler of a command.
struct HandlerBinding {
    const engine::RecordType& Command;
    engine::Container& Services;
    IAnyCommandHandler& (*Resolve)(engine::Container& services);
};

// One line in a folder's list of handlers. If a command has two handlers, the first one counts.
template <class Handler>
void BindHandler(engine::Container& container) {
    container.Bind<Handler>();
    container.BindInstance(std::unique_ptr<HandlerBinding>(new HandlerBinding{
        engine::RecordOf<typename Handler::Command>::Get(), container,
        [](engine::Container& services) -> IAnyCommandHandler& { return services.Resolve<Handler>(); }}));
}

}  // namespace game
