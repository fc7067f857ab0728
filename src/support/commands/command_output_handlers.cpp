#include "support/commands/command_output_handlers.h"

namespace game::support {

void CommandToSignalBindingUtils::SendOutput(const Output& output, const CommandOutputHandlers& commandOutputHandlers,
                                             const std::function<void(const std::exception_ptr&)>& logException) {
    for (const auto& [key, handler] : commandOutputHandlers) {
        if (key.Status != output.Status || key.Result != output.Result) continue;
        try {
            handler->Invoke(output);
        } catch (...) {
            logException(std::current_exception());
        }
    }
}

}  // namespace game::support
